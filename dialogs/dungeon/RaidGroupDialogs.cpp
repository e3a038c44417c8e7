// The smaller windows of a raid group: invitations, and money for everybody.
#include "base/NamedText.h"
#include "core/WindowIds.h"
#include "dialogs/community/TypedOther.h"
#include "dialogs/dungeon/CFRaidGroupInviteSelectDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "net/GameRequest.h"
#include "net/records/RaidGroup.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/UiHost.h"

// --- Inviting somebody -----------------------------------------------------------------------------------------------

namespace
{
    // Sends the typed name as an invitation, from the button or from Enter. Sending does not close
    // the window, so several people can be invited one after another.
    class CFRaidGroupInviteDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override { SetPosition(300, 150); }
        void Invite();

        // Set by its binding in Layout. Invite uses it without a check, so that binding has to
        // stay.
        CDUIEditBox* name = nullptr;
    };

    const DialogLayout& CFRaidGroupInviteDlg::Layout() const
    {
        using D = CFRaidGroupInviteDlg;
        // Static, because layout refers to this table and the caller gets a reference to layout
        // that must outlive the call.
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIImageStatic>(11619, u"imagestatic_subbg", kNoMouse),
            Unnamed<CDUIButton>(11620, u"button_invate", Click<&D::Invite>),
            Bind<&D::name>(11621, u"editbox_charname", Enter<&D::Invite>),
            Unnamed<CDUIStatic>(11622, u"statictext_title"),
            Unnamed<CDUIStatic>(11623, u"statictext_charname"),
            Unnamed<CDUIEditBox>(11624, u"editbox_explain"),
            On<&D::CloseDialog>(kCloseButton),
        };
        static constexpr DialogLayout layout = { .file = u"DUI/Data/RaidGroup/DLG_RaidgroupInvate.ddf",
            .dialog = u"dialog_raidgroupinvate",
            .controls = controls,
            .reopen = Reopen::Closes };
        return layout;
    }
    REGISTER_DIALOG(CFRaidGroupInviteDlg, kRaidGroupInviteWindow);

    void CFRaidGroupInviteDlg::Invite()
    {
        // An empty result stands for no usable name, and then no request goes out.
        const std::u16string invited = TypedOther(*name, texts::ThatIsYou);
        if (invited.empty())
            return;
        RaidInviteRequest request;
        request.name = invited;
        Send(request);
    }
}

// --- Being invited ---------------------------------------------------------------------------------------------------

const DialogLayout& CFRaidGroupInviteSelectDlg::Layout() const
{
    using D = CFRaidGroupInviteSelectDlg;
    // The close button hides this window, where the two others here close, so it can show the next
    // invitation.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(11625, u"statictext_title", kLineCentre),
        Bind<&D::text>(11626, u"editbox_Party_Invite"),
        Unnamed<CDUIButton>(11627, u"button_Accept", Click<&D::Accept>),
        Unnamed<CDUIButton>(11628, u"button_Cancel", Click<&D::Refuse>),
        On<&D::Hide>(kCloseButton),
    };
    // Starts hidden: there is nothing to answer until ShowInvitation has set text, group and
    // flags.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RaidGroup/DLG_RaidGroupInviteSelect.ddf",
        .dialog = u"dialog_RaidInviteSelect",
        .controls = controls,
        .actionMs = 7'000,
        .hidden = true,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFRaidGroupInviteSelectDlg, CFRaidGroupInviteSelectDlg::kId);

// Keeps group and flags for Answer. A further invitation overwrites them, so the answer goes to
// the one shown last.
void CFRaidGroupInviteSelectDlg::ShowInvitation(const RaidInvitation& invitation)
{
    // Negative flags are not shown, and an earlier invitation stays as it is.
    if (invitation.flags < 0)
        return;
    char16_t name[35];
    // The copy into a std::u16string gives c_str() its terminating zero, and std::size passes on
    // the room in the array.
    ResolveTextRef(name, std::size(name), std::u16string(invitation.name).c_str());
    text->SetText(MessageBoxText(999).With(u"charname", name));
    // Stored before the window appears, since its buttons answer with these two values.
    group = invitation.group;
    flags = invitation.flags;
    SetVisible(true);
}

// Accepting sends back flags and group as they came with the invitation; refusing needs the group
// alone.
void CFRaidGroupInviteSelectDlg::Answer(bool accepts)
{
    if (accepts)
        Send(RaidJoinRequest{ .flags = flags, .group = group });
    else
        Send(GAMEMSG_REQUEST_RAIDGROUPINVITEREJECT, group);
}

// --- Money for everybody ---------------------------------------------------------------------------------------------

