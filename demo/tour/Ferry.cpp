// Goes over the river to the wolves: a ferry carries the squad, a stone thrower breaks what bars the bank, and a hound
// comes along.
#include "demo/tour/Field.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "demo/world/Battlefield.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/battlefield/CFBattleFieldMainMapDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"

using namespace demo;

// Constant ids, so the captureless lambdas below can use them.
static constexpr WindowId kMenu = CFBattleFieldCommandMenuDlg::kId, kQuestion = CFMsgBoxDlg::kId;
static constexpr int32_t kEnemies = 1;

// Looks for one of the player's own living fighters of this kind. The walk does not stop at a
// match, so with two of a kind the later one is returned; null means that none is left. The cast
// relies on the client's manager holding cltBFCharClient objects.
static const cltBFCharClient* FindOwn(int32_t kind)
{
    const cltBFCharClient* found = nullptr;
    FieldFighters().ForEach(
        [&](const cltBFCharCommon& one)
        {
            if (one.IsOwn() && !one.IsDead() && one.GetKind() == kind)
                found = &static_cast<const cltBFCharClient&>(one);
        });
    return found;
}

static bool IsQuiet() { return !FieldFighters().IsTeamBusy(); }

// The pointer rests on the place before the click. The pause after it gives the order time to
// start: without it IsQuiet could still be true from before the click, and the script would go on
// too early.
static Script ClickOnGround(Point at, void (*click)(Point) = ClickAt)
{
    Expect(!IsCovered(at), "the place can be clicked at");
    PointAt(at);
    co_await Wait(500);
    click(at);
    co_await Wait(700);
    co_await Until("all stand", IsQuiet);
}

// The screen position is worked out at the moment of the call, so the camera must already show the
// cell and have come to rest.
static Script ClickOnCell(Point cell, void (*click)(Point) = ClickAt)
{
    Point at;
    Expect(FindOnScreen(cell, at), "the cell is on the screen");
    co_await ClickOnGround(at, click);
}

// Brings the fighter into view first, because ClickOnCell needs a visible cell. Adding the centre
// offset aims at the middle of a large figure: one at cell 10, 10 with an offset of 1, 1 is
// clicked at 11, 11.
static Script ClickOn(int32_t index, void (*click)(Point) = ClickAt)
{
    const cltBFCharManagerClient& chars = FieldFighters();
    chars.FocusCameraOnChar(index);
    co_await Wait(500);
    const cltBFCharClient& one = *chars.GetFighter(index);
    const Point cell = one.GetCell(), middle = one.GetCentreOffset();
    co_await ClickOnCell({ cell.x + middle.x, cell.y + middle.y }, click);
}

// Later orders go to whoever is selected, so this has to come before Command or a click on the
// ground. The index doubles as the fighter's character id, which is what the check compares.
static Script Choose(int32_t index)
{
    co_await ClickOn(index);
    const cltBFCharClient* const chosen = FieldFighters().GetSelectedChar();
    Expect(chosen && chosen->GetCharId() == index, "who is clicked at takes the orders");
}

// For buttons of the command menu that set someone in motion: the button must be on offer for the
// selected fighter, and the script goes on when the team stands still again.
static Script Command(const char16_t* button)
{
    Expect(IsOffered(kMenu, button), "the command is offered");
    ClickControl(kMenu, button);
    co_await Wait(700);
    co_await Until("all stand", IsQuiet);
}

static Script Confirm()
{
    co_await Until("the question", [] { return IsOpen(kQuestion); });
    co_await Wait(300);
    ClickControl(kQuestion, u"button_OK");
    co_await Wait(1000);
}

