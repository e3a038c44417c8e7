// A guild founds a nation, asks another one to join, or is asked.
#include "core/WindowIds.h"
#include "dialogs/community/CFNationInviteAcceptDlg.h"
#include "dialogs/community/NationLists.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NationTable.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"

// Counted in UTF-16 units of the typed text: 20 still passes in Found and Invite, 21 is turned
// down.
static constexpr size_t kLongestName = 20;

// --- Founding --------------------------------------------------------------------------------------------------------

namespace
{
    // No other source can name this class, so it is opened by its window id, as the own nation's
    // page does when the guild has no nation yet.
    class CFNation_CreateConfirmDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override;
        void Found();

        // Bind in Layout ties this member and the next to their edit boxes, so neither may be used
        // before the controls have been made.
        CDUIIMEEditBox* name;
        CDUIEditBox* explanation;
    };
    REGISTER_DIALOG(CFNation_CreateConfirmDlg, kNation_CreateConfirmWindow, SwitchedBy{ LIMIT_NATIONINFO });

    class CFNation_InviteDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override { SetPosition(300, 150); }
        void Invite();

        CDUIIMEEditBox* name;
    };
    REGISTER_DIALOG(CFNation_InviteDlg, kNationInviteWindow, SwitchedBy{ LIMIT_NATIONINFO });
}

const DialogLayout& CFNation_CreateConfirmDlg::Layout() const
{
    using D = CFNation_CreateConfirmDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5512, u"imagestatic_subbg", kNoMouse),
        Unnamed<CDUIButton>(5508, u"button_makeguild", InterfaceText(1286), Click<&D::Found>),
        Bind<&D::name>(5507, u"editbox_guildname", Enter<&D::Found>),
        Unnamed<CDUIStatic>(5509, u"statictext_makeguild", InterfaceText(1286), kLineCentre),
        Unnamed<CDUIStatic>(5510, u"statictext_guildname", InterfaceText(1287)),
        Bind<&D::explanation>(5511, u"editbox_explain"),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Guild/DLG_Guild_MakeGuildConfirm.ddf",
        .dialog = u"dialog_guild_makeconfirm",
        .controls = controls };
    return layout;
}

void CFNation_CreateConfirmDlg::OnCreate()
{
    SetPosition(300, 150);
    // The fee is asked for when the window is made, so this text cannot stand in the constant
    // control table the way the inviting window's explanation does.
    explanation->SetText(InterfaceText(1288).With(u"$8NationFee", GetNationFee()));
}

// The checks run from what was typed, over the guild's state, to its money, and the first that
// fails ends the attempt with the window still open. Having no guild, already having a nation and
// not being guild master end it without a word; the others tell the player why.
void CFNation_CreateConfirmDlg::Found()
{
    constexpr int32_t badName = 115, noVillage = 734, tooLow = 729, tooPoor = 726, levelNeeded = 30;
    const std::u16string typed = name->GetText();
    const NGuildUnit* const guild = FindOwnGuild();
    if (typed.size() > kLongestName || !IsValidNameText(typed.c_str()))
        return Tell(GlobalText(badName), kLineWhite);
    // A guild record can be there with id 0, which counts as having no guild.
    if (!guild || !guild->GetId() || OwnNation().id)
        return;
    // Village ids count from 1 here, so 0 or less in the first slot means no village.
    if (guild->GetVillage(0) < 1)
        return Tell(NotifyText(noVillage));
    if (!IsGuildMaster())
        return;
    // Level 30 itself is enough and 29 is not; in the same way, money equal to the fee passes the
    // next check.
    if (guild->GetLevel() < levelNeeded)
        return Tell(NotifyText(tooLow));
    if (guild->GetMoney() < GetNationFee())
        return Tell(NotifyText(tooPoor).With(u"$8NationFee", GetNationFee()));
    NationFounding request;
    // The cut to the field's own size keeps the copy inside request.name even if that field is
    // shorter than kLongestName. A name that fills the field entirely leaves no room for a closing
    // zero.
    std::ranges::copy(typed.substr(0, std::size(request.name)), request.name);
    Send(request);
    CloseDialog();
}

// --- Inviting --------------------------------------------------------------------------------------------------------

const DialogLayout& CFNation_InviteDlg::Layout() const
{
    using D = CFNation_InviteDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5512, u"imagestatic_subbg", kNoMouse),
        Unnamed<CDUIButton>(5645, u"button_makeguild", InterfaceText(1308), Click<&D::Invite>),
        Bind<&D::name>(5507, u"editbox_guildname", Enter<&D::Invite>),
        Unnamed<CDUIStatic>(5646, u"statictext_makeguild", InterfaceText(1308), kLineCentre),
        Unnamed<CDUIStatic>(5647, u"statictext_guildname", InterfaceText(1310)),
        Unnamed<CDUIEditBox>(5511, u"editbox_explain", InterfaceText(1309)),
        On<&D::CloseDialog>(kCloseButton),
    };
    // Borrows the founding window's form with other texts, so a change to that form's control
    // names touches both layouts.
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Guild/DLG_Guild_MakeGuildConfirm.ddf",
        .dialog = u"dialog_guild_makeconfirm",
        .controls = controls };
    return layout;
}

// When a check fails, nothing is sent and nothing is said. Unlike Found, this leaves the window
// open after sending, so several guilds can be asked one after another.
void CFNation_InviteDlg::Invite()
{
    const std::u16string typed = name->GetText();
    if (typed.size() > kLongestName || !IsGuildMaster() || !OwnNation().id)
        return;
    NationInvitation request;
    request.guild = typed;
    Send(request);
}

// --- Being asked -----------------------------------------------------------------------------------------------------

const DialogLayout& CFNationInviteAcceptDlg::Layout() const
{
    using D = CFNationInviteAcceptDlg;
    // The close button is bound to Refuse just like the refusing button, so closing the window
    // counts as an answer too.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5650, u"statictext_title", MessageBoxText(602), kLineCentre, kNoMouse),
        Bind<&D::question>(5651, u"colorstatic_guildaddexplain"),
        Unnamed<CDUIButton>(5652, u"button_guildaddaccept", Click<&D::Accept>),
        Unnamed<CDUIButton>(5653, u"button_guildaddrefuse", Click<&D::Refuse>),
        On<&D::Refuse>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GuildRoom/DLG_GuildAddAccept.ddf",
        .dialog = u"dialog_guildaddaccept",
        .controls = controls,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFNationInviteAcceptDlg, CFNationInviteAcceptDlg::kId, SwitchedBy{ LIMIT_NATIONINFO });

// Keeps the two ids that Answer has to send back. A second invitation overwrites them, so only the
// latest one can still be answered.
void CFNationInviteAcceptDlg::ShowInvitation(const NationInvitationNews& news)
{
    nation = news.nation;
    invitation = news.invitation;
    const std::u16string_view first = news.first;
    // The order matters, as the values are given without keys: news.second comes first, then
    // news.first twice.
    question->SetText(MessageBoxText(604).WithValues(news.second, first, first));
}

// Serves both replies. The ids must come from an earlier ShowInvitation, and the window closes
// without waiting for the server.
void CFNationInviteAcceptDlg::Answer(bool yes)
{
    Send(NationInvitationAnswer{ yes, nation, invitation });
    CloseDialog();
}
