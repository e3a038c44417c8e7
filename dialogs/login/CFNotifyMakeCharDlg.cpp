/*
 * Puts a small centred window with one button over the choice of heroes. From OnCreate to
 * OnDestroy it keeps that dialog blocked, and Action takes the focus back whenever another dialog
 * has it. The button closes this window first and then lets the choice of heroes go on as if its
 * own button for making had been pressed.
 */
#include "dialogs/login/CFNotifyMakeCharDlg.h"

#include "dialogs/login/CFSelectCharDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFNotifyMakeCharDlg::Layout() const
{
    using D = CFNotifyMakeCharDlg;
    static constexpr eTextAlign middle = DT_CENTER | DT_VCENTER;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14819, u"imagestatic_bg", kNoMouse),
        Bind<&D::title>(14820, u"statictext_title", middle),
        Bind<&D::notice>(14821, u"statictext_notice", middle),
        Bind<&D::ok>(14822, u"button_ok", Click<&D::MakeHero>),
    };
    static constexpr DialogLayout layout = {
        .file = u"LANG/%s/DUI/Data/SelectChar/DLG_NotifyMakeChar.ddf",
        .dialog = u"dialog_notifymakechar",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .actionMs = 1, // every frame
    };
    return layout;
}
REGISTER_DIALOG(CFNotifyMakeCharDlg, CFNotifyMakeCharDlg::kId);

// Whoever opens the window calls this, and the choice of heroes calls it again when the kept
// characters change while the window is up.
void CFNotifyMakeCharDlg::SetTexts(bool keepsChars)
{
    title->SetText(InterfaceText(keepsChars ? 6343 : 5998).Get());
    notice->SetText(InterfaceText(keepsChars ? 6345 : 5999).Get());
    ok->SetText(InterfaceText(keepsChars ? 6344 : 6000).Get());
}

void CFNotifyMakeCharDlg::OnCreate()
{
    if (auto* const choice = pclClient->GetDialog<CFSelectCharDlg>())
        choice->SetBlocked(true);
}

// The choice may be gone by now, hence the test; if it is there, SetBlocked works out afresh which
// buttons may be pressed.
void CFNotifyMakeCharDlg::OnDestroy()
{
    if (auto* const choice = pclClient->GetDialog<CFSelectCharDlg>())
        choice->SetBlocked(false);
}

void CFNotifyMakeCharDlg::Action()
{
    if (GetResourceManager()->GetFocusDialog() != this)
        Activate(true);
}

void CFNotifyMakeCharDlg::MakeHero()
{
    CloseDialog();
    if (auto* const choice = pclClient->GetDialog<CFSelectCharDlg>())
        choice->PressMake();
}