namespace
{
    // Gives each other member the same amount. The typed number is limited by the player's money,
    // and the amount for each is what gets sent, while the window shows the total and the fee.
    class CFRaidGroupGiveMoneyDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        // By actionMs in Layout this comes about five times a second, so the total follows when
        // money or membership changes without any typing.
        void Action() override { ShowTotal(); }

    private:
        void OnCreate() override { SetPosition(300, 150); }
        static int32_t CountOthers(); // -1 without a group
        int32_t GetAmount();          // for each
        void ShowTotal();
        void AskGive();

        CDUIEditBox* money = nullptr;
        CDUIStatic *total = nullptr, *fee = nullptr;
    };

    const DialogLayout& CFRaidGroupGiveMoneyDlg::Layout() const
    {
        using D = CFRaidGroupGiveMoneyDlg;
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIImageStatic>(11629, u"imagestatic_subbg", kNoMouse),
            Unnamed<CDUIButton>(11630, u"button_givemoney", Click<&D::AskGive>),
            Bind<&D::money>(11631, u"editbox_money", kDigits, Change<&D::ShowTotal>),
            Unnamed<CDUIStatic>(11632, u"statictext_title"),
            Unnamed<CDUIStatic>(11633, u"statictext_money"),
            Unnamed<CDUIEditBox>(11634, u"editbox_explain"),
            Bind<&D::total>(11635, u"statictext_totalgold"),
            Bind<&D::fee>(11636, u"statictext_fee"),
            Unnamed<CDUIStatic>(11637, u"statictext_totalgoildname"),
            Unnamed<CDUIStatic>(11638, u"statictext_feegoldname"),
            Unnamed<CDUIStatic>(11639, u"statictext_totalmoneyname"),
            Unnamed<CDUIStatic>(11640, u"statictext_feename"),
            Unnamed<CDUIStatic>(11641, u"statictext_gold1"),
            On<&D::CloseDialog>(kCloseButton),
        };
        static constexpr DialogLayout layout = { .file = u"DUI/Data/RaidGroup/DLG_RaidgroupGiveMoney.ddf",
            .dialog = u"dialog_raidgroupgivemoney",
            .controls = controls,
            .reopen = Reopen::Closes,
            .actionMs = 200 };
        return layout;
    }
    REGISTER_DIALOG(CFRaidGroupGiveMoneyDlg, kRaidGroupGiveMoneyWindow, SwitchedBy{ LIMIT_RAIDGROUP });

    // The player is one of the flagged members and is taken off: 5 flagged give 4, none give -1.
    // Callers have to deal with the negative value.
    int32_t CFRaidGroupGiveMoneyDlg::CountOthers() { return pclClient->GetRaidGroup().CountFlagged() - 1; }

    // Nobody gives more than he has.
    int32_t CFRaidGroupGiveMoneyDlg::GetAmount()
    {
        const cltCharClient* const self = FindOwnChar();
        const int64_t own = self ? self->GetMoney() : 0;
        const int32_t others = CountOthers();
        // An equal share, rounded down: 1,000 among 3 others allows 333 each. Testing others > 0
        // prevents a division by zero, and std::min brings a share beyond 32 bits into range
        // before the cast.
        return int32_t(
            LimitNumber(money, own > 0 && others > 0 ? std::min<int64_t>(own / others, INT32_MAX) : INT32_MAX));
    }

    void CFRaidGroupGiveMoneyDlg::ShowTotal()
    {
        constexpr int32_t feeShare = 100;
        // std::max turns the -1 of no group into 0. The 64-bit factor keeps the product from
        // overflowing: 4 others at 1,000,000,000 each make 4,000,000,000, more than int32_t holds.
        const int64_t sum = int64_t(std::max(CountOthers(), 0)) * GetAmount();
        total->SetText(GroupedNumber(sum));
        // A hundredth, rounded down: a total of 999 shows a fee of 9, and below 100 it shows 0.
        fee->SetText(GroupedNumber(sum / feeShare));
    }

    void CFRaidGroupGiveMoneyDlg::AskGive()
    {
        // Both are read anew, so the question does not rely on what ShowTotal displayed last.
        const int32_t amount = GetAmount(), others = CountOthers();
        if (amount < 1 || others < 0)
            return;
        // The question names the total, but the request carries the amount for each: with 4 others
        // and 250 it asks about 1,000 and sends 250.
        AskToSend(texts::RaidGroup, MessageBoxText(1067).With(u"$gold", GroupedNumber(int64_t(others) * amount)),
            GAMEMSG_REQUEST_RAIDGROUPGIVEMONEY, amount);
    }
}
