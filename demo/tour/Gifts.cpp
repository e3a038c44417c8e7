// Gets the gifts of those who stay or come back, takes the challenge of three draws, and lets a sure hand and a drawing
// needle work on his things.
#include "core/WindowIds.h"
#include "demo/server/Bag.h"
#include "demo/server/Cues.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/Fair.h"
#include "dialogs/event/CFEventAlarmCongratulationDlg.h"
#include "dialogs/event/CFEventAlarmDlg.h"
#include "dialogs/event/CFEverdayGiveResultDlg.h"
#include "dialogs/event/CFGachaChallenge.h"
#include "dialogs/event/CFItemEventStrengthenDlg.h"
#include "dialogs/event/CFReturnUserSelectDlg.h"
#include "dialogs/event/CFSocketExtractDlg.h"
#include "dialogs/event/CFTimeGiftListDlg.h"
#include "dialogs/trade/CFItemMallReceiveItemDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/PlayTimeEventManager.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameMsg.h"

using namespace demo;

// Plays a player who collects gifts and uses up special things, by clicking the client's windows
// while the loopback server is told what to hand out. The gifts script fills his bag first,
// because the challenge, the sure hand and the needle each use up or change a thing from it. Then
// the steps run one after another, and each closes its windows before the next begins. Most of
// them note a count or a grade before they act and wait for the exact difference afterwards. At
// the end the bags of both sides are compared and the server's faults are counted.
static constexpr int32_t kBread = 221;

