/*
 * Shows how long the search for an opponent has lasted, as two digits each of minutes and seconds.
 * OnCreate notes the opening time, and Action works out the whole time from it on each tick, so
 * late or missed ticks add no error. Stop only sends the request and leaves the window as it is.
 */
#include "dialogs/league/CFLOAMatchingDlg.h"

#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

const DialogLayout& CFLOAMatchingDlg::Layout() const
{
    using D = CFLOAMatchingDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(16660, u"imagestatic_type", kNoMouse),
        Unnamed<CDUIImageStatic>(16651, u"imagestatic_time00", kNoMouse),
        Unnamed<CDUIImageStatic>(16652, u"imagestatic_time01", kNoMouse),
        Unnamed<CDUIButton>(16647, u"button_close", Click<&D::Stop>),
        Unnamed<CDUIColorStatic>(16648, u"colorstatic_notify", kLineCentre, kNoMouse),
        Unnamed<CDUIStatic>(16649, u"statictext_notify2", kNoMouse),
        Unnamed<CDUIStatic>(16650, u"statictext_none", kNoMouse),
        Bind<&D::seconds>(16661, u"statictext_second0%d", From(0), kNoMouse),
        Bind<&D::minutes>(16663, u"statictext_minute0%d", From(0), kNoMouse),
    };
    // With a tick each 200 ms the shown second lags the clock only slightly.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_DAVMatching.ddf",
        .dialog = u"dialog_loamatching",
        .controls = controls,
        .actionMs = 200,
        .away = Away::InFights };
    return layout;
}
REGISTER_DIALOG(CFLOAMatchingDlg, CFLOAMatchingDlg::kId);

void CFLOAMatchingDlg::OnCreate()
{
    constexpr int32_t top = 97;
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, top);
    // Must be set before Action, which measures from it and fills the digits at once.
    openedAt = ui::Clock();
    Action();
}

void CFLOAMatchingDlg::Action()
{
    const auto elapsed = int32_t((ui::Clock() - openedAt) / 1000);
    // In the order of the loop below: seconds, then minutes. 125 seconds give 5 and 2, shown as 02
    // and 05.
    const int32_t values[] = { elapsed % 60, elapsed / 60 };
    for (size_t i = 0; const auto& digits : { seconds, minutes })
    {
        digits[0]->SetText(Format(u"%d", values[i] / 10));
        digits[1]->SetText(Format(u"%d", values[i] % 10));
        i++;
    }
}

// The window stays until the server agrees.
void CFLOAMatchingDlg::Stop() { Send(GAMEMSG_REQUEST_DAV_SEARCHOPPONENT, uint8_t(0)); }
