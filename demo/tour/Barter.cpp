// Barters with Mira: lays things down, takes one back, lays it down twice, and once he goes away instead.
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/menu/CFRightMouseMenuDlg.h"
#include "dialogs/trade/CFPrivateTradeDlg.h"
#include "ui/CDUIListBox.h"

using namespace demo;

static constexpr WindowId kWindow = CFPrivateTradeDlg::kId, kMenu = CFRightMouseMenuDlg::kId;
static constexpr int32_t kHelmet = 151, kPotion = 201, kBread = 221;

// Rows in the list of what he offers himself; the window must be open, since the list box is used
// without asking whether it was found.
static int32_t CountOffered() { return Find<CDUIListBox>(kWindow, u"listbox_senditem")->GetCount(); }

// Leaves the trade window open and empty, which both rounds of the barter start from.
static Script BeginTrade()
{
    co_await OpenMenuOf(u"Mira", kMenu);
    co_await Wait(300);
    ClickControl(kMenu, u"button_trade");
    co_await Until(
        "the trade", [] { return IsOpen(kWindow); }, 5'000);
    co_await Wait(700);
}

// Only chooses the thing in the bag; it is laid down by LayDown, so that an amount can be typed in
// between.
static Script Offer(int32_t unique)
{
    co_await PickInBag(kWindow, unique);
    co_await Wait(400);
}

static Script LayDown()
{
    // Counted before the click, so that the wait is for exactly one row more, whatever lies there
    // already.
    const int32_t before = CountOffered();
    ClickControl(kWindow, u"button_additem");
    co_await Until(
        "that it lies there", [=] { return CountOffered() == before + 1; }, 5'000);
    co_await Wait(300);
}

SCRIPT(barter)
{
    co_await GoToVillage();
    co_await Wait(1500);
    // The bag is counted before the trade, and the result is compared with these numbers rather
    // than with fixed ones.
    const int32_t potions = CountThings(kPotion), loaves = CountThings(kBread);
    co_await BeginTrade();
    co_await Offer(kHelmet);
    co_await LayDown();
    SavePicture("barter-helmet");
    // Clicked directly and not through LayDown, which would wait for a second row that must not
    // come.
    ClickControl(kWindow, u"button_additem");
    co_await Wait(700);
    SavePicture("barter-twice");
    Expect(CountOffered() == 1, "it lies there already");
    co_await Offer(kPotion);
    ClickControl(kWindow, u"editbox_itemnum");
    // Two characters are deleted before the 5 is typed, since a digit left in the box would change
    // the amount.
    PressBackspace();
    PressBackspace();
    Type("5");
    co_await Wait(300);
    co_await LayDown();
    SavePicture("barter-both");

    // The icons are clicked by place: 20 to the right and 20 down from the corner lies in the
    // first one, the thing laid down first.
    const Rect icons = PlaceOf(kWindow, u"listview_senditem");
    ClickAt({ icons.left + 20, icons.top + 20 }); // the helmet
    co_await Wait(300);
    SavePicture("barter-chosen");
    ClickControl(kWindow, u"button_deleteitem");
    // Helmet and potions made two rows, so one row left means that the helmet is back.
    co_await Until(
        "that he has taken it back", [] { return CountOffered() == 1; }, 5'000);
    co_await Wait(1'500);
    SavePicture("barter-back");
    ClickControl(kWindow, u"button_agree");
    co_await Until(
        "the exchange", [] { return !IsOpen(kWindow); }, 5'000);
    co_await Wait(500);
    SavePicture("barter-done");
    Expect(CountThings(kHelmet) == 1, "he has kept his helmet");
    // With 12 potions and 3 loaves before, 7 potions and 8 loaves must be there now.
    Expect(CountThings(kPotion) == potions - 5 && CountThings(kBread) == loaves + 5, "five potions for five loaves");
    CompareBags("after the barter");

    co_await BeginTrade();
    co_await Offer(kHelmet);
    co_await LayDown();
    // The second trade ends without button_agree: the window is closed while the helmet lies
    // there, and the helmet must still be in the bag.
    CloseWindow(kWindow);
    co_await Until(
        "that he has gone", [] { return !IsOpen(kWindow); }, 5'000);
    SavePicture("barter-called-off");
    Expect(CountThings(kHelmet) == 1, "nothing has changed hands");
    CompareBags("after he has gone");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
