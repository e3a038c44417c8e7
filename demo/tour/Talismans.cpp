// Wears a talisman, takes it off, and makes a better one of two.
#include "demo/server/LoopbackServer.h"
#include "demo/server/Wishes.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/SmithThings.h"
#include "dialogs/item/FEnchantTalismanDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"

using namespace demo;

static constexpr WindowId kBag = CFSolInvenAllDlg::kId, kWindow = FEnchantTalismanDlg::kId;

// Looks through one row of the talisman slots. An entry below 0 is an empty slot; each other one
// adds 1.
static int32_t CountWorn()
{
    int32_t worn = 0;
    for (int32_t column = 0; column < cltSolTalismanSlots::kSlots; column++)
        worn += FindOwnPerson()->GetTalismans().GetEntry(kCharmRow, column) >= 0;
    return worn;
}

// Takes the thing up from the window's page of the bag, then clicks the place where it goes. The
// pause lets the window take it in before the next step.
static Script Lay(int32_t unique, const char16_t* place)
{
    co_await PickInBag(kWindow, unique);
    ClickControl(kWindow, place);
    co_await Wait(700);
}

SCRIPT(talismans)
{
    co_await GoToVillage();
    co_await Wait(1500);
    AskServer([](GamePeer& player) { Grant(player, u"charms"); });
    co_await Until(
        "the charms", [] { return CountThings(kFoxCharm) == 4; }, 5'000);
    // Using a charm puts it on, and using it once more takes it off, so the same call stands here
    // twice with opposite results to wait for.
    co_await UseThing(kFoxCharm);
    co_await Until(
        "that he wears one", [] { return CountWorn() == 1; }, 5'000);
    co_await Wait(500);
    SavePicture("charms-worn");
    co_await UseThing(kFoxCharm);
    // He must wear none before the work begins, since the counts below start from all four charms
    // in the bag.
    co_await Until(
        "that he wears none", [] { return CountWorn() == 0; }, 5'000);
    // With the control key held the same use opens the menu and does not put the charm on.
    HoldControlKey(true);
    co_await UseThing(kFoxCharm);
    HoldControlKey(false);
    SavePicture("charms-menu");
    co_await ChooseInMenu(kBag, u"Enchant");
    CloseBag();
    co_await Until(
        "the window", [] { return IsOpen(kWindow); }, 5'000);
    co_await Wait(500);
    co_await Lay(kFoxCharm, u"listview_target");
    SavePicture("charms-ready");
    ClickControl(kWindow, u"button_run");
    // A failure shows only in what it costs: one of the four charms is lost, and 3 remain.
    co_await Until(
        "that one is gone", [] { return CountThings(kFoxCharm) == 3; }, 5'000);
    co_await Wait(400);
    SavePicture("charms-failed");
    Expect(CountThings(kWolfCharm) == 0, "the first time fails");
    // The place has to be filled again after the first try, even though that one failed.
    co_await Lay(kFoxCharm, u"listview_target");
    ClickControl(kWindow, u"button_run");
    // The second try gives the wolf charm, of which there was none before, so a count of 1 can
    // only come from here.
    co_await Until(
        "the better one", [] { return CountThings(kWolfCharm) == 1; }, 5'000);
    co_await Wait(700);
    SavePicture("charms-better");
    // Two tries of three stones take six, the failed one included, so 14 are left of 20.
    Expect(CountThings(kCalmStone) == 14, "each time takes three stones");
    CompareBags("after the charms");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
