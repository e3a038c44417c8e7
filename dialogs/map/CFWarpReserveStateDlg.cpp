/*
 * Keeps the player informed while he waits for a warp, and keeps the reservation alive at the
 * server. SetReservation stores the place and the number of people waiting, and reveals the
 * window. From then on Action blinks the line, repeats the request and closes the window once
 * ShowText finds nothing to wait for. Ask restarts the clock that drives both the blinking and the
 * repetition.
 */
#include "dialogs/map/CFWarpReserveStateDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/world/cltMapManager.h"
#include "net/records/Travel.h"
#include "ui/CDUIButton.h"
#include "ui/UiHost.h"

const DialogLayout& CFWarpReserveStateDlg::Layout() const
{
    using D = CFWarpReserveStateDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::line>(5392, u"statictext_reserveinfo"),
        Unnamed<CDUIButton>(5393, u"button_cancel", Click<&D::Cancel>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/WarpReserveState/DLG_WarpReserveState.ddf",
        .dialog = u"dialog_WarpReserveState",
        .controls = controls,
        .actionMs = 100,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFWarpReserveStateDlg, CFWarpReserveStateDlg::kId);

void CFWarpReserveStateDlg::OnCreate() { SetPosition((ui::ScreenSize().width - GetWidth()) / 2, GetY()); }

void CFWarpReserveStateDlg::SetReservation(int32_t index, int32_t count)
{
    // Both values are stored before the test because ShowText reads them.
    reservation = index;
    waiting = count;
    if (index < 0 || count < 0 || !ShowText())
        return CloseDialog();
    if (!IsMeantVisible())
    {
        // Only a window that was closed starts the clock; a new count for an open one leaves the
        // blinking and the next request on time.
        lastRequest = ui::Clock();
        SetVisible(true);
    }
}

// False: there is nothing to wait for. He may have got there by another way.
bool CFWarpReserveStateDlg::ShowText()
{
    const MapPosInfo* const place = pclClient->GetMapPosInfo().GetMapPosInfo(reservation);
    const cltCharClient* const self = FindOwnChar();
    // Without an own character he counts as not yet there, so the wait goes on.
    const bool isThere = place && self && self->GetMapIndex() == place->map;
    const char16_t* const map = place && !isThere ? pclClient->GetMapManager().GetMapName(place->map) : nullptr;
    if (map)
        line->SetText(InterfaceText(1030).With(u"mapname", map, u"$charnum", waiting));
    return map != nullptr;
}

// The line blinks; now and then the server hears that the player still waits, whatever else he looks at.
void CFWarpReserveStateDlg::Action()
{
    constexpr uint32_t blink = 500, patience = 10'000;
    const uint32_t passed = ui::Clock() - lastRequest;
    if (!IsMeantVisible())
        return;
    // Each half second changes the phase: 0 to 499 ms show the text, 500 to 999 clear it. The
    // check for arrival runs only in the showing phase.
    if (passed / blink % 2)
        line->ClearText();
    else if (!ShowText())
        return CloseDialog();
    if (passed > patience)
        Ask(WarpReservationRequest::kStillWaits);
}

void CFWarpReserveStateDlg::Cancel()
{
    if (reservation < 0)
        return;
    Ask(WarpReservationRequest::kCancel);
    CloseDialog();
}

void CFWarpReserveStateDlg::Ask(uint8_t action)
{
    Send(WarpReservationRequest{ .action = action, .place = reservation });
    lastRequest = ui::Clock();
}
