// Spends the account's crystals in the item shop, and takes what was bought out of the mall.
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/trade/CFItemMallReceiveItemDlg.h"
#include "dialogs/trade/CFItemShopDlg.h"

using namespace demo;

SCRIPT(shop)
{
    static constexpr WindowId shop = CFItemShopDlg::kId;
    // Compares the label as the player reads it, so the waits below depend on its wording as well
    // as on the sum.
    const auto cash = [] { return TextOf(shop, u"statictext_mymoney"); };
    co_await GoToVillage();
    co_await Wait(1500);
    co_await OpenByMenu(u"button_itemmall", u"Item shop");
    co_await Until(
        "the crystals", [=] { return IsOpen(shop) && cash() == u"600 crystals"; }, 5'000);
    co_await Wait(4000);
    SavePicture("shop-front");

    ClickControl(shop, u"button_newitembuy1");
    co_await Until(
        "the order", [] { return IsOpen(kShopBuyDlg); }, 5'000);
    // Entries count from 0, so 4 is the fifth.
    co_await Choose(kShopBuyDlg, u"combobox_itemnum", 4); // five are too many
    co_await Wait(300);
    SavePicture("shop-too-much");
    ClickControl(kShopBuyDlg, u"button_buy");
    co_await Agree("shop-too-poor");
    // The refusal has to come before the last question, which the affordable order below does
    // reach.
    Expect(!IsOpen(kShopConfirmDlg), "nobody buys what he cannot pay");

    ClickControl(shop, u"button_newitembuy1");
    co_await Wait(500);
    ClickControl(kShopBuyDlg, u"button_buy");
    co_await Until(
        "the last question", [] { return IsOpen(kShopConfirmDlg); }, 5'000);
    co_await Wait(300);
    SavePicture("shop-question");
    ClickControl(kShopConfirmDlg, u"button_buy");
    // The order costs 600 - 420 = 180 crystals. The number of pieces is left as the window opens
    // with it.
    co_await Until(
        "the bill", [=] { return cash() == u"420 crystals"; }, 5'000);
    co_await Agree("shop-bought");

    ClickControl(shop, u"button_tab2");
    co_await Wait(800);
    SavePicture("shop-healing");
    // Type writes into the box that has the focus, so the search box is clicked first.
    ClickControl(shop, u"editbox_search");
    Type("box");
    ClickControl(shop, u"button_search");
    co_await Wait(800);
    SavePicture("shop-found");
    ClickControl(shop, u"imagestatic_itemimg1");
    co_await Until(
        "the explanation", [] { return IsOpen(kShopDetailDlg); }, 5'000);
    co_await Wait(300);
    SavePicture("shop-detail");
    ClickControl(kShopDetailDlg, u"button_present");
    co_await Wait(500);
    SavePicture("shop-present");
    CloseWindow(shop);
    // Only the shop is closed by hand; the window for presents has to go with it.
    co_await Until(
        "the way out", [] { return !IsOpen(shop) && !IsOpen(kShopPresentDlg); }, 5'000);

    static constexpr WindowId parcels = CFItemMallReceiveItemDlg::kId;
    constexpr int32_t sword = 102;
    // Taken before the parcel is moved, so that the last wait can ask for exactly one more.
    const int32_t had = CountThings(sword);
    co_await OpenByMenu(u"button_itemmall", u"Received things");
    co_await Until(
        "the parcels", [] { return IsOpen(parcels); }, 5'000);
    co_await Wait(500);
    const Rect list = PlaceOf(parcels, u"listview_buyitem");
    // Three steps of 46 pixels lead to the fourth parcel in the row: 20 + 138 = 158 from the left
    // edge.
    ClickAt({ list.left + 20 + 3 * 46, list.top + 20 });
    co_await Wait(300);
    ClickControl(parcels, u"button_moveitem");
    co_await Agree();
    co_await Until(
        "the sword", [=] { return CountThings(sword) == had + 1; }, 5'000);
    // Stands at the end, so that it covers the requests of the whole script.
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
