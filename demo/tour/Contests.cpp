// Looks at the towers, the invasions, and at what the place gives; follows the guides.
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/event/CFTowerDlg.h"
#include "dialogs/event/FMapBuffEventDlg.h"
#include "dialogs/event/HistoryInvasionDlgs.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"

using namespace demo;

// Looks at the gifts of the place, answers the call of an invasion, and moves to a tower, each
// from its button on the menus. ClickFirstRow chooses a row in a list by its number, and the move
// button of the same window is clicked after it. The invasion has to end before the towers are
// opened, so the script first waits for its banner to come and go.
static void ClickFirstRow(WindowId window, const char16_t* list, int32_t row)
{
    // Half a row's height, so that a click hits the middle: row 0 lies 14 below the list's top,
    // row 1 at 14 + 2 * 14 = 42.
    constexpr int32_t half = 14;
    const Rect place = PlaceOf(window, list);
    ClickAt({ place.left + 120, place.top + half + row * 2 * half });
}

SCRIPT(contests)
{
    static constexpr WindowId menu = CFShortCutMenuDlg::kId, towers = CFTowerDlg::kId,
                              invasions = CFHistoryInvasionEventMainDlg::kId,
                              banner = CFHistoryInvasionEventMsgDlg::kId;
    co_await GoToVillage();
    co_await Wait(1500);
    ClickControl(CFShortCutLeftMenuDlg::kId, u"button_mapbufevent");
    co_await Until(
        "what the place gives", [] { return IsOpen(FMapBuffEventDlg::kId); }, 5'000);
    co_await Wait(500);
    SavePicture("contests-gifts");
    CloseWindow(FMapBuffEventDlg::kId);

    ClickControl(menu, u"button_historyinvasion");
    co_await Until(
        "the invasions", [] { return IsOpen(invasions); }, 5'000);
    ClickFirstRow(invasions, u"listbox_defenceList", 0);
    co_await Wait(500);
    SavePicture("contests-invasions");
    ClickControl(invasions, u"button_move");
    co_await Until(
        "the call", [] { return IsInVillage() && IsOpen(banner); }, 20'000);
    co_await Wait(1000);
    SavePicture("contests-call");
    co_await Until(
        "its end", [] { return !IsOpen(banner) && IsInVillage(); }, 30'000);
    // The window may have gone with the move, so it is closed only if it is still there.
    if (IsOpen(invasions))
        CloseWindow(invasions);

    ClickControl(menu, u"button_tower");
    co_await Until(
        "the towers", [] { return IsOpen(towers); }, 5'000);
    ClickFirstRow(towers, u"listbox_towerlist", 1);
    co_await Wait(500);
    SavePicture("contests-towers");
    ClickControl(towers, u"button_move");
    co_await Agree("contests-tower-question");
    // IsInVillage held before the move too, so it is the column below 320 that tells the tower; he
    // must set out from 320 or beyond.
    co_await Until(
        "the tower", [] { return OwnTile().x < 320 && IsInVillage() && !IsOpen(towers); }, 20'000);
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
