// Makes his things better in every way that there is: with special stones, with another one like it, at the polishing
// machine, and a mount with oats.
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
#include "demo/world/Wardrobe.h"
#include "dialogs/item/CFEnchantDlg.h"
#include "dialogs/item/CFEquipBoxStrengthenDlg.h"
#include "dialogs/item/CFKZStoneRepairAndCombineDlg.h"
#include "dialogs/item/CFRideStrengthenDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltPItemInfo.h"

#include <algorithm>

using namespace demo;

static constexpr int32_t kSword = 102, kSpear = 103;
static constexpr WindowId kBag = CFSolInvenAllDlg::kId, kSpecial = kSpecialStrengthenWindow,
                          kEnchanting = CFEnchantDlg::kId, kMachine = CFEquipBoxStrengthenDlg::kId,
                          kStable = CFRideStrengthenDlg::kId;

// The best one of its kind that he carries; 0: none.
static int32_t GradeOf(int32_t unique)
{
    int32_t best = 0;
    const cltPItemInfo& bag = *FindOwnPerson()->GetMaster().GetItemInfo();
    // Begins behind the worn slots, so what he wears does not count. Of two spears with grades 0
    // and 2 the answer is 2.
    for (int32_t slot = cltPItemInfo::kWornSlots; slot < bag.GetCount(); slot++)
        if (bag.GetRecord(slot)->unique == unique)
            best = std::max<int32_t>(best, bag.GetRecord(slot)->grade);
    return best;
}

// Out of the window's page of the bag, into one of its places.
static Script Lay(WindowId window, int32_t unique, const char16_t* place)
{
    co_await PickInBag(window, unique);
    ClickControl(window, place);
    co_await Wait(700);
}

