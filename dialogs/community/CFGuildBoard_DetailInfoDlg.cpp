/*
 * Shows what a guild pays for in points and money, and sends an application to it. ShowDetail
 * keeps the guild's id, which Apply sends later. Applying is refused with a notice if the player
 * already has a guild.
 */
#include "dialogs/community/CFGuildBoard_DetailInfoDlg.h"

#include "dialogs/town/CFGuildDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/community/NGuildManager_Client.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFGuildBoard_DetailInfoDlg::Layout() const
{
    using D = CFGuildBoard_DetailInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(3537, u"imagestatic_subback", kNoMouse),
        Unnamed<CDUIStatic>(3538, u"statictext_static1", kLineLeft),
        Bind<&D::name>(3539, u"editbox_guildname"),
        Bind<&D::info>(3540, u"editbox_guildinfo"),
        Bind<&D::join>(3541, u"button_Guildjoin", Click<&D::Apply>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/GuildBoard/DLG_GuildBoard_DetailInfo.ddf",
        .dialog = u"dialog_detailinfo",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFGuildBoard_DetailInfoDlg, CFGuildBoard_DetailInfoDlg::kId);

void CFGuildBoard_DetailInfoDlg::OnCreate()
{
    name->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    // The button is set once here, so where the server has this attribute, applying stays disabled
    // for the life of the dialog.
    join->SetEnabled(!pclClient->HasServerAttribute(kServerSeveralServers));
    SetPosition(300, 150);
}

void CFGuildBoard_DetailInfoDlg::ShowDetail(const GuildDetail& detail)
{
    // An empty policy is shown as text 258, so its line is never left blank.
    const auto line = [](int32_t text, std::u16string_view words)
    { return StructureText(text).WithValues(words.empty() ? StructureText(258).Get() : EndColours(words)); };
    // A detail without a name changes nothing: an open dialog keeps the guild it shows, and a
    // hidden one stays hidden.
    if (detail.name.empty())
        return;
    guild = detail.guild;
    name->SetText(StructureText(72).WithValues(detail.name));
    info->SetText(StructureText(256).Get() + line(255, detail.pointPolicy) + line(257, detail.moneyPolicy));
    Show();
}

void CFGuildBoard_DetailInfoDlg::Apply()
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    // Membership is looked up in the guild system where that is on, and otherwise in the person. A
    // person not found counts as having no guild.
    const bool hasGuild = pclClient->IsGuildSystemOn() ? FindOwnGuild() != nullptr : person && person->HasGuild();
    if (hasGuild)
        return Tell(NotifyText(1074));
    Send(GuildRequest(GAMEMSG_REQUEST_CS_GUILDAPPLY, GAMEMSG_REQUEST_APPLYGUILD), guild);
}