// Waits up to five seconds for the window, then another 900 ms so that it can settle before the
// picture is taken. The window stays open, and the caller has to close it.
static Script Look(WindowId window, const char* picture)
{
    co_await Until(
        "the window", [=] { return IsOpen(window); }, 5'000);
    co_await Wait(900);
    SavePicture(picture);
}

// Reads the master's own slot straight from the client's records. The pointer is followed at once,
// so the slot has to be one that has a record.
static const cltItem& ThingAt(int32_t slot) { return *FindOwnPerson()->GetMaster().GetItemInfo()->GetRecord(slot); }

static Script Stay()
{
    static constexpr WindowId strip = CFEventAlarmDlg::kId, reward = CFEventAlarmCongratulationDlg::kId;
    // With 117 of 120 seconds already counted, about three are left, well within the ten seconds
    // that the wait for the gift allows.
    AskServer([](GamePeer& player) { CountStay(player, 117); }); // of the two minutes
    co_await Look(strip, "gifts-stay");
    const Rect place = PlaceOf(strip);
    // Looks at the client's own countdown. The strip is clicked only once this has run out, as the
    // click is meant to fetch the gift.
    co_await Until(
        "the gift", [] { return pclClient->GetPlayTimeEvents().GetEvent(0).seconds == 0; }, 10'000);
    co_await Wait(1'000);
    SavePicture("gifts-stayed");
    // Taken before the gift is fetched, since only the difference counts: with 2 loaves before,
    // the wait at the end is for 7.
    const int32_t had = CountThings(kBread);
    // The strip is hit at a fixed distance from its corner. If it stands at 300, 50, the click
    // goes to 400, 63.
    ClickAt({ place.left + 100, place.top + 13 });
    co_await Look(reward, "gifts-earned");
    ClickControl(reward, u"button_ok");
    co_await Until(
        "the bread", [=] { return CountThings(kBread) == had + 5; }, 5'000);
}

// Three presents in a row, each begun by the server. Each window is closed before the next message
// goes out, so that the pictures show one present at a time.
static Script GetPresents()
{
    AskServer(GiveAtTheHour);
    co_await Look(CFTimeGiftListDlg::kId, "gifts-hour");
    CloseWindow(CFTimeGiftListDlg::kId);
    AskServer(BringBread);
    co_await Look(CFEverdayGiveResultDlg::kId, "gifts-bread");
    ClickControl(CFEverdayGiveResultDlg::kId, u"button_close");
    static constexpr WindowId birthday = kBirthDayConfirmWindow;
    // The bare message is enough to bring up the birthday window; nothing is accepted in it, it is
    // only shown and closed.
    AskServer([](GamePeer& player) { player.Send(GAMEMSG_RESPONSE_BIRTHDAYCONFIRM); });
    co_await Look(birthday, "gifts-birthday");
    CloseWindow(birthday);
}

// Who has come back is asked for which hero he takes a parcel.
static Script TakeAParcel()
{
    // These are static so that the lambdas below can name them without capturing anything.
    static constexpr WindowId parcels = CFItemMallReceiveItemDlg::kId, question = CFReturnUserSelectDlg::kId;
    constexpr int32_t potion = 202;
    // Has to reach the client before the parcel is moved, since this status is what brings up the
    // question about the hero.
    AskServer([](GamePeer& player) { player.Send(GAMEMSG_RESPONSE_RETURNUSERSTATUS, int32_t(1)); });
    co_await OpenByMenu(u"button_itemmall", u"Received things");
    co_await Until(
        "the parcels", [] { return IsOpen(parcels); }, 5'000);
    co_await Wait(500);
    const Rect list = PlaceOf(parcels, u"listview_buyitem");
    // Chooses the topmost parcel by a click just inside the list's upper left corner; the button
    // below moves what is chosen.
    ClickAt({ list.left + 20, list.top + 20 });
    co_await Wait(300);
    const int32_t had = CountThings(potion);
    ClickControl(parcels, u"button_moveitem");
    co_await Look(question, "gifts-returned");
    ClickControl(question, u"button_ok");
    co_await Until(
        "the potions", [=] { return CountThings(potion) == had + 10; }, 5'000);
    CloseWindow(parcels);
}

// Plays one voucher to its end: three draws, the choice of a prize, and the way out. After each
// draw the label with the number left is awaited, so that no click is made ahead of the answer.
static Script TakeTheChallenge()
{
    static constexpr WindowId challenge = CFGachaChallenge::kId;
    const int32_t had = CountThings(kChallengeVoucher);
    co_await UseThing(kChallengeVoucher);
    co_await Until(
        "the challenge", [] { return IsOpen(challenge); }, 5'000);
    CloseBag();
    co_await Wait(500);
    SavePicture("gifts-challenge");
    // The texts are what the label shows after each draw, so the list sets both the number of
    // draws and what to wait for.
    for (const char16_t* const left : { u"Draws left: 2", u"Draws left: 1", u"Draws left: 0" })
    {
        ClickControl(challenge, u"button_ItemGet");
        // The question comes only with the first draw. Comparing with a string_view compares the
        // letters and not the two addresses.
        if (left == std::u16string_view(u"Draws left: 2"))
            co_await Agree("gifts-challenge-question");
        co_await Until(
            "the draw", [=] { return TextOf(challenge, u"colorstatic_backbar") == left; }, 5'000);
        // The label changes before the draw has been shown to its end, so the next click waits a
        // little longer.
        co_await Wait(3'500);
    }
    co_await Until(
        "the choice", [] { return IsOffered(challenge, u"button_Item1"); }, 5'000);
    SavePicture("gifts-challenge-won");
    ClickControl(challenge, u"button_Item1");
    co_await Until(
        "the end", [] { return IsOffered(challenge, u"button_exit"); }, 5'000);
    // The bag was given two vouchers, so one must be left: the first draw pays for all three.
    Expect(CountThings(kChallengeVoucher) == had - 1, "three draws take one voucher");
    ClickControl(challenge, u"button_exit");
}

// Lets the window choose the piece itself, then watches slot 15 of the hero, where his sword is
// expected. A grade of 4 before has to be exactly 5 afterwards.
static Script UseTheSureHand()
{
    static constexpr WindowId anvil = CFItemEventStrengthenDlg::kId;
    // A lambda and not a value, so that each look of the wait below reads the grade anew.
    const auto best = [] { return ThingAt(15).grade; };
    const uint8_t before = best();
    co_await UseThing(kSureHand);
    CloseBag();
    co_await Look(anvil, "gifts-anvil");
    ClickControl(anvil, u"button_autoinsert");
    co_await Wait(700);
    SavePicture("gifts-anvil-ready");
    ClickControl(anvil, u"button_start");
    co_await Until(
        "a better sword", [=] { return best() == before + 1; }, 5'000);
    CloseWindow(anvil);
}

// Carries a thing from one cell to another.
static Script Carry(WindowId window, const char16_t* from, const char16_t* to)
{
    // Two clicks instead of a drag: the first takes the thing up, the second puts it down. The
    // pause between them lets the client take note of the first.
    ClickControl(window, from);
    co_await Wait(300);
    ClickControl(window, to);
    co_await Wait(400);
}

static Script DrawOver()
{
    static constexpr WindowId seams = CFSocketExtractDlg::kId;
    co_await UseThing(kDrawingNeedle);
    CloseBag();
    co_await Look(seams, "gifts-needle");
    // The window shows the two dresses in the order of the bag. With the festival dress in cell 6
    // and the dancer's in cell 7, the festival dress is in the first list and goes to the source;
    // the other way round the lists are swapped.
    const bool isFirst = CellInBag(kFestivalDress) < CellInBag(kDancersDress);
    co_await Carry(seams, isFirst ? u"listview_solInven1" : u"listview_solInven2", u"listview_sourceitem");
    co_await Carry(seams, isFirst ? u"listview_solInven2" : u"listview_solInven1", u"listview_destitem");
    SavePicture("gifts-needle-ready");
    ClickControl(seams, u"button_start");
    co_await Agree("gifts-needle-question");
    co_await Wait(1'800);
    SavePicture("gifts-needle-done");
    CloseWindow(seams);
}

SCRIPT(gifts)
{
    co_await GoToVillage();
    co_await Wait(1500);
    AskServer(
        [](GamePeer& player)
        {
            // A copy is filled and then handed over whole by SetBag, so the client gets all the
            // things at once.
            GamePeer::Bag bag = player.bag;
            PutInto(bag, MakeThing(kChallengeVoucher, 2));
            PutInto(bag, MakeThing(kSureHand, 20));
            PutInto(bag, MakeThing(kDrawingNeedle, 20));
            // This dress gets a filled slot, so that the needle has something to draw over; the
            // dancer's dress stays plain to receive it.
            cltItem dress = MakeThing(kFestivalDress);
            dress.slotKind[0] = 1;
            dress.slotValue[0] = 9;
            dress.subValue = 3;
            PutInto(bag, dress);
            PutInto(bag, MakeThing(kDancersDress));
            SetBag(player, bag);
        });
    // All things come with the same bag, so seeing the twenty sure hands tells that the others are
    // there as well.
    co_await Until(
        "his things", [] { return CountThings(kSureHand) == 20; }, 5'000);
    co_await GetPresents();
    co_await TakeAParcel();
    co_await TakeTheChallenge();
    co_await UseTheSureHand();
    co_await DrawOver();
    co_await Stay();
    CompareBags("after all gifts");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
