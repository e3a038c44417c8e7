/*
 * Holds another dialog's action back until the player confirms it. AskFor stores a reference to
 * that dialog and the action, then shows the window; Confirm runs the action and sends a request
 * if the dialog can still be found. Both ways out close the window.
 */
#include "dialogs/event/CFReturnUserSelectDlg.h"

#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/RequestPause.h"

const DialogLayout& CFReturnUserSelectDlg::Layout() const
{
    using D = CFReturnUserSelectDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(13560, u"statictext_title"),
        Unnamed<CDUIColorStatic>(13561, u"statictext_explain1"),
        Unnamed<CDUIColorStatic>(13562, u"statictext_explain2"),
        Unnamed<CDUIButton>(13563, u"button_ok", Click<&D::Confirm>),
        Unnamed<CDUIButton>(13564, u"button_no", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ReturnUserEvent/DLG_ReturnUserSelectDlg.ddf",
        .dialog = u"dialog_ReturnUserSelectDlg",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFReturnUserSelectDlg, CFReturnUserSelectDlg::kId);

void CFReturnUserSelectDlg::OnCreate()
{
    // Half of each shift takes effect: a screen 1024 wide and a window 300 wide give x = 442,
    // which is 80 right of centre.
    constexpr int32_t right = 160, down = 80;
    SetPosition((pclClient->GetScreenWidth() + right - GetWidth()) / 2,
        (pclClient->GetScreenHeight() + down - GetHeight()) / 2);
}

void CFReturnUserSelectDlg::AskFor(const CDialogInterface& dialog, Answer yes)
{
    asking = &dialog;
    answer = RequestPause::Continue(std::move(yes));
    Show();
}

void CFReturnUserSelectDlg::Confirm()
{
    // The answer was made for the asking dialog, so it is dropped if that has closed.
    if (asking.Find())
    {
        answer();
        Send(GAMEMSG_REQUEST_RETURNUSERCHARSELECT);
    }
    CloseDialog();
}
