// Visits the fair: the collection, the sale, the timetable and the task of all.
#include "demo/world/Fair.h"

#include "demo/server/Bag.h"
#include "demo/server/Cues.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/event/CFCardGachaDlg.h"
#include "dialogs/event/CFCardGachaMsgBoxDlg.h"
#include "dialogs/event/CFDonationEventBaseDlg.h"
#include "dialogs/event/CFEventNoticeDlg.h"
#include "dialogs/event/CFGMEventKillCountDlg.h"
#include "dialogs/event/CFGMEventRankInfoDlg.h"
#include "dialogs/event/CFGMEventRewardBoardDlg.h"
#include "dialogs/event/CFPackageCashPackDlg.h"
#include "dialogs/event/CFPointRewardDlg.h"
#include "dialogs/event/CFSellExpBaseDlg.h"
#include "dialogs/event/CFServerMissionDlg.h"
#include "dialogs/event/CFSlotMachineDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "ui/CDUIListBox.h"

using namespace demo;

// Needs the hero in the world, as the person is not tested for null.
static int64_t Money() { return FindOwnPerson()->GetMoney(); }

static Script Look(WindowId window, const char* picture)
{
    co_await Until(
        "the window", [=] { return IsOpen(window); }, 5'000);
    // An open window may not be filled yet; the pause gives its contents time to come before the
    // picture.
    co_await Wait(1200);
    SavePicture(picture);
}

static Script Donate()
{
    static constexpr WindowId alms = CFDonationEventBaseDlg::kId, items = CFDonationEventChipInDlg::kId;
    constexpr int32_t bread = 221;
    co_await TalkTo(u"Brother Anselm", alms);
    co_await Look(alms, "fair-donation");
    // Both are taken before the gift, so that the check below holds whatever the hero owns.
    const int64_t before = Money();
    const int32_t had = CountThings(bread);
    ClickControl(items, u"editbox_itemnum");
    // The field already holds a 1, so a typed 0 makes it 10.
    Type("0"); // ten
    co_await Wait(300);
    ClickControl(items, u"button_chipin");
    co_await Agree("fair-donation-question");
    // Money and bread are asked for together: with 5000 and 3 loaves before, it must be 4800 and
    // 13. A change of one without the other does not end the wait.
    co_await Until(
        "the bread", [=] { return CountThings(bread) == had + 10 && Money() == before - 200; }, 5'000);
    co_await Wait(1800);
    ClickControl(alms, u"button_tab_curstate");
    co_await Wait(2200); // its tabs rest a while
    SavePicture("fair-donors");
    CloseWindow(alms);
}

static Script OpenAChest()
{
    static constexpr WindowId board = CFPackageCashPackDlg::kId;
    co_await UseThing(kPrizeChest);
    co_await Until(
        "the chest's board", [] { return IsOpen(board); }, 5'000);
    // UseThing leaves the bag open, so it is put away before the board is used and photographed.
    CloseBag();
    co_await Wait(500);
    ClickControl(board, u"button_go");
    // The button has to go away first. It is still offered just after the click, so a wait for its
    // return alone would be over at once, before any prize.
    co_await Until(
        "the lights", [] { return !IsOffered(board, u"button_go"); }, 5'000);
    co_await Until(
        "the prize", [] { return IsOffered(board, u"button_go"); }, 15'000);
    co_await Wait(500);
    SavePicture("chance-chest");
    CloseWindow(board);
}

static Script DrawCards()
{
    static constexpr WindowId cards = CFCardGachaDlg::kId, box = CFCardGachaMsgBoxDlg::kId;
    ClickControl(CFShortCutMenuDlg::kId, u"button_cardGacha");
    co_await Look(cards, "chance-cards");
    ClickControl(cards, u"imagestatic_Card3");
    co_await Until(
        "the cards' contents", [] { return IsOpen(box); }, 15'000);
    co_await Wait(500);
    SavePicture("chance-drawn");
    ClickControl(box, u"button_OK");
    // The cards are laid out anew after the message is closed; the check below needs the second
    // round to stand there.
    co_await Wait(2500);
    SavePicture("chance-second-round");
    Expect(!IsOffered(cards, u"imagestatic_Card6"), "the second round has one card less");
    CloseWindow(cards);
}

static Script PullTheHandle()
{
    static constexpr WindowId machine = CFSlotMachineDlg::kId;
    co_await TalkTo(u"Lucky Lukas", machine);
    co_await Wait(800);
    SavePicture("chance-machine");
    ClickControl(machine, u"button_start");
    co_await Until(
        "the turning reel", [] { return IsOffered(machine, u"button_stop"); }, 5'000);
    co_await Wait(1500);
    SavePicture("chance-turning");
    ClickControl(machine, u"button_stop");
    // Counts on the nine coins that the chance script gives: the game takes the hero from nine to
    // six. With another number at the start this wait would run out.
    co_await Until(
        "the prize", [] { return CountThings(kFairCoin) == 6; }, 5'000);
    // The start button returns when the reels have come to rest, which is later than the change in
    // the bag.
    co_await Until(
        "the machine's rest", [] { return IsOffered(machine, u"button_start"); }, 20'000);
    SavePicture("chance-won");
    CloseWindow(machine);
}

static Script SpendPoints()
{
    static constexpr WindowId shop = CFPointRewardDlg::kId;
    constexpr int32_t potion = 201;
    co_await TalkTo(u"Old Quentin", shop);
    co_await Wait(2500);
    ClickControl(shop, u"button_Battle");
    // Without this pause the wait below could be met by the old list, and the click would choose
    // one of its things.
    co_await Wait(1500); // the guild's list still stands there
    co_await Until(
        "what points buy", [] { return IsOffered(shop, u"imagestatic_selectback1"); }, 5'000);
    ClickControl(shop, u"imagestatic_selectback1");
    co_await Wait(600);
    SavePicture("hunt-points");
    // Counted before the exchange, as the hero may have potions already: the one purchase adds
    // three.
    const int32_t had = CountThings(potion);
    ClickControl(shop, u"button_change");
    co_await Agree();
    co_await Until(
        "the potions", [=] { return CountThings(potion) == had + 3; }, 5'000);
    CloseWindow(shop);
}

SCRIPT(hunt)
{
    static constexpr WindowId counter = CFGMEventKillCountDlg::kId, ranks = CFGMEventRankInfoDlg::kId,
                              board = CFGMEventRewardBoardDlg::kId;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await SpendPoints();
    for (int32_t victory = 0; victory < 2; victory++)
        AskServer(CallToHunt); // as if he had won a battle
    // The count opens after the first two calls. The ranks are reached through the menu's button,
    // which belongs to a hunt that is on.
    co_await Until(
        "the hunt's count", [] { return IsOpen(counter); }, 5'000);
    ClickControl(CFShortCutLeftMenuDlg::kId, u"button_rideranevent");
    co_await Look(ranks, "hunt-ranks");
    ClickControl(ranks, u"button_ok");
    co_await Wait(4000); // until it is told no more that the hunt has begun
    // Two more calls complete the hunt, and the board of rewards opens without a click.
    for (int32_t victory = 0; victory < 2; victory++)
        AskServer(CallToHunt);
    co_await Look(board, "hunt-won");
    CompareBags("after the hunt");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}

SCRIPT(chance)
{
    co_await GoToVillage();
    co_await Wait(1500);
    AskServer(
        [](GamePeer& player)
        {
            // The things are put into a copy of the bag, which SetBag then gives to the player as
            // a whole.
            GamePeer::Bag bag = player.bag;
            PutInto(bag, MakeThing(kPrizeChest, 2));
            PutInto(bag, MakeThing(kCardTicket, 3));
            PutInto(bag, MakeThing(kFairCoin, 9));
            SetBag(player, bag);
        });
    // The bag comes as a whole, so the coins, put in last, stand for the chests and tickets too.
    co_await Until(
        "the things for the fair", [] { return CountThings(kFairCoin) == 9; }, 5'000);
    co_await OpenAChest();
    co_await DrawCards();
    // Comes after the other games, and needs the coins untouched by them.
    co_await PullTheHandle();
    CompareBags("after the games");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}

SCRIPT(fair)
{
    static constexpr WindowId menu = CFShortCutMenuDlg::kId, timetable = CFEventNoticeDlg::kId,
                              mission = CFServerMissionDlg::kId, sale = CFSellExpBaseDlg::kId;
    co_await GoToVillage();
    co_await Wait(1500);
    ClickControl(menu, u"button_eventnotice");
    co_await Look(timetable, "fair-timetable");
    // Closed before the next picture, which is to show the menu itself.
    CloseWindow(timetable);
    co_await Wait(300);
    SavePicture("fair-menu");
    ClickControl(menu, u"button_servermission");
    co_await Look(mission, "fair-mission");
    ClickControl(mission, u"button_itemget1");
    // The button is no longer offered once the gift is taken; the window is not closed before
    // that.
    co_await Until(
        "the gift", [] { return !IsOffered(mission, u"button_itemget1"); }, 5'000);
    CloseWindow(mission);
    // Donate closes its window at the end, so the way to the next person is free.
    co_await Donate();
    co_await TalkTo(u"Livia", sale);
    co_await Look(sale, "fair-sale");
    CloseWindow(sale);
    CompareBags("after the fair");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
