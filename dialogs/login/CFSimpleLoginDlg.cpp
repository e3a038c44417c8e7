/*
 * Offers the player a direct way back to his last world. Show fills in the names of the world and
 * the character; the OK button runs Enter, which leaves the check and the connection to
 * CFSelectWorldListDlg. The cancel button runs GoToList, and so does Enter when the world or the
 * list dialog cannot be had. The world is not kept between these steps: FindLastWorld looks it up
 * anew each time.
 */
#include "dialogs/login/CFSimpleLoginDlg.h"

#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/login/LoginPictures.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/login/cltClientLoginMgr.h"
#include "game/world/cltServerList.h"
#include "net/FrontMsg.h"
#include "net/records/Login.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFSimpleLoginDlg::Layout() const
{
    using D = CFSimpleLoginDlg;
    static constexpr eTextAlign middle = DT_CENTER | DT_VCENTER;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(12813, u"imagestatic_bg"),
        Unnamed<CDUIStatic>(12807, u"statictext_title", middle),
        Bind<&D::world>(12808, u"statictext_servername", middle),
        Bind<&D::character>(12809, u"statictext_charname", middle),
        Unnamed<CDUIStatic>(12810, u"statictext_notice", middle),
        Unnamed<CDUIButton>(12811, u"button_ok", Tip{ ToolTipText(329) }, Click<&D::Enter>),
        Unnamed<CDUIButton>(12812, u"button_cancel", Tip{ ToolTipText(330) }, Click<&D::GoToList>),
    };
    static constexpr DialogLayout layout = {
        .file = u"LANG/%s/DUI/Data/Login/DLG_SimpleLogin2.ddf",
        .dialog = u"dialog_simplelogin",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
        .until = Moment::Entry,
    };
    return layout;
}
REGISTER_DIALOG(CFSimpleLoginDlg, CFSimpleLoginDlg::kId);

bool CFSimpleLoginDlg::FindLastWorld(WorldRecord& world)
{
    // A stored choice of 0 counts as none, and the world held by the login manager is looked up
    // instead. With 7 stored, world 7 is sought whatever the manager holds.
    const auto chosen = int32_t(GetClientConfig().selectedWorldList);
    return pclClient->GetServerList().FindServer(chosen ? chosen : pclClient->GetLoginMgr().GetChosenWorld().id, world);
}

void CFSimpleLoginDlg::Show()
{
    CDialogInterface::Show();
    WorldRecord last;
    // If the world is not found, its label is left as it was and the dialog still opens; Enter
    // then leads to the list.
    if (FindLastWorld(last))
        world->SetText(InterfaceText(4690).With(u"servername", last.name));
    character->SetText(InterfaceText(4691).With(u"charname", pclClient->GetLoginMgr().GetPlayedName()));
    ShowLoginPicture();
}

void CFSimpleLoginDlg::Enter()
{
    auto* const worlds = pclClient->GetDialog<CFSelectWorldListDlg>(true);
    WorldRecord last;
    if (!worlds || !FindLastWorld(last))
        return GoToList();
    worlds->Refresh();
    if (worlds->CheckWorldState(last))
        worlds->ConnectToWorld(last.id);
    // When no entry was asked for, for instance because CheckWorldState said no, the dialog stays
    // open and both buttons can still be used.
    if (worlds->IsEntryAsked()) // from here on the queue, or the list, goes on
        Hide();
}

void CFSimpleLoginDlg::GoToList()
{
    pclClient->GetLoginMgr().ForgetPlayedName(); // the list is what he wants
    Hide();
    if (auto* const worlds = pclClient->GetDialog<CFSelectWorldListDlg>(true))
        worlds->Show();
    // Sent even if the list dialog could not be had.
    pclClient->SendRawMsg(FrontMsg(kFrontWorldList));
}
