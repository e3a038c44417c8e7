// Takes the meadow back from the wolves: finds the board, opens the field, chooses who goes along, and fights until the
// last wolf lies.
#include "core/Format.h"
#include "demo/tour/Field.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/battlefield/CFBattleFieldMainMapDlg.h"
#include "dialogs/battlefield/CFBattleFieldScoreBoardDlg.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"

#include <cstdlib>

using namespace demo;

// The nearest living fighter of the other side, or null if there is none. At equal distance the
// one seen first stays: of 5, 3 and 3 it is the first with 3.
static const cltBFCharClient* FindNearestEnemy(const cltBFCharClient& actor)
{
    const cltBFCharClient* found = nullptr;
    FieldFighters().ForEach(
        [&](const cltBFCharCommon& one)
        {
            // The test for a first find stands before the comparison, which would otherwise use a
            // null pointer.
            if (!one.IsMyTeam() && !one.IsDead() &&
                (!found ||
                    CellDistance(one.GetCell(), actor.GetCell()) < CellDistance(found->GetCell(), actor.GetCell())))
                found = &static_cast<const cltBFCharClient&>(one);
        });
    return found;
}

// As near to the enemy as he can come this turn.
static bool FindStep(const cltBFCharClient& actor, const cltBFCharClient& enemy, Point& goal)
{
    // Starts with the distance from where he stands, so only cells that bring him nearer count. At
    // distance 6 a cell at 6 is no gain; if nothing is nearer, the goal stays as it was and the
    // result is false.
    int32_t min = CellDistance(actor.GetCell(), enemy.GetCell()), reason = 0;
    bool found = false;
    ForEachCellAround(actor.GetCell(), { 1, 1 }, actor.GetMoveRange(),
        [&](int32_t x, int32_t y)
        {
            const int32_t distance = CellDistance({ x, y }, enemy.GetCell());
            // The cheap comparison comes first, so CanMove is asked only about cells that would be
            // an improvement.
            if (distance < min && actor.CanMove({ x, y }, reason))
            {
                min = distance;
                goal = { x, y };
                found = true;
            }
        });
    return found;
}

// One action of the fighter who is chosen: he attacks, else steps nearer, else gives up his turn
// through the menu. There must be such a fighter, as he is used without a test; FightOn asks
// before it calls.
static Script Act(const char* name, int32_t& picture)
{
    const cltBFCharClient& actor = *FindFieldActor();
    const cltBFCharClient* const enemy = FindNearestEnemy(actor);
    if (!enemy)
        co_return;
    // The id outlasts the waits: after the clicks the fighter is looked up by it anew and may be
    // gone by then.
    const int32_t index = actor.GetCharId();
    FieldFighters().FocusCameraOnChar(index);
    co_await Wait(300);
    int32_t reason = 0;
    Point place, at, goal = enemy->GetCell();
    // Whether he can strike from where he stands or has to walk up first, the click goes to the
    // enemy's cell. Only if neither works does FindStep put another cell into the goal.
    const bool reaches = actor.CanAttack(enemy, reason) || actor.CanMoveAttack(enemy, place, reason);
    if (!reaches && !FindStep(actor, *enemy, goal))
    {
        ClickControl(CFBattleFieldCommandMenuDlg::kId, u"button_menu11");
        co_await Wait(600);
        co_return;
    }
    if (!FindOnScreen(goal, at) || IsCovered(at)) // by a window: the camera goes to the enemy
    {
        FieldFighters().FocusCameraOnChar(enemy->GetCharId());
        co_await Wait(300);
    }
    // More than a check: the call works out the point again, since the camera may have moved in
    // the meantime.
    Expect(FindOnScreen(goal, at) && !IsCovered(at), "the cell can be clicked at");
    constexpr int32_t kAboveHim = 34;
    FieldFighters().ForEach(
        [&](const cltBFCharCommon& one)
        {
            // An own living fighter one cell further along y would catch the click. With the goal
            // at (10, 7) that is whoever stands at (10, 8); the click then goes 34 higher.
            if (one.IsOwn() && !one.IsDead() && one.GetCell() == Point{ goal.x, goal.y + 1 })
                at.y -= kAboveHim; // else the click would be at whoever stands before the enemy
        });
    PointAt(at);
    co_await Wait(400);
    // The count belongs to FightOn and runs through the whole fight, so at most 40 pictures are
    // taken, however many turns there are.
    if (picture < 40)
        SavePicture(Format("%s-%02d", name, ++picture).c_str());
    ClickAt(at);
    for (int32_t i = 0; i < 3; i++)
    {
        co_await Wait(450);
        if (picture < 40)
            SavePicture(Format("%s-%02d", name, ++picture).c_str());
    }
    const auto* const now = FieldFighters().GetFighter(index);
    // After a mere step he can still act, and his turn would stay open; button_menu11 ends it, but
    // not before the team has come to rest.
    if (!reaches && now && now->CanActByState()) // he stands there, and can do no more
    {
        co_await Until("he stands", [] { return !IsOnField() || !FieldFighters().IsTeamBusy(); });
        ClickControl(CFBattleFieldCommandMenuDlg::kId, u"button_menu11");
        co_await Wait(600);
    }
}

