// Gives stones to the book, fuses three, opens the sockets of a sword and sets stones into it.
#include "demo/world/StarStones.h"

#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/event/FFIlterSolInvenDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "dialogs/starstone/FStarStoneRegisterDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltPItemInfo.h"

using namespace demo;

static constexpr WindowId kBook = FStarStoneDictionary::kId, kGive = FStarStoneRegisterDlg::kId;

// Sums up all kinds and ranks, so it tells how many stones there are, not which. Fusing three into
// one lowers it by two.
static int32_t CountInBook()
{
    int32_t count = 0;
    for (int32_t place = 0; place < kStoneKinds * kStoneRanks; place++)
        count += FindOwnPerson()->GetDictionary().GetCount(17, place);
    return count;
}

// Gives a point within the cell to click at. Cells are 46 apart: column 0 lies 22 from the row's
// left edge, column 2 lies 114. The row is asked for each time, so the point follows the window.
static Point Cell(int32_t column)
{
    const Rect row = PlaceOf(kBook, u"listview_key1");
    return { row.left + 22 + column * 46, row.top + 22 };
}

// Reads one fixed slot, so the sword must lie there and stay there through the whole script. It is
// fetched anew at each call, which lets the waits see changes.
static const cltItem& Sword()
{
    constexpr int32_t slot = 15;
    return *FindOwnPerson()->GetMaster().GetItemInfo()->GetRecord(slot);
}

SCRIPT(starstones)
{
    co_await GoToVillage();
    co_await Wait(1500);
    ClickControl(CFShortCutMenuDlg::kId, u"button_starstone");
    co_await Until(
        "the book", [] { return IsOpen(kBook); }, 5'000);
    co_await Wait(500);
    SavePicture("stones-book");

    ClickControl(kBook, u"button_keyregister");
    co_await Until(
        "stones to give", [] { return IsOpen(kGive); }, 5'000);
    ClickControl(kGive, u"checkbox_AllSelect");
    co_await Wait(300);
    SavePicture("stones-give");
    ClickControl(kGive, u"button_Ok");
    co_await Until(
        "the stones in the book", [] { return CountInBook() == 14; }, 5'000);
    // Checked after the book has its 14, to see that the stones were moved and not doubled.
    Expect(CountThings(StoneOf(0)) == 0, "the stones have left the bag");

    // Three clicks on the same cell take three stones of one sort. The pause lets each click be
    // handled before the next.
    for (int32_t i = 0; i < 3; i++)
    {
        RightClickAt(Cell(0));
        co_await Wait(200);
    }
    SavePicture("stones-to-fuse");
    ClickControl(kBook, u"button_Start");
    co_await Agree("stones-fuse-question");
    co_await Wait(1000);
    SavePicture("stones-fusing");
    // Three go and one comes: 14 - 3 + 1 = 12.
    co_await Until(
        "a new stone", [] { return CountInBook() == 12; }, 8'000);
    co_await Wait(300);
    SavePicture("stones-fused");

    ClickControl(kBook, u"button_SetSocket");
    co_await Wait(300);
    ClickControl(kBook, u"button_autoinsert");
    co_await Wait(300);
    SavePicture("stones-thing");
    // This page has its button with a small s, like the one for renewal below; fusing and setting
    // use button_Start.
    ClickControl(kBook, u"button_start");
    co_await Until(
        "the sockets", [] { return Sword().CountSockets() > 0; }, 8'000);

    ClickControl(kBook, u"button_StoneInsert");
    co_await Wait(300);
    // The sword is put in place first, then the stone is chosen from the book by the right click.
    ClickControl(kBook, u"button_Auto");
    co_await Wait(300);
    RightClickAt(Cell(0));
    co_await Wait(300);
    SavePicture("stones-to-set");
    ClickControl(kBook, u"button_Start");
    // Exactly one filled socket: one stone was chosen, and the sockets were empty before.
    co_await Until(
        "the stone in the sword", [] { return Sword().CountFilledSockets() == 1; }, 8'000);
    co_await Wait(300);
    SavePicture("stones-set");
    CompareBags("after setting a stone");

    ClickControl(kBook, u"button_InitSocket");
    co_await Wait(300);
    ClickControl(kBook, u"button_autoinsert");
    co_await Wait(300);
    SavePicture("stones-renew");
    ClickControl(kBook, u"button_start");
    // Renewing asks a question first, as fusing does; the first opening of the sockets did not.
    co_await Agree();
    // The count was 1 before, so 0 shows that the sockets are new and the stone set into them is
    // gone.
    co_await Until(
        "new sockets", [] { return Sword().CountFilledSockets() == 0; }, 8'000);
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
