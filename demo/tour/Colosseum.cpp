// Over the hill to the arena, whose bank, hospital and warp station serve those who fight there.
#include "core/WindowIds.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Walk.h"
#include "demo/world/MapWays.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/town/CFHospitalDlg.h"
#include "dialogs/town/CFWarpStationDlg.h"
#include "dialogs/world/CFColStrMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "ui/CDUIListBox.h"

using namespace demo;

// Leads the hero through a door to the arena, into three of its buildings, and back to the village
// by the warp station. GoInto opens a building from the arena's menu and takes its picture, so the
// menu must be open whenever it is called. The bank and the hospital are closed again before the
// next building is entered, while the station is left by the warp itself.
static Script GoInto(const char16_t* button, WindowId building, const char* picture)
{
    ClickControl(CFColStrMenuDlg::kId, button);
    co_await Until(
        "the building", [=] { return IsOpen(building); }, 5'000);
    co_await Wait(1500);
    SavePicture(picture);
}

SCRIPT(colosseum)
{
    static constexpr WindowId bank = kColBankWindow, station = CFColWarpStationDlg::kId, menu = CFColStrMenuDlg::kId;
    // Two entries of one table: he starts near the arrival tile of the way back and walks into the
    // door of the way there.
    const BarrowDoor &there = kMapWays[2].door, &back = kMapWays[3].door;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await BeginNear(back.arrivalX, back.arrivalY);
    co_await WalkInto(there);
    co_await Until("the arena",
        []
        {
            return OwnMap() == kArenaMap && IsInVillage() &&
                   IsOffered(CFShortCutMenuDlg::kId, u"button_colossuum"); // told when it has been loaded
        });
    co_await Wait(2000);
    // The menu may be open by now, so the button is clicked only if it is not.
    if (!IsOpen(menu))
        ClickControl(CFShortCutMenuDlg::kId, u"button_colossuum");
    co_await Until(
        "its buildings", [] { return IsOpen(menu); }, 5'000);
    co_await Wait(500);
    SavePicture("colosseum-buildings");

    co_await GoInto(u"button_str0", bank, "colosseum-bank");
    // Both sums are read before the deposit, so the checks work with whatever he owns: of 800 in
    // his purse, 300 must remain.
    const int64_t money = FindOwnPerson()->GetMoney(), savings = FindOwnPerson()->GetBankMoney();
    ClickControl(bank, u"editbox_deposit");
    Type("500");
    ClickControl(bank, u"button_input");
    co_await Until(
        "the deposit", [=] { return FindOwnPerson()->GetBankMoney() > savings; }, 5'000);
    co_await Wait(300); // money is told after things
    Expect(FindOwnPerson()->GetMoney() == money - 500, "the money leaves his purse");
    CloseWindow(bank);
    co_await Wait(500);

    co_await GoInto(u"button_str1", CFColHospitalDlg::kId, "colosseum-hospital");
    CloseWindow(CFColHospitalDlg::kId);
    co_await Wait(500);

    co_await GoInto(u"button_str2", station, "colosseum-station");
    const Rect list = PlaceOf(station, u"listbox_village");
    // A point just inside the list's upper left corner, meant for the first row.
    ClickAt({ list.left + 40, list.top + 10 });
    co_await Wait(300);
    ClickControl(station, u"button_warp");
    co_await Agree("colosseum-question");
    co_await Until("the village", [] { return OwnMap() == kVillageMapNumber && IsInVillage(); });
    // The script closes neither of the two; leaving the arena must have done it.
    Expect(!IsOpen(menu) && !IsOpen(station), "its buildings stay behind");
    CompareBags("after the arena");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
