// Has his bow mended by another player, who knows the craft, and mends something himself.
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Wishes.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/item/CFSkillMasterRepair.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltPItemInfo.h"

#include <algorithm>
#include <utility>

using namespace demo;

static constexpr WindowId kWindow = CFSkillMasterRepair::kId;
static constexpr int32_t kBow = 104, kGloves = 153, kSword = 102, kKit = 21564;

// Gives the durability of the first such thing behind the worn slots. A thing that is missing
// gives 0, the same as one that is worn out.
static int32_t DurabilityOf(int32_t unique)
{
    const cltPItemInfo& bag = *FindOwnPerson()->GetMaster().GetItemInfo();
    for (int32_t slot = cltPItemInfo::kWornSlots; slot < bag.GetCount(); slot++)
        if (bag.GetRecord(slot)->unique == unique)
            return bag.GetRecord(slot)->durability;
    return 0;
}

static Script MeetMaster()
{
    // The wish only starts the meeting; the window comes later, so the script waits for it to open
    // before it touches anything.
    AskServer([](GamePeer& player) { Grant(player, u"mend"); });
    co_await Until(
        "the master", [] { return IsOpen(kWindow); }, 5'000);
    co_await Wait(500);
}

static Script Offer(int32_t unique)
{
    co_await PickInBag(kWindow, unique);
    ClickControl(kWindow, u"button_additem");
    co_await Wait(600);
}

// So the master begins with it.
static void PutBowFirst(GamePeer& player)
{
    // A copy is changed and then handed over whole to SetBag. The bow must be in the bag, for the
    // place found is used at once.
    GamePeer::Bag bag = player.bag;
    std::swap(bag[kWornSlots], *std::ranges::find(bag, kBow, &cltItem::unique));
    SetBag(player, bag);
}

static Script BringThings()
{
    AskServer(PutBowFirst);
    // Both numbers are taken before the first meeting, so the meeting that is called off and the
    // repair are measured against the same start.
    const int32_t kits = CountThings(kKit);
    const int64_t money = FindOwnPerson()->GetMoney();
    co_await MeetMaster();
    SavePicture("master");
    co_await Offer(kSword);
    SavePicture("master-sword");
    // The sword is offered like any other thing, but the name of the thing to repair stays empty.
    Expect(TextOf(kWindow, u"statictext_repairitemname").empty(), "what is whole is not repaired");
    co_await Offer(kGloves);
    SavePicture("master-gloves");
    Expect(IsOffered(kWindow, u"button_agree"), "both places are filled");
    CloseWindow(kWindow); // he thinks better of it
    co_await Until(
        "the end", [] { return !IsOpen(kWindow); }, 5'000);
    SavePicture("master-called-off");
    // The gloves still have their 5 and no kit is missing, so closing the window costs nothing
    // even when both places were filled.
    Expect(DurabilityOf(kGloves) == 5 && CountThings(kKit) == kits, "nothing was done");

    co_await MeetMaster();
    Expect(TextOf(kWindow, u"statictext_repairitemname").empty(), "another master begins with empty places");
    // Nothing is picked by hand here. The bow was put at the front of the bag before, and the wait
    // below counts on its being chosen.
    ClickControl(kWindow, u"button_autoinput");
    co_await Wait(800);
    SavePicture("master-next");
    ClickControl(kWindow, u"button_agree");
    // The durability is the sign that the repair has arrived. Kits and money are compared only
    // after it, and after a short pause.
    co_await Until(
        "the bow as good as new", [] { return DurabilityOf(kBow) == 100; }, 5'000);
    co_await Wait(300);
    SavePicture("master-done");
    // With 20 kits at the start, 13 must be left.
    Expect(CountThings(kKit) == kits - 7, "it takes seven kits");
    Expect(FindOwnPerson()->GetMoney() == money - 264, "the master is paid");
    Expect(!IsOpen(kWindow), "they part");
    CompareBags("after the repair");
}

static Script BeMaster()
{
    // Read before the customer is asked for, so that the pay cannot slip into the starting sum.
    const int64_t money = FindOwnPerson()->GetMoney();
    AskServer([](GamePeer& player) { Grant(player, u"craftsman"); });
    co_await Until(
        "the customer", [] { return IsOpen(kWindow); }, 5'000);
    co_await Wait(800);
    SavePicture("master-himself");
    // An open window is not enough: the click has to wait until the button is offered.
    co_await Until(
        "that he may agree", [] { return IsOffered(kWindow, u"button_agree"); }, 5'000);
    ClickControl(kWindow, u"button_agree");
    // Any gain ends the wait; the sum itself is not compared.
    co_await Until(
        "his pay", [=] { return FindOwnPerson()->GetMoney() > money; }, 5'000);
    co_await Wait(300);
    SavePicture("master-paid");
    Expect(!IsOpen(kWindow), "they part");
}

SCRIPT(skill_master)
{
    co_await GoToVillage();
    co_await Wait(1500);
    co_await BringThings();
    // Both parts use the same window. The first ends with it closed, otherwise the wait for the
    // customer would be over at once.
    co_await BeMaster();
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
