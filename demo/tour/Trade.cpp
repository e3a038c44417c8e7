// Goes shopping: what is bought lies in the bag and is paid for, what is sold is gone.
#include "demo/server/Bag.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/trade/CFAuctionBidDlg.h"
#include "dialogs/trade/CFAuctionMainDlg.h"
#include "dialogs/trade/CFNPCSellDlg.h"
#include "dialogs/trade/CFTradeNpcSellDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"

using namespace demo;

// Plays three trades through the client's own windows: bread is bought, a sword sold, a lot bid
// for. Each helper opens a window by talking to somebody, clicks its controls and waits with Until
// for the bag or the purse to change. They run one after the other on the same character, so each
// notes his money afresh and judges only the difference. CompareBags follows each trade, and the
// server's faults are counted at the very end.
static constexpr WindowId kShop = CFNPCSellDlg::kId, kTrader = CFTradeNpcSellDlg::kId;

static Script BuyBread()
{
    constexpr int32_t bread = 221;
    const cltPersonInfoChild& person = *FindOwnPerson();
    co_await TalkTo(u"Greta", kShop);
    co_await Wait(800);
    SavePicture("merchant");
    // Noted before the purchase, since the check below is a difference: loaves and coins he has
    // already do no harm.
    const int32_t had = person.CountMasterItems(bread, 0);
    const int64_t money = person.GetMoney();
    ClickControl(kShop, u"imagestatic_iteminfo0");
    co_await Wait(200);
    ClickControl(kShop, u"editbox_buynum");
    // Backspace comes before the digit, so that the 3 is not put behind what the field holds; the
    // wait below accepts exactly three loaves.
    PressBackspace();
    Type("3");
    co_await Wait(300);
    SavePicture("merchant-chosen");
    ClickControl(kShop, u"button_buy");
    co_await Until(
        "the question", [] { return IsOpen(CFMsgBoxDlg::kId); }, 5'000);
    co_await Wait(300);
    SavePicture("merchant-question");
    ClickControl(CFMsgBoxDlg::kId, u"button_OK");
    // Both must hold at the same moment: with 2 loaves and 100 coins before, he must have 5 loaves
    // and 55 coins.
    co_await Until(
        "three loaves for 45 coins",
        [&] { return person.CountMasterItems(bread, 0) == had + 3 && person.GetMoney() == money - 45; }, 5'000);
    CompareBags("after buying");
    co_await Wait(2500);
    ClickControl(kShop, u"button_tap1");
    co_await Wait(1500);
    SavePicture("merchant-gear");
    ClickControl(kShop, u"button_nextpage");
    co_await Wait(1500);
    SavePicture("merchant-page2");
    PressEscape();
    co_await Wait(1000);
}

static Script SellSword()
{
    constexpr int32_t sword = 102;
    const cltPersonInfoChild& person = *FindOwnPerson();
    co_await TalkTo(u"Corvin", kTrader);
    co_await Wait(800);
    const Rect bag = PlaceOf(kTrader, u"statictext_inven");
    const int64_t money = person.GetMoney();
    // Picks by place, not by name: 30 pixels right and down from the bag's corner, so the sword
    // must lie in the slot under that point.
    ClickAt({ bag.left + 30, bag.top + 30 });
    co_await Wait(600);
    SavePicture("trader");
    ClickControl(kTrader, u"button_sell");
    co_await Until(
        "the question", [] { return IsOpen(CFMsgBoxDlg::kId); }, 5'000);
    co_await Wait(300);
    SavePicture("trader-question");
    ClickControl(CFMsgBoxDlg::kId, u"button_OK");
    co_await Until(
        "the coins", [&] { return person.GetMoney() == money + 10; }, 5'000);
    // This asks for none at all, not for one less, so he must not own a second sword.
    Expect(person.CountMasterItems(sword, 0) == 0, "what was sold is gone");
    CompareBags("after selling");
    co_await Wait(500);
    SavePicture("trader-done");
    PressEscape();
    co_await Wait(1000);
}

static Script BidAtAuction()
{
    static constexpr WindowId house = CFAuctionMainDlg::kId;
    constexpr int64_t plenty = 200'000;
    const cltPersonInfoChild& person = *FindOwnPerson();
    AskServer([](GamePeer& player) { ChangeMoney(player, plenty); });
    // At least, not exactly: he may have brought coins of his own.
    co_await Until(
        "money for the auction", [&] { return person.GetMoney() >= plenty; }, 5'000);
    co_await TalkTo(u"Madame Aurelie", house);
    co_await Wait(1'500);
    SavePicture("auction");
    const Rect place = PlaceOf(house);
    // Noted only after the grant has arrived; the test below for less money would otherwise start
    // from too small a sum.
    const int64_t money = person.GetMoney();
    // The offsets add up to 412 to the right and 158 down, so with the window at 100, 50 the click
    // lands at 512, 208.
    ClickAt({ place.left + 12 + 400, place.top + 54 + 30 + 50 + 24 }); // the second lot
    co_await Wait(300);
    ClickControl(house, u"button_action1");
    co_await Until(
        "the bid", [] { return IsOpen(CFAuctionBidDlg::kId); }, 5'000);
    co_await Wait(300);
    SavePicture("auction-bid");
    ClickControl(CFAuctionBidDlg::kId, u"button_bid");
    // Any drop in money will do here; the amount of the bid is not compared.
    co_await Until(
        "the price of the lot", [&] { return person.GetMoney() < money; }, 5'000);
    co_await Until(
        "the other pages", [] { return IsOffered(house, u"button_tenderlist"); }, 5'000);
    ClickControl(house, u"button_tenderlist");
    co_await Wait(1'500);
    SavePicture("auction-bids");
    CompareBags("at the auction");
    PressEscape();
    co_await Wait(1'000);
}

SCRIPT(merchant)
{
    co_await GoToVillage();
    co_await Wait(2000);
    co_await BuyBread();
    co_await SellSword();
    co_await BidAtAuction();
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
