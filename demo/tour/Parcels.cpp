// Takes what waits for a newcomer in the item mall.
#include "core/WindowIds.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/trade/CFItemMallReceiveItemDlg.h"

using namespace demo;

SCRIPT(parcels)
{
    // Static, so that the lambda below can use it without capturing it.
    static constexpr WindowId window = CFItemMallReceiveItemDlg::kId;
    constexpr int32_t potion = 202;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await OpenByMenu(u"button_itemmall", u"Received things");
    co_await Until(
        "the parcels", [] { return IsOpen(window); }, 5'000);
    co_await Wait(800);
    SavePicture("parcels");
    const Rect list = PlaceOf(window, u"listview_buyitem");
    // A little inside the list's upper left corner, to hit its first entry; the button below needs
    // one chosen.
    ClickAt({ list.left + 20, list.top + 20 });
    co_await Wait(300);
    SavePicture("parcels-chosen");
    // Counted before the parcel is taken, so it doesn't matter how many he has: with 5 of them, 15
    // are awaited.
    const int32_t had = CountThings(potion);
    ClickControl(window, u"button_moveitem");
    co_await Agree("parcels-question");
    co_await Until(
        "the potions", [=] { return CountThings(potion) == had + 10; }, 5'000);
    co_await Wait(500);
    SavePicture("parcels-taken");
    // Only after the potions have come, as before that the client may still lag behind the server.
    CompareBags("after the parcel");

    // The second half begins from the same menu, but with its other entry.
    static constexpr WindowId coupon = kEventCouponWindow;
    co_await OpenByMenu(u"button_itemmall", u"Coupons");
    co_await Until(
        "the coupon", [] { return IsOpen(coupon); }, 5'000);
    ClickControl(coupon, u"imeedit_inputcouponnum");
    Type("ASHGROVE");
    co_await Wait(300);
    SavePicture("parcels-coupon");
    ClickControl(coupon, u"button_accept");
    co_await Wait(1'000);
    SavePicture("parcels-bread");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
