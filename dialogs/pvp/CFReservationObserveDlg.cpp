/*
 * Tells the player that he is booked to watch a fight and lets him cancel the booking.
 * SetReservation keeps the kind and value and shows the text; Cancel later chooses the request by
 * that kind. Cancel leaves the window and the kept values as they are.
 */
#include "dialogs/pvp/CFReservationObserveDlg.h"

#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/UiHost.h"

const DialogLayout& CFReservationObserveDlg::Layout() const
{
    using D = CFReservationObserveDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::context>(5471, u"editbox_context"),
        Unnamed<CDUIButton>(5472, u"button_cancel", Click<&D::Cancel>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/TReservationObserver/DLG_TReservationObserver.ddf",
        .dialog = u"dialog_reservationobserve",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFReservationObserveDlg, CFReservationObserveDlg::kId);

// Centres the window across the screen and keeps the height the layout gave it: 300 wide on a
// screen of 1024 puts it at 362.
void CFReservationObserveDlg::OnCreate() { SetPosition((ui::ScreenSize().width - GetWidth()) / 2, GetY()); }

void CFReservationObserveDlg::SetReservation(const char16_t* text, int8_t newKind, int8_t newValue)
{
    // Without a text the earlier booking and its window stay untouched.
    if (!text)
        return;
    kind = newKind;
    value = newValue;
    context->SetText(text);
    SetVisible(true);
}

void CFReservationObserveDlg::Cancel()
{
    // Either one below 0 means there is nothing to cancel, as in a dialog that was never given a
    // booking.
    if (kind < 0 || value < 0)
        return;
    switch (kind)
    {
        // Kind 4 has no name in Competition, but is cancelled with the same request as kLeague.
        case 4:
        case kLeague: Send(GAMEMSG_REQUEST_LG3RESERVATIONOBSERVECANCLE, int32_t(0)); break;
        case kWeekly: Send(GAMEMSG_REQUEST_WTMRESERVATIONOBSERVECANCLE, int32_t(0)); break;
        case kChampions: Send(GAMEMSG_REQUEST_GNGWCRESERVATIONOBSERVECANCLE, int32_t(0)); break;
        // The one request that carries the kept value; the others send 0. A kind not listed here
        // sends nothing.
        case kCombat: Send(GAMEMSG_REQUEST_COMBAT_BOOKINGOBSERVER_CANCEL, int32_t(value)); break;
    }
}
