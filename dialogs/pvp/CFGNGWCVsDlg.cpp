/*
 * Announces a coming match: ShowVersus fills in both ranks and names, centres the window and shows
 * it for a while. Layout ties the text controls to the two arrays that are written there.
 */
#include "dialogs/pvp/CFGNGWCVsDlg.h"

#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFGNGWCVsDlg::Layout() const
{
    using D = CFGNGWCVsDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(4027, u"statictext_left"),
        Unnamed<CDUIStatic>(4028, u"statictext_right"),
        Bind<&D::ranks>(4029, u"statictext_rank%d", From{ 1 }, kLineCentre),
        Bind<&D::names>(4031, u"statictext_name%d", From{ 1 }, kLineCentre),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GNGWC/DLG_GNGWCVS.ddf",
        .dialog = u"dialog_gngwcvs",
        .controls = controls,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFGNGWCVsDlg, CFGNGWCVsDlg::kId);

void CFGNGWCVsDlg::ShowVersus(int32_t first, int32_t second, const char16_t* firstName, const char16_t* secondName)
{
    constexpr int32_t lastRank = 26;
    // Scales a height of 281 on a screen 768 high, so a screen 1080 high gives 395.
    const int32_t y = 281 * ui::ScreenSize().height / 768;
    // A rank above 26 or a missing name closes the window before any text is set, so no
    // half-filled pair is shown.
    if (std::max(first, second) > lastRank || !firstName || !secondName)
        return CloseDialog();
    ranks[0]->SetText(InterfaceText(1787).With(u"$winnum", first));
    ranks[1]->SetText(InterfaceText(1787).With(u"$winnum", second));
    names[0]->SetText(firstName);
    names[1]->SetText(secondName);
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, y);
    ShowForAWhile();
}