// Waits for the button, presses it and waits for exactly this grade. The grade must lie above the
// present best, or the last wait ends before the work has. A failure changes no grade, so it
// cannot be awaited here.
static Script Work(WindowId window, const char16_t* button, int32_t unique, int32_t grade)
{
    co_await Until(
        "that the work can begin", [=] { return IsOffered(window, button); }, 5'000);
    ClickControl(window, button);
    co_await Wait(500);
    co_await Until(
        "the end of the work", [=] { return GradeOf(unique) == grade; }, 5'000);
    co_await Wait(500);
}

// The usual way fails each third time, the safe one never.
static Script UseSpecialStones()
{
    // Read once at the start; the later steps count from it as 1, 2 and 3 more.
    const int32_t grade = GradeOf(kSword);
    co_await UseThing(kMagicStone);
    SavePicture("strengthen-menu");
    co_await ChooseInMenu(kBag, u"Special strengthening");
    CloseBag();
    co_await Until(
        "the window", [] { return IsOpen(kSpecial); }, 5'000);
    co_await Wait(500);
    co_await Lay(kSpecial, kSword, u"listview_target");
    SavePicture("strengthen-special");
    co_await Work(kSpecial, u"button_start", kSword, grade + 1);
    // The place is empty again after each work, so the sword is laid down anew.
    co_await Lay(kSpecial, kSword, u"listview_target");
    co_await Work(kSpecial, u"button_start", kSword, grade + 2);

    // A failure leaves the grade as it is, so the loss of bright stones is the sign that the third
    // try has ended.
    const int32_t stones = CountThings(kBrightStone);
    co_await Lay(kSpecial, kSword, u"listview_target");
    ClickControl(kSpecial, u"button_start");
    co_await Until(
        "that the stones are gone", [=] { return CountThings(kBrightStone) < stones; }, 5'000);
    co_await Wait(300);
    SavePicture("strengthen-special-failed");
    Expect(GradeOf(kSword) == grade + 2, "the third time fails");

    // The sword is laid down before the way is changed, so that there is something to be cleared.
    // If it stayed in place, the button would still be offered.
    co_await Lay(kSpecial, kSword, u"listview_target");
    ClickControl(kSpecial, u"button_Safe"); // with something in its place
    co_await Wait(500);
    Expect(!IsOffered(kSpecial, u"button_start"), "another way begins with empty places");
    co_await Lay(kSpecial, kSword, u"listview_target");
    SavePicture("strengthen-safe");
    // The failed try added nothing, so this success makes the third grade, not the fourth.
    co_await Work(kSpecial, u"button_start", kSword, grade + 3);
    CompareBags("after the special stones");
    CloseWindow(kSpecial);
    co_await Wait(500);
}

static Script Enchant()
{
    const int32_t grade = GradeOf(kSpear), spears = CountThings(kSpear);
    co_await OpenByMenu(u"button_charinfo", u"Enchant");
    co_await Until(
        "the window", [] { return IsOpen(kEnchanting); }, 5'000);
    // The sword goes first because a single thing cannot be enchanted: the button must stay closed
    // until the spear, of which he has more, takes its place.
    co_await Lay(kEnchanting, kSword, u"listview_target"); // he has only one
    SavePicture("enchant-only-one");
    Expect(!IsOffered(kEnchanting, u"button_run"), "it takes two");
    co_await Lay(kEnchanting, kSpear, u"listview_target");
    SavePicture("enchant-ready");
    co_await Work(kEnchanting, u"button_run", kSpear, grade + 1);
    SavePicture("enchant-done");
    // One spear gets better and one is spent. With two at the start, one is left.
    Expect(CountThings(kSpear) == spears - 1, "the other one is used up");
    CompareBags("after the enchantment");
    CloseWindow(kEnchanting);
    co_await Wait(500);
}

static Script LetPolish()
{
    // Read again, since the enchantment has raised the spear in the meantime.
    const int32_t grade = GradeOf(kSpear);
    co_await TalkTo(u"Ticker", kMachine);
    co_await Wait(800);
    SavePicture("polish");
    co_await Lay(kMachine, kSpear, u"listview_targetitem");
    SavePicture("polish-ready");
    co_await Work(kMachine, u"button_start", kSpear, grade + 1);
    SavePicture("polish-done");
    // Brings back the thing worked on last, so it need not be picked in the bag a second time.
    ClickControl(kMachine, u"button_auto"); // the same thing again
    co_await Work(kMachine, u"button_start", kSpear, grade + 2);
    ClickControl(kMachine, u"button_auto");
    co_await Until(
        "the spear once more", [] { return IsOffered(kMachine, u"button_start"); }, 5'000);
    // Static, so that both lambdas without captures can reach it: the first keeps the whole bag in
    // it, the second puts it back.
    static GamePeer::Bag bag;
    // The polish is taken on the server's side only. The client still believes it is there and
    // offers the button, so the refusal has to come from the server.
    AskServer(
        [](GamePeer& player)
        {
            bag = player.bag;
            TakeOut(player.bag, kPolish, 100); // and does not tell
        });
    ClickControl(kMachine, u"button_start");
    // A refusal changes nothing that could be awaited, so a fixed time passes before grade and
    // text are looked at.
    co_await Wait(9'000);
    SavePicture("polish-refused");
    Expect(GradeOf(kSpear) == grade + 2, "without polish nothing gets better");
    Expect(TextOf(kMachine, u"statictext_itemtext").starts_with(u"Lay down"), "the machine does not work for ever");
    // Puts the server's bag back as it was, again without telling, so both sides agree once more.
    AskServer([](GamePeer& player) { player.bag = bag; });
    PressEscape();
    co_await Wait(1'000);
}

// From the wolf's own menu; then once more with another window open before it.
static Script TrainMount()
{
    const int32_t grade = GradeOf(kWolfMount);
    const int64_t money = FindOwnPerson()->GetMoney();
    co_await OpenBag();
    // With the control key down, using the wolf brings up its menu. The key is let go right after,
    // so that it does not change the clicks that follow.
    HoldControlKey(true);
    co_await UseThing(kWolfMount);
    HoldControlKey(false);
    SavePicture("mount-menu");
    co_await ChooseInMenu(kBag, u"Train");
    CloseBag();
    co_await Until(
        "the window", [] { return IsOpen(kStable); }, 5'000);
    co_await Wait(500);
    SavePicture("mount-ready");
    // Nothing is laid down by hand: the wolf chosen in the menu is already in its place.
    co_await Work(kStable, u"button_start", kWolfMount, grade + 1);
    SavePicture("mount-done");
    Expect(FindOwnPerson()->GetMoney() < money, "it costs gold");
    CompareBags("after the training");

    // Comes after the check of the price, which his being left with 5 coins would fulfil by
    // itself.
    co_await HaveMoney(5); // his last coins
    co_await Until(
        "the wolf in its place again", [] { return IsOffered(kStable, u"button_start"); }, 5'000);
    ClickControl(kStable, u"button_start");
    // No change is expected, so there is only a time to wait for; then the grade must still be one
    // above the start.
    co_await Wait(2'000);
    SavePicture("mount-no-money");
    Expect(GradeOf(kWolfMount) == grade + 1, "who has no gold trains no wolf");
    CloseWindow(kStable);
}

// Only whole tens become stones.
static Script CombinePieces()
{
    static constexpr WindowId window = CFKZStoneRepairAndCombineDlg::kId;
    const int32_t stones = CountThings(kMagicStone), pieces = CountThings(kStonePiece);
    co_await UseThing(kStonePiece);
    SavePicture("combine-menu");
    co_await ChooseInMenu(kBag, u"Put together");
    co_await Until(
        "the window", [] { return IsOpen(window); }, 5'000);
    // Of 23 pieces only 20 can be used. The first click on the button sets the number right and
    // leaves the window open, the second one does the work.
    Type("23");
    co_await Wait(400);
    SavePicture("combine");
    ClickControl(window, u"button_ok");
    co_await Wait(600);
    SavePicture("combine-refused");
    Expect(TextOf(window, u"imeedit_actionitemnum") == u"20", "what is left over stays in the bag");
    ClickControl(window, u"button_ok");
    // Ten pieces make a stone: 20 give two, and the other 3 are not touched.
    co_await Until(
        "two stones", [=] { return CountThings(kMagicStone) == stones + 2; }, 5'000);
    Expect(CountThings(kStonePiece) == pieces - 20, "they are made of twenty pieces");
    CompareBags("after the pieces");
    CloseBag();
    co_await Wait(500);
}

SCRIPT(strengthening)
{
    co_await GoToVillage();
    co_await Wait(1500);
    AskServer([](GamePeer& player) { Grant(player, u"stones"); });
    // The 25 oats are taken as the sign that the whole gift has arrived.
    co_await Until(
        "the stones", [] { return CountThings(kOats) == 25; }, 5'000);
    co_await CombinePieces();
    co_await UseSpecialStones();
    co_await Enchant();
    co_await LetPolish();
    // Training comes last, because it leaves him with almost no money.
    co_await TrainMount();
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
