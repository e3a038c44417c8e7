/*
 * Shows a waiting window with a title and the seconds that remain. StartWait notes the length, the
 * mode and the time, and Action, for which the layout sets 500 ms, works out the line from the
 * clock each time. The window does not close itself when the time is up.
 */
#include "dialogs/world/CFObjWaitDlg.h"

#include "game/cltClient.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"
#include "ui/UiHost.h"

const DialogLayout& CFObjWaitDlg::Layout() const
{
    using D = CFObjWaitDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::line>(4126, u"editbox_explain"),
        Bind<&D::title>(4127, u"statictext_title", kLineCentre),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ObjWait/DLG_ObjWait.ddf",
        .dialog = u"dialog_objwait",
        .controls = controls,
        .actionMs = 500,
        .hidden = true,
        .until = Moment::Fight,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFObjWaitDlg, CFObjWaitDlg::kId);

void CFObjWaitDlg::OnCreate() { ScalePosition(*this); }

void CFObjWaitDlg::StartWait(int32_t seconds, int32_t kind, int32_t newMode)
{
    constexpr TextId waiting = { .table = 3, .id = 497 };
    length = seconds;
    mode = newMode;
    start = ui::Clock();
    // A mode other than 0 decides the title by itself; kind matters only in mode 0.
    title->SetText((mode ? MessageBoxText(755) : kind ? InterfaceText(139) : waiting).Get());
    line->ClearText();
    SetVisible(true);
    // Puts up the first number at once instead of waiting for the next round.
    Action();
}

void CFObjWaitDlg::Action()
{
    // Whole seconds: with a length of 10, after 2700 ms passed is 2 and the line says 8. The last
    // number written is 1, and with a length of 0 the line stays empty.
    const int32_t passed = int32_t((ui::Clock() - start) / 1000);
    if (passed < length)
        line->SetText((mode ? MessageBoxText(763) : InterfaceText(867)).WithValues(length - passed));
}
