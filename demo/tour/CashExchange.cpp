// Sells gold and ore for coins, collects them, buys a potion with them, and changes the rest.
#include "core/WindowIds.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/trade/CFCashExchangeDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "ui/CDUIListBox.h"

using namespace demo;

// Goes once around the coin market: an offer of gold is placed, a buyer is awaited, the proceeds
// are collected, and a potion is bought with coins. The coins shown in the window and the money of
// the person are the signs that a request has been answered. The sums are chained, 150 coins, then
// 168, then 164, so a step left out or moved breaks the waits that follow.
SCRIPT(exchange)
{
    static constexpr WindowId window = CFCashExchangeDlg::kId, mallMenu = kItemMallMenuWindow;
    constexpr int32_t potion = 202;
    // Reads the text on show, so the waits below compare what the player sees.
    const auto coins = [] { return TextOf(window, u"statictext_mycash"); };
    co_await GoToVillage();
    co_await Wait(1500);
    ClickControl(CFShortCutMenuDlg::kId, u"button_itemmall");
    co_await Until(
        "the mall's menu", [] { return IsOpen(mallMenu); }, 5'000);
    co_await Wait(300);
    SavePicture("exchange-menu");
    ClickControl(mallMenu, u"button_cashexchange");
    co_await Until(
        "the exchange", [=] { return IsOpen(window) && coins() == u"150"; }, 5'000);

    const int64_t money = FindOwnPerson()->GetMoney();
    ClickControl(window, u"editbox_gamegold");
    Type("500");
    ClickControl(window, u"editbox_cash");
    Type("20");
    co_await Wait(300);
    SavePicture("exchange-gold");
    ClickControl(window, u"button_sell");
    co_await Agree("exchange-question");
    // The 500 leave his purse when the offer is made, not when it is sold.
    co_await Until(
        "the offer", [=] { return FindOwnPerson()->GetMoney() == money - 500; }, 5'000);
    ClickControl(window, u"button_sellitem");
    co_await Wait(600);
    co_await PickInBag(window, 301);
    SavePicture("exchange-item");

    ClickControl(window, u"button_CashexchangeKZCOIN");
    co_await Wait(300);
    // The list is looked up once and the pointer kept through the waits, so the window must stay
    // open. A list that was not found never meets the condition.
    const auto* const sold = Find<CDUIListBox>(window, u"listbox_selllist");
    co_await Until(
        "a buyer", [=] { return sold && sold->GetCount() == 1; }, 60'000);
    const Rect list = PlaceOf(window, u"listbox_selllist");
    ClickAt({ list.left + 60, list.top + 10 });
    co_await Wait(300);
    SavePicture("exchange-sold");
    ClickControl(window, u"button_ok");
    // Of the 20 coins asked, 18 reach him, and 150 + 18 = 168.
    co_await Until(
        "the coins", [=] { return coins() == u"168"; }, 5'000); // less a tenth

    ClickControl(window, u"button_CashexchangeBuy");
    co_await Wait(600);
    SavePicture("exchange-market");
    ClickControl(window, u"editbox_serch");
    Type("Large red");
    ClickControl(window, u"button_serch");
    co_await Wait(300);
    co_await Choose(window, u"combobox_item", 0); // of what was found
    const auto* const offers = Find<CDUIListBox>(window, u"listbox_orderlist");
    co_await Until(
        "the offers", [=] { return offers && offers->GetCount() == 1; }, 5'000);
    const Rect orders = PlaceOf(window, u"listbox_orderlist");
    ClickAt({ orders.left + 60, orders.top + 10 });
    co_await Wait(400);
    SavePicture("exchange-potion");
    // Counted before the click, as he may own such potions already.
    const int32_t had = CountThings(potion);
    ClickControl(window, u"button_buy");
    // Both must be seen: one potion more, and 168 - 4 = 164 coins.
    co_await Until(
        "the potion", [=] { return CountThings(potion) == had + 1 && coins() == u"164"; }, 5'000);
    CompareBags("after the exchange");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
