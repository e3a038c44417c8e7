// Buys amber at the trading post and sells it again, and gives iron ore for a potion.
#include "core/WindowIds.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/TradeGoods.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"

using namespace demo;

// Visits two buildings of the village from its panel: one sells amber for gold, the other swaps
// iron ore for potions. Both visits have the same frame: GoInto clicks the panel's button and
// waits for the building's window, and Leave closes that window again. The panel must therefore be
// open before the first visit, which the script sees to. Things are counted before and after, and
// the bags are compared once both trades are done.
static constexpr WindowId kPanel = kVillageStrInfoWindow, kTrading = kTradingPosBasetWindow,
                          kBarter = kBaterPostBasetWindow;

static Script GoInto(const char16_t* button, WindowId building)
{
    ClickControl(kPanel, button);
    co_await Until(
        "the building", [=] { return IsOpen(building); }, 5'000);
    co_await Wait(1500);
}

static Script Leave(WindowId building)
{
    // The way out is clicked by place, 13 pixels inside the top right corner: a window with its
    // right edge at 600 and its top at 100 is clicked at 587, 113.
    const Rect place = PlaceOf(building);
    ClickAt({ place.right - 13, place.top + 13 });
    co_await Until(
        "the way out", [=] { return !IsOpen(building); }, 5'000);
}

static Script BuyAmber()
{
    constexpr int32_t amber = kTradeGoods[0].unique;
    const int64_t money = FindOwnPerson()->GetMoney();
    co_await GoInto(u"button_str7", kTrading);
    SavePicture("posts-trading");
    const Rect goods = PlaceOf(kTrading, u"listview_tradeinven");
    ClickAt({ goods.left + 20, goods.top + 20 });
    co_await Wait(500);
    SavePicture("posts-trading-chosen");
    ClickControl(kTrading, u"button_buystruct");
    // Exactly one, with no count taken before: he must come here without any amber.
    co_await Until(
        "the amber", [=] { return CountThings(amber) == 1; }, 5'000);
    co_await Wait(300); // money is told after things
    // An exact price: 1000 gold before must be 925 now. A price that had moved would fail here.
    Expect(FindOwnPerson()->GetMoney() == money - 75, "amber costs 75 gold while there is plenty");
    co_await Wait(500);
    SavePicture("posts-trading-bought");
    co_await Leave(kTrading);
}

static Script MakeBarter()
{
    constexpr int32_t ore = 301, potion = 201;
    // Both counts are taken before the barter, as the waits below look for differences.
    const int32_t had = CountThings(potion), hadOre = CountThings(ore);
    co_await GoInto(u"button_str8", kBarter);
    ClickControl(kBarter, u"imeedit_search");
    Type("Red potion");
    ClickControl(kBarter, u"button_search");
    co_await Wait(300);
    // Entry 0 is the first in the list, so the search has to come before it to put the potion
    // there.
    co_await Choose(kBarter, u"combobox_item", 0);
    SavePicture("posts-barter");
    co_await PickInBag(kBarter, ore);
    ClickControl(kBarter, u"editbox_sellitemcount");
    // The 1 and the typed 0 make 10, the number of pieces that must be missing from the bag at the
    // end.
    Type("0"); // behind the one that stands there
    co_await Wait(300);
    SavePicture("posts-barter-offered");
    ClickControl(kBarter, u"button_enabletradeitem");
    co_await Wait(600);
    SavePicture("posts-barter-taken");
    CloseWindow(kBaterPostChildWindow); // on a wide screen it lies over its button
    co_await Wait(300);
    ClickControl(kBarter, u"button_acceptbatter");
    // Three potions for ten pieces of ore: from 2 potions and 25 pieces he must come to 5 and 15.
    co_await Until(
        "the potion", [=] { return CountThings(potion) == had + 3; }, 5'000);
    co_await Until(
        "ten pieces of ore less", [=] { return CountThings(ore) == hadOre - 10; }, 2'000); // told after the potion
    co_await Wait(500);
    SavePicture("posts-barter-done");
    co_await Leave(kBarter);
}

SCRIPT(posts)
{
    co_await GoToVillage();
    co_await Wait(1500);
    // The panel may be open already, and then the button is left alone; the wait below holds for
    // both cases.
    if (!IsOpen(kPanel))
        ClickControl(CFShortCutMenuDlg::kId, u"button_village");
    co_await Until(
        "the village's panel", [] { return IsOpen(kPanel); }, 5'000);
    co_await Wait(800);
    co_await BuyAmber();
    co_await MakeBarter();
    CompareBags("after the trades");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
