// Travels to Millbrook by the warp station, looks into the guild house, which only stands there, and comes back.
#include "core/WindowIds.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/MapWays.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/town/CFWarpStationDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"

using namespace demo;

// Travels to another village and back through the panel that lists a village's buildings. TravelTo
// opens the panel, enters the station, picks a row and waits for the arrival; OpenPanel and GoInto
// also serve the visit to the guild house in between. The station has a different button in each
// of the two villages, so the caller names it.
static constexpr WindowId kPanel = kVillageStrInfoWindow;

// Gives 0 while there is no own character, so it can be asked in the middle of a journey.
static int32_t Village() { return FindOwnChar() ? FindOwnChar()->GetMapObjectKey() : 0; }

// Clicks only when the panel is closed, so it may be called again while the panel still stands
// open.
static Script OpenPanel()
{
    if (!IsOpen(kPanel))
        ClickControl(CFShortCutMenuDlg::kId, u"button_village");
    co_await Until(
        "the village's panel", [] { return IsOpen(kPanel); }, 5'000);
    co_await Wait(500);
}

static Script GoInto(const char16_t* button, WindowId building, const char* picture)
{
    ClickControl(kPanel, button);
    co_await Until(
        "the building", [=] { return IsOpen(building); }, 5'000);
    co_await Wait(1500);
    SavePicture(picture);
}

static Script TravelTo(int32_t village, const char16_t* button)
{
    static constexpr WindowId station = CFWarpStationDlg::kId;
    co_await OpenPanel();
    co_await GoInto(button, station, "millbrook-station");
    const Rect list = PlaceOf(station, u"listbox_village");
    // With the list's top at 100 the click falls at 130, on the first row. The village is not
    // looked up by name, so the caller must expect the one that stands there.
    ClickAt({ list.left + 60, list.top + 20 + 10 }); // below the header
    co_await Wait(300);
    ClickControl(station, u"button_warp");
    co_await Agree();
    // The map's key alone is not enough; he must also be in the village. Loading may take a while,
    // hence thirty seconds.
    co_await Until(
        "the other village", [=] { return Village() == village && IsInVillage(); }, 30'000);
    co_await Wait(2500);
}

SCRIPT(millbrook)
{
    co_await GoToVillage();
    co_await Wait(1500);
    co_await TravelTo(demo::kMillbrook, u"button_str4");
    co_await OpenPanel();
    SavePicture("millbrook-panel");
    co_await GoInto(u"button_str3", kGuildHouseWindow, "millbrook-guildhouse");
    pclClient->CloseDialog(kGuildHouseWindow);
    co_await TravelTo(demo::kAshgrove, u"button_str0");
}
