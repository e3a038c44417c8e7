/*
 * Announces the champion by name in a window that starts hidden and is revealed by ShowWinner,
 * once its text and place are set.
 */
#include "dialogs/pvp/CFGNGWCWinnerDlg.h"

#include "ui/CDUIColorStatic.h"
#include "ui/UiHost.h"

const DialogLayout& CFGNGWCWinnerDlg::Layout() const
{
    using D = CFGNGWCWinnerDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::winner>(4033, u"colorstatic_winner", kLineCentre),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GNGWC/DLG_GNGWCWinner.ddf",
        .dialog = u"dialog_GNGWCWinnerDlg",
        .controls = controls,
        .hidden = true,
        .away = Away::BeforeEntry };
    return layout;
}
REGISTER_DIALOG(CFGNGWCWinnerDlg, CFGNGWCWinnerDlg::kId);

void CFGNGWCWinnerDlg::ShowWinner(const char16_t* name)
{
    // Fixed in pixels whatever the height of the screen; only x is worked out from the screen's
    // size.
    constexpr int32_t y = 172;
    winner->SetText(InterfaceText(1789).With(u"charname", name));
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, y);
    SetVisible(true);
}
