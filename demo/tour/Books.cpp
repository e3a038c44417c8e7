// Takes torn pages to the bookseller, ten for a book, and then the book itself.
#include "core/WindowIds.h"
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Wishes.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/SmithThings.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"

using namespace demo;

// Plays a customer at the bookseller's window: he gets money and pages, tries what must be
// refused, then makes two books and trades one of them in. The steps share one bag and one purse,
// so each count rests on the one before: 36 pages, then 16 and two books, then one book. Requests
// go out as clicks, and the bag shows the answer.
static constexpr WindowId kWindow = kItemExchangeBookWindow;

SCRIPT(books)
{
    co_await GoToVillage();
    co_await Wait(1500);
    co_await HaveMoney(2'500);
    AskServer([](GamePeer& player) { Grant(player, u"pages"); });
    // The wait is for exactly 36, so he must hold no other pages; the later counts start from this
    // number.
    co_await Until(
        "the pages", [] { return CountThings(kTornPages) == 36; }, 5'000);
    co_await TalkTo(u"Talvesse", kWindow);
    co_await Wait(700);
    SavePicture("books");
    constexpr int32_t bread = 221;
    co_await PickInBag(kWindow, bread);
    co_await Wait(500);
    SavePicture("books-bread");
    Expect(!IsOffered(kWindow, u"button_exchange"), "bread is no book");

    co_await PickInBag(kWindow, kTornPages);
    co_await Wait(500);
    SavePicture("books-pages");
    ClickControl(kWindow, u"editbox_exchangenum");
    PressBackspace();
    PressBackspace();
    Type("29"); // only whole tens
    co_await Wait(700);
    SavePicture("books-twenty");
    Expect(TextOf(kWindow, u"editbox_exchangenum") == u"20", "nine pages are no book");
    ClickControl(kWindow, u"button_exchange");
    co_await Agree("books-question");
    // A refusal changes nothing that could be waited for, so a fixed pause stands before the
    // count.
    co_await Wait(700);
    SavePicture("books-too-poor");
    Expect(CountThings(kTornPages) == 36, "it costs more than he has");

    co_await HaveMoney(25'000);
    // Nothing is typed again: the 20 must still stand in the box, and at ten pages each it makes
    // the two books awaited below.
    ClickControl(kWindow, u"button_exchange");
    co_await Agree();
    co_await Until(
        "two books", [] { return CountThings(kCraftsmansBook) == 2; }, 5'000);
    co_await Wait(500);
    SavePicture("books-exchanged");
    Expect(CountThings(kTornPages) == 16, "they are made of twenty pages");
    CompareBags("after the first books");

    co_await PickInBag(kWindow, kCraftsmansBook);
    co_await Wait(500);
    ClickControl(kWindow, u"button_exchange");
    co_await Agree("books-one");
    // Only the books are counted, from two to one; what came for the other is not named here.
    co_await Until(
        "that it is gone", [] { return CountThings(kCraftsmansBook) == 1; }, 5'000);
    co_await Wait(500);
    SavePicture("books-surprise");
    CompareBags("after the surprise");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