static Script GoOnToNextTurn()
{
    // Noted before the turn is ended. A higher number alone is not enough, since the new turn may
    // not have reached the player's side yet; FindFieldActor adds that one of his can take an
    // order.
    const int32_t turn = FieldRoom().GetTurnNumber();
    co_await Command(u"button_menu12");
    co_await Until(
        "the next turn", [turn] { return FieldRoom().GetTurnNumber() > turn && FindFieldActor() != nullptr; }, 90'000);
    co_await Wait(800);
}

// The carpenters take the money and begin.
static Script OrderThrower()
{
    // Read before the order, so that the check at the end proves that exactly the yard's price was
    // taken.
    const int64_t money = FindOwnPerson()->GetMoney();
    ClickControl(kMenu, u"button_make");
    co_await Wait(1200);
    SavePicture("yard");
    co_await Command(u"button_menu21");
    Expect(FindOwnPerson()->GetMoney() == money - kFieldYardPrice, "the yard begins a thrower");
}

// Two go aboard, and the ferry sails to the other bank.
static Script Sail(int32_t ferry)
{
    constexpr Point kOtherBank{ 28, 16 };
    const cltBFCharManagerClient& chars = FieldFighters();
    // Passengers board one after another: each is selected first, because the right click on the
    // ferry is an order to the selected one.
    for (int32_t place = 0; place < 2; place++)
    {
        const int32_t passenger = chars.GetTeamChar(place)->GetCharId();
        co_await Choose(passenger);
        co_await ClickOn(ferry, RightClickAt);
        Expect(chars.GetFighter(passenger)->IsInShip(), "he goes aboard");
    }
    co_await Choose(ferry);
    SavePicture("aboard");
    Expect(IsOffered(kMenu, u"button_menu31") && IsOffered(kMenu, u"button_menu32"), "the ferry lists who is aboard");
    const Point middle = chars.GetFighter(ferry)->GetCentreOffset();
    // The ferry's own cell differs from its middle. With an offset of 1, 1 the click goes to 29,
    // 17, and the ferry is expected to report 28, 16.
    co_await ClickOnCell({ kOtherBank.x + middle.x, kOtherBank.y + middle.y });
    Expect(chars.GetFighter(ferry)->GetCell() == kOtherBank, "the ferry sails");
    Expect(chars.GetTeamChar(0)->GetCell() == kOtherBank, "who is aboard goes along");
    SavePicture("over-the-river");
}

// Needs the ferry to be over the river already, since the camera finds the stakes by it. The
// thrower is selected before the camera moves, because Choose turns the camera to whom it selects.
static Script Shoot(int32_t thrower, int32_t ferry)
{
    const cltBFOBJUnit& stakes = *FieldRoom().GetObject(kEnemies, 0);
    const int32_t before = stakes.GetHp();
    co_await Choose(thrower);
    SavePicture("thrower");
    FieldFighters().FocusCameraOnChar(ferry); // the stakes are near it
    co_await Wait(500);
    const Point cell = stakes.GetCell();
    Point left, right;
    Expect(FindOnScreen(cell, left) && FindOnScreen({ cell.x + 1, cell.y }, right), "the stakes are on the screen");
    // Halfway between the centres of two neighbouring cells, then 5 pixels up: with 400, 300 and
    // 432, 316 the click goes to 416, 303.
    co_await ClickOnGround({ (left.x + right.x) / 2, (left.y + right.y) / 2 - 5 }); // the post in the middle
    co_await Wait(1500);
    Expect(stakes.GetHp() < before, "the thrower hits the stakes");
    SavePicture("hit");
}

SCRIPT(ferry)
{
    co_await GoToVillage();
    co_await Wait(1500);
    co_await EnterField(1);
    // An open map could cover the cells to be clicked at, which ClickOnGround does not accept, so
    // the key is pressed just in this case.
    if (IsOpen(CFBattleFieldMainMapDlg::kId))
    {
        HoldKey('m', true);
        HoldKey('m', false);
        co_await Wait(500);
    }
    SavePicture("river");
    const cltBFCharManagerClient& chars = FieldFighters();
    // Ids are kept instead of pointers, and the fighters are looked up anew by them after each
    // wait. The field must begin with a ferry and a hound of the player's.
    const int32_t ferry = FindOwn(kFieldFerry)->GetCharId(), hound = FindOwn(kFieldHound)->GetCharId();
    co_await Sail(ferry);

    co_await OrderThrower();
    co_await Choose(hound);
    SavePicture("hound");
    // The goal is relative to where the hound stands: from 20, 18 it is sent to 18, 19.
    const Point before = chars.GetFighter(hound)->GetCell();
    co_await ClickOnCell({ before.x - 2, before.y + 1 });
    Expect(chars.GetFighter(hound)->GetCell() == Point{ before.x - 2, before.y + 1 }, "the hound obeys");
    co_await GoOnToNextTurn();

    const cltBFCharClient* const thrower = FindOwn(kFieldThrower);
    Expect(thrower, "the yard has built a thrower");
    // The id is read from this pointer next, so the script ends here when no thrower was found.
    if (!thrower)
        co_return;
    const int32_t engine = thrower->GetCharId();
    co_await Shoot(engine, ferry);

    // The first passenger leaves by his own button, the other by the one for those who remain. The
    // ferry is selected again in between, as the menu belongs to the selected fighter.
    co_await Choose(ferry);
    co_await Command(u"button_menu31");
    co_await Until("he leaves the ferry", [&] { return !chars.GetTeamChar(0)->IsInShip(); });
    co_await Choose(ferry);
    co_await Command(u"button_menu25");
    co_await Until("the others leave it, too", [&] { return !chars.GetTeamChar(1)->IsInShip(); });
    SavePicture("ashore");

    co_await Choose(engine);
    co_await Command(u"button_menu22");
    co_await Confirm();
    // FindOwn passes over the dead, so this holds whether the thrower is removed or merely counted
    // as dead.
    Expect(!FindOwn(kFieldThrower), "the thrower is given up");
    SavePicture("given-up");
    co_await OrderThrower(); // another one
    co_await Choose(hound);
    ClickControl(kMenu, u"button_menu13");
    co_await Confirm();
    // Leaving is seen by the room's phase, which is then no longer that of a battle.
    co_await Until("the road", [] { return !IsOnField(); });
    co_await Wait(2000);
    Expect(IsInVillage(), "the hero stands on the road again");
    SavePicture("after-the-ferry");
}