// The shepherds' hut: what it offers, and the first work that it takes up.
static Script UseHut()
{
    constexpr WindowId kMenu = CFBattleFieldCommandMenuDlg::kId;
    // Remembered before the hut's menus are used, because the hero has to be found and clicked
    // again afterwards.
    const int32_t actor = FindFieldActor()->GetCharId();
    ClickControl(kMenu, u"button_upgrade");
    co_await Wait(1500);
    SavePicture("hut");
    ClickControl(kMenu, u"button_menu21");
    co_await Wait(1200);
    SavePicture("hut-works");
    FieldFighters().FocusCameraOnChar(actor);
    co_await Wait(400);
    Point at;
    Expect(FindOnScreen(FieldFighters().GetFighter(actor)->GetCell(), at), "the hero is on the screen");
    ClickAt(at);
    // The fight needs a chosen fighter, so the script does not go on before the click has chosen
    // him.
    co_await Until("he is chosen again", [] { return FindFieldActor() != nullptr; });
}

// Repeats turn after turn until the field is left or the score board opens. On the own side's turn
// the chosen fighter acts; if nobody is chosen, the next one is.
static Script FightOn(const char* name, bool withOthers = false) // pictures of their turns, too
{
    constexpr int32_t kMostOfOthers = 60;
    int32_t picture = 0, ofOthers = 0;
    while (IsOnField() && !IsOpen(CFBattleFieldScoreBoardDlg::kId))
    {
        // While the others move, a picture is taken after each short wait, up to 60 in the whole
        // fight. After that the wait below passes the time.
        while (withOthers && ofOthers < kMostOfOthers && IsOnField() && !FieldFighters().IsMyTurn() &&
               !IsOpen(CFBattleFieldScoreBoardDlg::kId))
        {
            SavePicture(Format("%s-others-%02d", name, ++ofOthers).c_str());
            co_await Wait(350);
        }
        co_await Until("the squad's turn",
            [] { return !IsOnField() || IsOpen(CFBattleFieldScoreBoardDlg::kId) || FindFieldActor(); });
        // The wait above also ends with the fight, so it is asked again whether there is anybody
        // to act.
        if (FindFieldActor() && !IsOpen(CFBattleFieldScoreBoardDlg::kId))
            co_await Act(name, picture);
        const cltBFCharManagerClient& all = FieldFighters();
        // Only on the own turn and with the team at rest; without this the next round might wait
        // for a fighter whom nobody chooses.
        if (IsOnField() && all.IsMyTurn() && !all.IsTeamBusy() && !FindFieldActor())
            FieldFighters().SelectNextTeamChar();
        co_await Wait(200);
    }
}

SCRIPT(battlefield)
{
    co_await GoToVillage();
    co_await Wait(1500);
    const Point start = OwnTile(), goal{ start.x - 40, start.y };
    // He is sent 40 tiles along the road before the field opens; the end of the script checks that
    // he still gets there after the fight.
    FindOwnChar()->MoveToMapPos(int16_t(FindOwnChar()->GetMapIndex()), int16_t(goal.x), int16_t(goal.y));
    co_await EnterField(0);
    Expect(IsOpen(CFBattleFieldMainMapDlg::kId), "the map shows at first where he is");
    Expect(!IsOpen(CFMiniMapDlg::kId), "the road's map is away");
    SavePicture("map");
    // Pressed and let go at once, which counts as one stroke and puts the map away.
    HoldKey('m', true);
    HoldKey('m', false);
    co_await Wait(700);
    Expect(!IsOpen(CFBattleFieldMainMapDlg::kId), "the map is put away");
    SavePicture("field");
    co_await UseHut();
    co_await FightOn("field");
    co_await Wait(1200);
    SavePicture("scores");
    co_await Until("the road", [] { return !IsOnField(); });
    co_await Wait(2000);
    Expect(IsInVillage(), "the hero is on the road again");
    Expect(IsOpen(CFMiniMapDlg::kId), "the map is back");
    SavePicture("after-the-field");
    // Less than three tiles off is near enough, so for a goal at x 160 he may stand from 158 to
    // 162, but he must have stopped.
    co_await Until(
        "he comes to where he was going", [goal] { return std::abs(OwnTile().x - goal.x) < 3 && !IsWalking(); });
}

// A net, beside his way.
static Script LayNet()
{
    constexpr WindowId kMenu = CFBattleFieldCommandMenuDlg::kId;
    // The net's place is reckoned from this cell: from (20, 15) it goes to (18, 14).
    const Point cell = FindFieldActor()->GetCell();
    ClickControl(kMenu, u"button_menu22");
    co_await Wait(600);
    SavePicture("traps");
    ClickControl(kMenu, u"button_menu21");
    co_await Wait(400);
    Point at;
    Expect(FindOnScreen({ cell.x - 2, cell.y - 1 }, at), "the cell beside him is on the screen");
    // Pointing comes before the click, so that the picture shows the trap while it is still
    // carried.
    PointAt(at);
    co_await Wait(400);
    SavePicture("trap-carried");
    ClickAt(at);
    co_await Wait(1500);
    SavePicture("trap-begun");
    Expect(FieldRoom().IsMakingTrap(), "he lays a net");
}

// The same against bears, stone hounds and a conjurer, in a hall that is one model.
SCRIPT(emberhall)
{
    co_await GoToVillage();
    co_await Wait(1500);
    // The squad is made stronger before the field is entered, as the fight begins there.
    StrengthenSquad(12);
    co_await EnterField(2);
    SavePicture("hall-map");
    HoldKey('m', true);
    HoldKey('m', false);
    co_await Wait(700);
    SavePicture("hall");
    co_await LayNet();
    // Here the others' turns are pictured too.
    co_await FightOn("hall", true);
    co_await Wait(1200);
    SavePicture("hall-scores");
    co_await Until("the road", [] { return !IsOnField(); });
    co_await Wait(2000);
    Expect(IsInVillage(), "the hero is on the road again");
}
