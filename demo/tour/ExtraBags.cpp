// Rents a second bag, and moves things into it, within it and out of it.
#include "core/WindowIds.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Wishes.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/Grades.h"
#include "dialogs/login/CFExtraInvenInfoDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"

using namespace demo;

// The window of the first extra bag; the second bag's has the next number, 263, which the script
// uses for the bag that is not rented.
static constexpr WindowId kBag = CFSolInvenAllDlg::kId, kOffice = CFExtraInvenInfoDlg::kId, kFirstExtra{ 262 };

// Nothing is tested for null: the hero must be in the world, and the bag's list must exist. It
// does for a bag that isn't rented too, whose slots are empty.
static const cltItem& ExtraThing(int32_t bag, int32_t slot) { return (*FindOwnPerson()->GetExtraItems(bag))[slot]; }

static Point CellOf(WindowId window, int32_t slot, int32_t columns)
{
    constexpr int32_t step = 46;
    const Rect places = PlaceOf(window, window == kBag ? u"listview_inventory" : u"listview_inven");
    // Slots run along the rows, 46 pixels apart, and 20 more lead into the cell. Slot 7 with five
    // columns is column 2 of row 1: 112 right of the list's corner and 66 below it.
    return { places.left + 20 + slot % columns * step, places.top + 20 + slot / columns * step };
}

// Things are moved by two clicks, one to take and one to put down, not by dragging. The pauses let
// the window follow each of them.
static Script Carry(Point from, Point to)
{
    ClickAt(from);
    co_await Wait(300);
    ClickAt(to);
    co_await Wait(700);
}

SCRIPT(extra_bags)
{
    constexpr int32_t bread = 221, columnsOfBag = 10, columnsOfExtra = 5;
    co_await GoToVillage();
    co_await Wait(1500);
    AskServer([](GamePeer& player) { Grant(player, u"bags"); });
    // Waits for all three tickets; one is used for renting, and the rest play a part at the end.
    co_await Until(
        "the tickets", [] { return CountThings(kBagTicket) == 3; }, 5'000);
    co_await UseThing(kBagTicket);
    co_await Until(
        "the office", [] { return IsOpen(kOffice); }, 5'000);
    co_await Wait(700);
    SavePicture("bags-office");
    ClickControl(kOffice, u"imagestatic_slotbg1");
    co_await Wait(400);
    ClickControl(kOffice, u"button_action");
    co_await Agree("bags-question");
    // Hours left on bag 0 are the sign that it is rented; the office's window alone would not
    // tell.
    co_await Until(
        "the bag", [] { return FindOwnPerson()->GetExtraBagPeriod(0)->hours > 0; }, 5'000);
    co_await Wait(700);
    SavePicture("bags-rented");
    CloseWindow(kOffice);
    co_await Wait(500);
    // The window may have opened by itself, and then the button is left alone.
    if (!IsOpen(kFirstExtra))
        ClickControl(kBag, u"button_extrainvenall");
    co_await Until(
        "the extra bag", [] { return IsOpen(kFirstExtra); }, 5'000);
    co_await Wait(500);
    SavePicture("bags-open");

    // Counted before the first move: the later checks all go back to this number.
    const int32_t loaves = CountThings(bread);
    co_await Carry(CellOf(kBag, CellInBag(bread), columnsOfBag), CellOf(kFirstExtra, 0, columnsOfExtra));
    SavePicture("bags-into");
    co_await Until(
        "the loaves in it", [] { return ExtraThing(0, 0).unique == bread; }, 5'000);
    // CountThings counts the first bag alone, so it falls to 0 while the extra bag holds the whole
    // pile.
    Expect(ExtraThing(0, 0).count == loaves && CountThings(bread) == 0, "all of it is there");
    co_await Carry(CellOf(kFirstExtra, 0, columnsOfExtra), CellOf(kFirstExtra, 7, columnsOfExtra));
    co_await Until(
        "the loaves elsewhere in it", [] { return ExtraThing(0, 7).unique == bread; }, 5'000);
    SavePicture("bags-within");
    RightClickAt(CellOf(kFirstExtra, 7, columnsOfExtra)); // he is hungry
    co_await Until(
        "one loaf less", [=] { return ExtraThing(0, 7).count == loaves - 1; }, 5'000);
    // The same cell layout is used for a window whose bag was not rented, so the second click
    // lands where its first slot would be.
    co_await Carry(
        CellOf(kFirstExtra, 7, columnsOfExtra), CellOf(WindowId{ kFirstExtra.value + 1 }, 0, columnsOfExtra));
    SavePicture("bags-not-rented");
    // Nothing is to change, so there is no condition to wait for. The 700 milliseconds at the end
    // of Carry are the time in which a wrong move would show.
    Expect(
        ExtraThing(0, 7).unique == bread && ExtraThing(1, 0).unique == 0, "nobody uses a bag that he has not rented");
    // The target is the cell where the remaining tickets lie, so that putting down the loaves has
    // to move something out of the way.
    co_await Carry(CellOf(kFirstExtra, 7, columnsOfExtra), CellOf(kBag, CellInBag(kBagTicket), columnsOfBag));
    co_await Until(
        "the loaves in the first bag", [=] { return CountThings(bread) == loaves - 1; }, 5'000);
    SavePicture("bags-back");
    Expect(ExtraThing(0, 7).unique == kBagTicket, "what lay there has changed places with them");
    CompareBags("after all that moving");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
