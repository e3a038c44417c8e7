// What a fighter does, order by order and step by step.
#include "base/NProfiler.h"
#include "base/NamedText.h"
#include "core/Random.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/MagicIndex.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBulletManager.h"
#include "game/battlefield/BFCellEffects.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnitClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/KindIndexHash.h"
#include "game/char/KindVoices.h"
#include "game/char/Lookups.h"
#include "game/char/Orders.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltSkillManager.h"
#include "game/char/cltSolInfo.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/world/cltEffectManager.h"
#include "net/records/BattleField.h"
#include "present/BattleAnimation.h"
#include "present/HintLine.h"
#include "present/TBalloonManager.h"

#include <algorithm>
#include <cmath>
#include <numbers>

// Carries out a fighter's orders, one at a time. Action hands back a finished turn, takes the next
// order from the queue into `current`, moves the animation on and lets the step method of that
// order work; after that model, states, sight and bars follow. `busy` keeps the next order waiting
// until Finish clears it, and `step` tells how far an attack or a magic has come. Both walk up,
// release their results at the hits of the animation under the key of the order, and walk home.
// The numbers here are the movements that Play asks for.
enum Motion : int32_t
{
    kCheer = 86,
    kMourn = 87,
    kBattleStand = 3,
    kStir = 4,
    kRun = 6,
    kSwing = 7,
    kCast = 9,
    kStruck = 11,
    kDie = 14,
    kTired = 15,
    kEvade = 31,
    kBattleRun = 32,
    kOnGuard = 33,
    kCrouch = 37,
    kKneel = 62,
};

static cltBattleFieldRoomInfoClient& Room(cltBFCharManagerClient& chars) { return *chars.GetClientRoom(); }

// The results of a deed are looked up under this key. It is read from the current order, so it has
// to be taken before Finish clears that.
ActionKey cltBFCharClient::GetOrderKey() const { return { current.target.id, current.target.x, current.target.y }; }

// Looks at the running order and at those that wait. Number 0 matches none.
bool cltBFCharClient::IsAtOrder(int32_t number) const
{
    const auto isIt = [number](const cltOrderData& order)
    { return !order.IsEmpty() && number && order.target.id == number; };
    return isIt(current) || std::ranges::any_of(orders, isIt);
}

// Gives false just for a fighter without a kind; one who is taken from the field on the way still
// gives true. The steps below build on each other, as the order's step reads the loops and hits of
// the animation that was moved on just before it.
bool cltBFCharClient::Action()
{
    PROFILE("cltBFCharClient::Action");
    if (!kind)
        return false;
    HandTurnBack();
    // Handing back the turn may drop an unseen fighter from the manager, and nothing more may then
    // be shown of him.
    if (chars.GetFighter(GetCharId()) != this) // he has gone out of sight
        return true;
    if (IsReadyState()) // also when a magic gives him another turn
        SetGuarding(false);
    // He falls when his deed is done and no hit on him is pending, so that the blow that kills him
    // is seen before he goes down.
    if (IsDead() && current.kind != OrderKind::Die && current.kind != OrderKind::Dead && !busy &&
        !chars.HasPendingHit(GetCharId()))
    {
        // Whatever he was still to do is dropped, and `busy` keeps new orders out until StepDying
        // is through.
        ClearOrders();
        current.Set(OrderKind::Die, 0);
        busy = true;
        if (IsOwn())
            PlayKindSound(kindvoice::kDies);
        chars.OnFallen(*this); // no message tells of each who drowns
    }
    TakeNextOrder();
    PlaceGoalFlag();
    animation->Step(1);
    switch (current.kind)
    {
        case OrderKind::Wait: StepWaiting(); break;
        case OrderKind::Rush: StepRush(); break;
        case OrderKind::Attack:
        case OrderKind::AttackObject: StepAttack(); break;
        case OrderKind::Magic: StepMagic(); break;
        case OrderKind::BeHit:
        case OrderKind::Evade: StepReaction(); break;
        case OrderKind::Die: StepDying(); break;
        case OrderKind::Guard: Play(kOnGuard, kBattleStand); break;
        case OrderKind::TrapPlant:
        {
            const bool crouches = IsHeroKindIndex(GetKind()) && kind->GetGender() == 1 && Room(chars).GetMode() != 1;
            Play(crouches ? kCrouch : kKneel, kBattleStand);
            break;
        }
        case OrderKind::Dead: StepDeathFade(); break;
        // A kind of order without a step of its own is cleared here, so that it cannot block the
        // queue.
        default: Finish();
    }
    // StepRush may drop him as well, hence the same question again before the model is touched.
    if (chars.GetFighter(GetCharId()) != this)
        return true;
    UpdateModel();
    UpdateStatus();
    RefreshSight();
    const int32_t kindOfRoom = Room(chars).GetRoomKind();
    // In these rooms the bars do not depend on sight; elsewhere they would betray an enemy whom
    // the own team does not see.
    const bool allSeen =
        kindOfRoom == bf::NormalBattle || kindOfRoom == bf::HousingGuildHunter || kindOfRoom == bf::TeamLeague;
    ShowBars(chars.IsShowNames() && (allSeen || Room(chars).IsSeenByOwnTeam(*this)));
    constexpr int32_t kItemTurns = 2;
    // With an item used in turn 5 the mark stays through turn 7 and goes in turn 8. 0 means that
    // there is none.
    if (itemUseTurn > 0 && itemUseTurn + kItemTurns < Room(chars).GetTurnNumber())
    {
        itemUseTurn = 0;
        cltSolStatus& status = GetStatus();
        status.itemUse = status.fails = 0;
        pclClient->GetBalloons().ShowItemUseDialog(GetCharId(), GetSquadSlot(), true);
    }
    return true;
}

void cltBFCharClient::MarkItemUse(bool on) { itemUseTurn = on ? Room(chars).GetTurnNumber() : 0; }

// Leaves the queue and the kept guard order alone; clearing `busy` is what lets TakeNextOrder go
// on.
void cltBFCharClient::Finish()
{
    current.Init();
    step = Step::None;
    busy = false;
}

// Where the model lacks the movement, `instead` is the one to fall back on. Without a display kind
// nothing is played.
void cltBFCharClient::Play(int32_t action, int32_t instead)
{
    if (displayKind)
        animation->PlayNearest(*displayKind, action, instead);
}

// --- Turns -----------------------------------------------------------------------------------------------------------

// Who has acted, and stands still again, is through with his turn.
void cltBFCharClient::HandTurnBack()
{
    constexpr uint32_t kPause = 300;
    const bool still = current.kind == OrderKind::Wait || current.kind == OrderKind::Dead ||
                       current.kind == OrderKind::Guard || current.kind == OrderKind::TrapPlant;
    // A turn is closed a short while after his state last changed, and not while he still moves or
    // has orders waiting.
    if (GetTurnState() != kBFActed || pclLogic->GetClock() - GetStateTime() <= kPause || !still || !orders.empty())
        return;
    // The last one he struck may still be reeling or falling, and the turn waits until that has
    // been seen.
    const cltBFCharClient* const victim = chars.GetFighter(target);
    const int32_t last = GetLastOrder();
    if (victim && (last == kBFAttack || last == kBFMoveAndAttack || last == kBFCounterAttack) &&
        (victim->current.kind == OrderKind::BeHit || victim->current.kind == OrderKind::Die))
        return; // it is not over yet
    if ((last == kBFMagic || last == kBFMoveAndMagic) && chars.HasQueuedOrderUnique(answer.key.number))
        return;
    constexpr int32_t kOfPlayer = 1;
    CloseTurn(answer.values[0] == kOfPlayer);
    // Comes last, as it may take him out of the manager; Action asks for that right afterwards.
    if (!IsMyTeam())
        Room(chars).DropIfUnseen(*this);
}

// True for the viewer's own squad in a normal battle, when either the room fights by itself or
// this one is set to do so. UpdateStatus picks another ring for him then.
bool cltBFCharClient::FightsAlone() const
{
    return IsOfOwnSquad() && manager.GetRoom()->IsNormalBattle() &&
           (Room(chars).IsAutoBattle() || GetSol()->GetSemiAuto());
}

// The state is set to over at once and does not wait for an answer to the message, so HandTurnBack
// does not close the same turn twice.
void cltBFCharClient::CloseTurn(bool byPlayer)
{
    Room(chars).SendHopeToEndTurn(GetCharId(), byPlayer);
    SetTurnState(kBFTurnOver);
    turnHandedBack = true;
    ShowCellMark(kDoneMark);
    if (IsOwn())
        PlayEffect(u"EFT_BF_CHARTURNOFF");
    if (selected)
        SetSelected(true); // the light below him goes out
}

// A melee fighter who is still ready sends an order to end his action instead of closing the turn
// here; for the others the turn is closed directly.
void cltBFCharClient::EndUnitTurn()
{
    if (GetSquadSlot() > 0 && IsOfOwnSquad() && Room(chars).IsNormalBattle() && GetSol()->GetSemiAuto())
        return; // he decides himself
    if (IsMelee() && IsReadyState())
        chars.SendOrderNow({ .kind = kBFEndAction,
            .character = int16_t(GetCharId()),
            .x = GetCell().x,
            .y = GetCell().y,
            .first = 1 });
    else
        CloseTurn(true);
    if (selected)
        chars.SelectNextTeamChar();
}

void cltBFCharClient::OnNewTurn()
{
    turnHandedBack = false;
    // The line to the goal of an automatic move spans several turns and stays.
    if (!autoMoving)
        ClearWay();
    // These orders are cut short by the new turn. He may be halfway to a victim, so he is put back
    // on his cell before the order is dropped.
    if (current.kind == OrderKind::Rush || current.kind == OrderKind::Attack ||
        current.kind == OrderKind::AttackObject || current.kind == OrderKind::TrapPlant)
    {
        OnPlaceChanged();
        Finish();
    }
    if (Room(chars).GetTurnTeam() == GetTeam()) // he is on his guard while the others have their turn
        SetGuarding(false);
}

// A call that changes nothing returns early, so Action may ask for false as often as it likes.
// Ending the guard finishes the order only if that is the guard itself; another deed goes on.
void cltBFCharClient::SetGuarding(bool on)
{
    if (std::exchange(guarding, on) == on)
        return;
    static const int32_t kestroSword = KindIndexHash::FindIndex(u"KIND_KESTROSWD2");
    PlayEffect(GetKind() == kestroSword ? u"EFT_KZHERO_GUARD_FX" : u"EFT_BF_GUARD", on);
    if (!on && current.kind == OrderKind::Guard)
        Finish();
}

// Switching on starts the wait for the flag and draws the way; switching off removes line and
// flag. The time is stored as at least 1, because 0 means that no flag is due.
void cltBFCharClient::SetAutoMove(bool on, Point goal)
{
    autoMoving = on;
    autoMoveGoal = goal;
    PlayEffect(u"EFT_BF_AUTOMOVE", on);
    goalFlag = {};
    goalChosen = on ? std::max(pclLogic->GetClock(), 1u) : 0;
    if (!on)
        return ClearWay();
    PlayCellEffect(goal, GetEffectIndex(u"EFT_BF_FLAGRING"));
    ShowWayTo(goal);
}

// Where the way ends that he knows.
void cltBFCharClient::PlaceGoalFlag()
{
    constexpr uint32_t kPause = 2000;
    // The flag comes two seconds after the goal was chosen. If no way was found the wish stays
    // open, and a later ShowWayTo that finds one still brings the flag.
    if (!goalChosen || pclLogic->GetClock() - goalChosen <= kPause || wayEnd.x < 0)
        return;
    goalChosen = 0;
    goalFlag = StandOnCell(wayEnd, GetEffectIndex(u"EFT_BF_TARGET_FLAG"));
}

// The report says whether the deed was a counter-attack. That mark is then cleared, so the next
// report does not carry it too.
void cltBFCharClient::SendAnimationEnd(OrderKind order)
{
    pclClient->SendMsg(cltMsg(kRequestBFCharAniEnd, BFAnimationEnd{ .order = int32_t(order),
                                                        .team = uint8_t(GetTeam()),
                                                        .member = uint8_t(GetMember()),
                                                        .owner = GetOwner(),
                                                        .character = GetCharId(),
                                                        .counter = strikesBack }));
    strikesBack = false;
}

// --- The next order --------------------------------------------------------------------------------------------------

static bool IsReaction(OrderKind kind) { return kind == OrderKind::BeHit || kind == OrderKind::Evade; }

void cltBFCharClient::TakeNextOrder()
{
    cltOrderData order;
    // A guard who strikes back has his attack fetched out of the queue and put in front. The guard
    // is kept in `second`, and StepAttack brings it back when the attack is over.
    if (current.kind == OrderKind::Guard && strikesBack && TakeAttackOrder(order))
    {
        second = current; // he is on his guard again afterwards
        busy = false;
        orders.push_front(order);
    }
    if (busy) // what strikes him meanwhile does not stop him, nor does he start from it later
        std::erase_if(orders, [](const cltOrderData& one) { return IsReaction(one.kind); });
    // While he is busy the queue grows and nothing is taken from it, apart from the reactions
    // thrown away above.
    if (busy || !PopOrder(order))
        return;
    const bool down = current.kind == OrderKind::Die || current.kind == OrderKind::Dead;
    switch (order.kind)
    {
        case OrderKind::Stop:
        case OrderKind::Stop2:
            // Stopping must not set a fallen fighter on his feet.
            if (!down)
                Finish();
            return;
        case OrderKind::BeHit:
        case OrderKind::Evade:
            // The order is already out of the queue here, so a reaction that comes at the wrong
            // moment is lost and not put off.
            if (current.kind != OrderKind::Wait && !IsReaction(current.kind))
                return;
            // `busy` stays false, so a second hit can take the place of the first. The animation
            // is reset, or StepReaction would take the old movement for the new one.
            current = order;
            *animation = {};
            return;
        case OrderKind::Rush:
            current = order;
            busy = true;
            pathStep = 0;
            // The walk counts its time from now on and not from an earlier order.
            lastStep = pclLogic->GetClock();
            return;
        case OrderKind::Attack:
        case OrderKind::AttackObject:
            current = order;
            busy = true;
            step = Step::Approach;
            // An object is no fighter, hence -1; FindAim finds it by the parameters of the order.
            target = order.kind == OrderKind::Attack ? order.Parameter<int16_t>(0) : -1;
            // The two kinds of attack keep the number of swings at different bytes, 2 and 8. A
            // count of 0 still gives one swing.
            swings = std::max<int32_t>(order.Parameter<uint8_t>(order.kind == OrderKind::Attack ? 2 : 8), 1);
            swingsDone = blows = 0;
            lastStep = pclLogic->GetClock();
            return;
        case OrderKind::Magic:
            current = order;
            busy = true;
            step = Step::Announce;
            target = order.Parameter<int16_t>(2);
            blows = 0;
            lastStep = pclLogic->GetClock();
            return;
        case OrderKind::Guard:
            current = order;
            SetGuarding(true);
            return;
        case OrderKind::TrapPlant:
            // Planting does not make him busy: he kneels until another order or the end of the
            // trap comes.
            current = order;
            FaceTrap();
            return;
        case OrderKind::TrapCancel:
        case OrderKind::TrapSuccess: Finish(); return;
        // Going aboard or ashore happens at once and does not become the current order.
        case OrderKind::IntoShip: InTransportShip(order.Parameter<int32_t>(0)); return;
        case OrderKind::OutOfShip: Process_OutTransportShip(order.Parameter<int32_t>(0), GetPosition()); return;
        default: return;
    }
}

// --- Standing and walking --------------------------------------------------------------------------------------------

void cltBFCharClient::StepWaiting()
{
    // Whole numbers: with 100 as the most, the third is 33, so 32 counts as tired and 33 does not.
    const bool tired = GetLife() < GetMaxLife() / 3;
    // He stirs for one round of the movement and then stands as before.
    if (animation->GetAction() == kStir && animation->GetLoops() > 0)
        stirs = false;
    // The pose of a won or lost battle goes before tiredness, and that before stirring.
    Play(pose ? pose : tired ? int32_t(kTired) : stirs ? int32_t(kStir) : int32_t(kBattleStand), kBattleStand);
}

// Sets him down at once, without walking. The rest of his path goes too, or StepRush could follow
// cells that no longer lead on from here; the fallen stay fallen.
void cltBFCharClient::StandAt(const BFPosition& there)
{
    ClearWay();
    path.clear();
    SetCellAndWorldPosition(there);
    if (current.kind != OrderKind::Die && current.kind != OrderKind::Dead && current.kind != OrderKind::Wait)
        Finish();
}

// StepWaiting plays the pose as soon as no other order runs, and goes on with it.
void cltBFCharClient::PlayResult(bool won) { pose = won ? kCheer : kMourn; }

// Who is made anew stands as he stood.
void cltBFCharClient::TakePose(uint32_t flags)
{
    constexpr uint32_t kCheers = 0x10, kMourns = 0x20, kPlants = 0x40;
    // If both flags are set, the cheer wins. Planting is entered as an order right away, so that
    // Action shows him kneeling.
    pose = flags & kCheers ? kCheer : flags & kMourns ? kMourn : 0;
    if (flags & kPlants)
        current.Set(OrderKind::TrapPlant, 0);
}

void cltBFCharClient::FaceTrap()
{
    const BFObjectInfo* const trap = pclClient->GetBattlefieldData().GetObjectInfo(current.Parameter<int32_t>(16));
    // The order names the corner of the trap; he looks at its middle cell. A width of 3 adds 1,
    // widths of 1 and 2 add 0.
    if (trap && trap->kind > 0)
        FaceTo(CentreOf({ current.Parameter<int32_t>(8) + (trap->width + 1) / 2 - 1,
            current.Parameter<int32_t>(12) + (trap->height + 1) / 2 - 1 }));
}

// The path is walked whether he is seen or not, but drawn just for one whom the own team sees,
// since the line would give away where he goes.
void cltBFCharClient::SetPath(std::vector<Point> cells)
{
    path = std::move(cells);
    pathStep = 0; // also of one who still walks
    if (Room(chars).IsSeenByOwnTeam(*this))
        DrawWay(path);
}

// True when he is there. He turns while he goes, and goes slower meanwhile.
bool cltBFCharClient::WalkTo(const NiPoint3& goal, float stride, float whileTurning)
{
    // At most this many milliseconds count for one step, so that after a halt he does not leap
    // ahead.
    constexpr uint32_t kLongest = 100;
    // A half turn takes 300 milliseconds, so a step of 100 turns him by up to a third of pi, which
    // is 60 degrees.
    constexpr float kTurnTime = 300, kPi = std::numbers::pi_v<float>, kFacing = 0.35f, kNear = 1;
    const auto time = float(std::min(pclLogic->GetClock() - lastStep, kLongest));
    lastStep = pclLogic->GetClock();
    const float x = goal.x - place.x, y = goal.y - place.y, distance = std::hypot(x, y);
    const float wanted = distance > 0.01f ? WrapAngle(std::atan2(-x, -y)) : yaw;
    // Within one unit of the goal he takes the direction at once, as a slow turn would make him
    // circle round it.
    if (const float before = yaw; distance > kNear)
        TurnYawToward(before, wanted, time * kPi / kTurnTime, yaw);
    else
        yaw = wanted;
    // The remainder folds the difference into half a circle on either side: 3.1 and -3.1 are about
    // 0.08 apart, not 6.2.
    const bool facingIt = std::abs(std::remainder(yaw - wanted, 2 * kPi)) < kFacing;
    // The stride is in units a second and the time in milliseconds: 10 over 100 milliseconds is 1
    // unit, or less if he is still turning.
    const float reach = stride * time / 1000 * (facingIt ? 1 : whileTurning);
    Play(kBattleRun, kRun);
    // The last bit is not overshot, and a distance of 0 ends here, before the divisions below.
    if (distance <= reach)
    {
        place = goal;
        return true;
    }
    place.x += x / distance * reach;
    place.y += y / distance * reach;
    return false;
}

// The way to a victim and back: 6.25 units a second times the speed factor of the battle, and a
// third of that while he turns.
bool cltBFCharClient::WalkUpTo(const NiPoint3& goal)
{
    constexpr float kPace = 1000 / 160.f; // units a second
    return WalkTo(goal, kPace * pclLogic->GetBattleManager().GetSpeedFactor(), 1 / 3.f);
}

// Goes one cell further at most in each call. When the path is used up, or was empty from the
// start, it falls through to the end of the order.
void cltBFCharClient::StepRush()
{
    constexpr float kSpeed = 10; // units a second
    if (pathStep < path.size() && WalkTo(CentreOf(path[pathStep]), kSpeed))
    {
        const Point cell = path[pathStep++];
        cltBFOBJUnit* const object =
            manager.GetCellMap() ? manager.GetCellMap()->GetCellObject(cell.x, cell.y) : nullptr;
        // A gate opens when he arrives on its cell. The cast relies on the objects in this map
        // being those of the client.
        if (object && object->HasFlag(bf::Gate))
            static_cast<cltBFOBJUnitClient*>(object)->SetGateOpen(true);
        Room(chars).ShowCharOnMainMap(*this);
    }
    if (pathStep < path.size())
        return;
    path.clear();
    OnPlaceChanged();
    // Taken before Finish, which wipes the order that the key is made from.
    const ActionKey key = GetOrderKey();
    Finish();
    ClearWay();
    Room(chars).ShowCharOnMainMap(*this);
    if (GetLastOrder() != kBFMoveAndMagic) // what a deed does to its victims is seen with the deed
        chars.PlaySideHitResults(key, GetTeam());
    chars.MarkForRefresh();
    // An automatic move goes on in a later turn, so the line is drawn anew from where he stands
    // now.
    if (autoMoving && GetCell() != autoMoveGoal)
        ShowWayTo(autoMoveGoal);
    // Has to be the last step, since he may be gone from the manager afterwards.
    if (IsUserControlled())
        Room(chars).DropIfUnseen(*this);
}

// --- Striking --------------------------------------------------------------------------------------------------------

bool cltBFCharClient::FindAim(NiPoint3& aim) const
{
    // The aim is an object, a fighter or, for magic alone, a bare cell. False means that it is no
    // longer there; the steps ask anew on each call and so notice when a victim disappears.
    if (current.kind == OrderKind::AttackObject)
    {
        const cltBFOBJUnit* const object =
            manager.GetRoom()->GetObject(current.Parameter<int32_t>(0), current.Parameter<int32_t>(4));
        const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
        if (!object || !world)
            return false;
        // A large object is struck at the cell nearest to him.
        const BFPosition cell = object->NearestCell(GetCell().x, GetCell().y);
        aim = world->GetTerrain().GetCellCenterPosition({ cell.x, cell.y });
        return true;
    }
    if (const auto* const other = chars.GetFighter(target))
    {
        aim = other->place;
        return true;
    }
    // Negative coordinates say that the magic names no cell.
    const Point cell{ current.Parameter<int16_t>(4), current.Parameter<int16_t>(6) };
    if (current.kind != OrderKind::Magic || cell.x < 0 || cell.y < 0)
        return false;
    aim = CentreOf(cell);
    return true;
}

// True when he is near enough. He strikes a large one at the side, not in the middle.
bool cltBFCharClient::ComesNear(NiPoint3 aim)
{
    constexpr float kReach = 2.6f; // of an arm, for each cell that he covers
    const cltBFCharClient* const other = chars.GetFighter(target);
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    if (other && other->IsMultiCell() && world)
    {
        const Point side = other->GetPosBestNear(GetPosCenter());
        aim = world->GetTerrain().GetCellCenterPosition({ side.x, side.y });
    }
    // A fighter two cells wide reaches 5.2 units. Within reach he stops where he is; otherwise
    // this call takes him one step closer.
    return std::hypot(aim.x - place.x, aim.y - place.y) <= kReach * float(GetCellWidth()) || WalkUpTo(aim);
}

// Runs through approach, swings and return. An attacker who is not of the melee kind swings from
// his place, and his way back is then over at once.
void cltBFCharClient::StepAttack()
{
    NiPoint3 aim;
    const bool there = FindAim(aim);
    switch (step)
    {
        case Step::Approach:
            // The victim went away before he got there, so he turns back without a swing.
            if (!there)
                step = Step::Return;
            else if (!IsMelee() || ComesNear(aim))
                BeginSwing();
            break;
        case Step::Act:
            // One step of the animation may pass several hits, and each has to release its own
            // part of the results.
            while (animation->TakeHit())
                Strike(blows++);
            if (animation->GetLoops() == 0)
                break;
            // With 3 swings he begins again after the first and the second and goes home after the
            // third, or sooner if the victim is gone.
            if (++swingsDone < swings && there)
                BeginSwing();
            else
                step = Step::Return;
            break;
        default:
            if (!WalkUpTo(CentreOf(GetCell())))
                break;
            if (there)
                FaceTo(aim);
            chars.ApplyInfosOf(GetOrderKey()); // whatever has not been seen yet
            SendAnimationEnd(OrderKind::Attack);
            Finish();
            // Follows Finish, which would otherwise wipe the guard that is put back here.
            if (second.kind == OrderKind::Guard)
                current = std::exchange(second, {});
    }
}

// Chooses a movement other than the last one if he has several, so that two swings in a row do not
// look alike. When no movement is left to choose from, kSwing is taken.
void cltBFCharClient::BeginSwing()
{
    NiPoint3 aim;
    if (FindAim(aim))
        FaceTo(aim);
    std::vector<int32_t> actions;
    for (int32_t i = 0; i < kind->GetAttackActionCount(); i++)
        if (kind->GetAttackAction(i) != lastAttack || kind->GetAttackActionCount() == 1)
            actions.push_back(kind->GetAttackAction(i));
    lastAttack = actions.empty() ? int32_t(kSwing) : actions[size_t(RandomBelow(int32_t(actions.size())))];
    Play(lastAttack, kSwing);
    // The chosen movement may be running already, so it is set back to its start for the new swing
    // to bring its hits again.
    animation->Restart();
    step = Step::Act;
    blows = 0;
}

// What flies is that of whom one sees, else that of his weapon; a whip strikes by itself.
int32_t cltBFCharClient::GetBullet() const
{
    // The result 0 means that nothing flies and the blow lands directly.
    const BFAttackTypeInfo* const own = GetAttackInfo();
    if (!own || own->rangeClass == AttackTypeInfo::Melee ||
        (displayKind && displayKind->GetWeaponType() == WeaponType::Whip))
        return 0;
    // Counts just where the model is of another kind than he is; it is asked first, so that the
    // shot fits what is seen.
    const int32_t shown = displayKind && displayKind != kind ? displayKind->GetAttackType() : 0;
    for (const int32_t attackType : { shown, GetValues().attackType })
        if (const int32_t bullet = pclLogic->GetAttackTypeInfoManager().GetAttackBullet(attackType); bullet > 0)
            return bullet;
    return own->bullet;
}

// Each swing has its own results, and each of its blows a part of them.
void cltBFCharClient::Strike(int32_t blow)
{
    // The key of the order gets the number of the swing, and with several blows the number of the
    // part. Two swings of 3 blows use 100 to 102 and 200 to 202; a single swing uses 0 to 2.
    ActionKey key = GetOrderKey();
    key.b = int16_t(swingsDone);
    if (const int32_t parts = animation->GetHitCount(); parts > 1)
    {
        constexpr int32_t kOfSwing = 100; // far from the numbers of the other swings
        const int32_t first = swings > 1 ? kOfSwing * (swingsDone + 1) : 0;
        // The results are divided once, at the first blow; the later ones fetch their parts.
        if (blow == 0)
            chars.SplitMultiHitInfo(key, parts, first);
        key.b = int16_t(first + blow);
    }
    NiPoint3 aim;
    if (const int32_t flies = GetBullet(); flies > 0 && FindAim(aim))
    {
        const uint32_t flags = current.kind == OrderKind::AttackObject ? uint32_t(cltBulletManager::kFliesLevel) : 0;
        // The shot is given the key, so the results are not played here as well. If it cannot be
        // fired they follow at once below.
        if (pclLogic->GetBulletManager().Fire(
                flies, key, GetCharId(), GetWorldPosition(), target, { aim.x, aim.y, aim.z + 1 }, 100, 0, flags))
            return;
    }
    chars.PlayHitResults(key, target);
}

// --- Magic -----------------------------------------------------------------------------------------------------------

void cltBFCharClient::AnnounceMagic(int32_t magic) const
{
    constexpr int32_t kForAlly = 1024, kForEnemy = 1023;
    const cltBFCharClient* const other = chars.GetFighter(target);
    const SkillRecord* const skill =
        pclLogic->GetSkillManager().GetSkill(pclLogic->GetMagicManager().GetStore().GetSkillIndex(magic));
    if (!other || !skill || !HasAtb(KindFlag::HERO | KindFlag::SOL))
        return;
    // Kept in a variable because the text below is filled in through a pointer into it.
    const std::u16string name = other->GetDisplayName();
    char16_t text[256];
    FormatNamedText(text, GetText_TextmgrNPC(other->GetTeam() == GetTeam() ? kForAlly : kForEnemy), u"enemyname",
        name.c_str(), u"skillname", skill->name);
    pclClient->GetBalloons().ShowBalloon(handle, text);
}

// Those that stand on him: some begin with the movement, some when it strikes.
void cltBFCharClient::PlaySkillEffects(const MagicAnimationSet* set, bool atHit) const
{
    constexpr int32_t kOnCaster = 1;
    constexpr uint32_t kAtHit = 2;
    // Effect and place belong together by index. Without a set the loop does not run at all, so
    // the callers may pass null.
    for (size_t i = 0; set && i < std::size(set->effects); i++)
        if (set->effects[i] > 0 && set->places[i] == kOnCaster && TestEffectFlags(set->effects[i], kAtHit) == atHit)
            PlayEffect(set->effects[i]);
}

// Most heroes have one movement for what others do in three ways.
int32_t cltBFCharClient::GetDeedAction(const MagicAnimationSet* deed) const
{
    // For a plain hero movements 10 and 74 become kCast; the kinds excepted below keep theirs. A
    // missing deed, or one without a movement, gives kCast too.
    constexpr int32_t kOtherWays[] = { 10, 74 };
    const int32_t action = deed && deed->animation > 0 ? int32_t(deed->animation) : int32_t(kCast);
    const bool isPlain = HasAtb(KindFlag::HERO) && !IsKestroKind(GetKind()) && !IsSuperHeroBowKind(GetKind());
    return isPlain && std::ranges::count(kOtherWays, action) ? int32_t(kCast) : action;
}

// He says what he will do, gathers himself, walks up to whom he does not reach, and goes back to his place.
void cltBFCharClient::StepMagic()
{
    const int32_t magic = current.Parameter<int16_t>(0);
    const CMagicAttribute& store = pclLogic->GetMagicManager().GetStore();
    const MagicAnimationSet *const cast = store.GetAnimationSet1(magic), *const deed = store.GetAnimationSet2(magic);
    NiPoint3 aim;
    // False also when he casts on himself, so that he neither turns nor walks.
    const bool there = FindAim(aim) && target != GetCharId();
    switch (step)
    {
        case Step::Announce:
            AnnounceMagic(magic);
            if (there)
                FaceTo(aim);
            step = Step::Approach;
            // A magic without a movement for gathering skips the Cast step and goes on to the
            // approach.
            if (cast && cast->animation > 0)
            {
                PlaySkillEffects(cast, false);
                Play(cast->animation, kCast);
                animation->Restart();
                step = Step::Cast;
            }
            break;
        case Step::Cast:
            // The gathering is played through once before he sets out.
            if (animation->GetLoops() > 0)
                step = Step::Approach;
            break;
        case Step::Approach:
            if (there && !store.IsRangeMagic(magic) && !ComesNear(aim)) // some are cast from afar
                break;
            PlaySkillEffects(deed, false);
            Play(GetDeedAction(deed), kSwing);
            animation->Restart();
            step = Step::Act;
            break;
        case Step::Act:
            while (animation->TakeHit())
            {
                PlaySkillEffects(deed, true);
                // The count goes up at each hit, whichever way the test ends. An ordinary magic is
                // cast at the first hit alone.
                if (blows++ == 0 || IsSpecialBattleNumber(magic)) // over an area each blow is seen
                    CastMagic();
            }
            if (animation->GetLoops() > 0)
            {
                // The list belongs to this one cast; left standing it would give the next magic
                // the wrong victims.
                magicTargets.clear();
                step = Step::Return;
            }
            break;
        default:
            // Asks for the distance before walking, because WalkTo starts the running movement
            // even for one who is already home.
            if (const NiPoint3 home = CentreOf(GetCell());
                std::hypot(home.x - place.x, home.y - place.y) > 0.1f && !WalkUpTo(home))
                break;
            if (there)
                FaceTo(aim);
            Finish();
    }
}

bool cltBFCharClient::CreateMagic(int32_t magic, int32_t on, Point cell) const
{
    // A cell of the battlefield is two path cells wide and high, so cell 5, 7 becomes tile 10, 14.
    const MagicStartInfo start{ .magic = magic,
        .grade = GetGrade(),
        .battleType = sol->GetMemberType(),
        .caster = GetCharId(),
        .target = on,
        .key = GetOrderKey(),
        .tileX = 2 * cell.x, // in path cells
        .tileY = 2 * cell.y };
    return pclLogic->GetMagicManager().CreateMagic(start, false, true) >= 0;
}

void cltBFCharClient::ShowMagic(int32_t magic, int32_t on)
{
    const cltBFCharClient* const other = chars.GetFighter(on);
    if (other && !IsSpecialBattleNumber(magic))
        CreateMagic(magic, on, other->GetCell());
}

// Takes the prey nearest to the cell, counted in steps along x and y. For cell 5, 5 both 6, 7 and
// 8, 5 are 3 away, and the earlier one in the list wins. Those no longer on the field are passed
// over; if none is left the result is -1.
int32_t cltBFCharClient::FindAreaTarget(std::span<const BFPrey> prey, Point cell) const
{
    int32_t found = -1, min = INT32_MAX;
    for (const BFPrey& one : prey)
        if (const cltBFCharClient* const other = chars.GetFighter(one.character))
            if (const int32_t distance = std::abs(other->GetCell().x - cell.x) + std::abs(other->GetCell().y - cell.y);
                distance < min)
            {
                min = distance;
                found = one.character;
            }
    return found;
}

void cltBFCharClient::CastMagic()
{
    const int32_t magic = current.Parameter<int16_t>(0);
    const Point cell{ current.Parameter<int16_t>(4), current.Parameter<int16_t>(6) };
    std::vector<BFPrey> prey = magicTargets;
    // Without a list of victims the target of the order is the one victim.
    if (prey.empty())
        prey.push_back({ target, 100 });
    // Such a magic is made once for the whole area, at the victim nearest to its middle, and not
    // once for each.
    if (IsSpecialBattleNumber(magic))
        prey = { { FindAreaTarget(prey, cell), 100 } };
    bool shown = false;
    for (const BFPrey& one : prey)
        shown = CreateMagic(magic, one.character, cell) || shown;
    // With no magic to carry the results they are played at once, or the hit would not be seen.
    if (!shown)
        chars.PlayHitResults(GetOrderKey(), target);
}

// --- Being hit and falling -------------------------------------------------------------------------------------------

void cltBFCharClient::StepReaction()
{
    const int32_t action = current.kind == OrderKind::Evade ? kEvade : kStruck;
    // The first call starts the movement, the later ones find it running. If the model has none,
    // the order ends right here.
    const bool plays = animation->GetAction() == action || animation->Play(*displayKind, action);
    if (plays && animation->GetLoops() == 0)
        return;
    Finish();
}

// Waits for the fall to be played through, then makes him Dead once and does what goes with it. As
// the order changes, the messages and hints below are not repeated.
void cltBFCharClient::StepDying()
{
    Play(kDie);
    if (animation->GetLoops() == 0)
        return;
    current.Set(OrderKind::Dead, 0);
    busy = false;
    SetGuarding(false);
    if (autoMoving) // its flag would stand at the goal until somebody stops him
    {
        SetAutoMove(false);
        Room(chars).ShowGoalOnMainMap(*this);
    }
    chars.RemoveCharInfoOf(GetCharId());
    SendAnimationEnd(OrderKind::Die);
    // In mode 1 a user's fighter vanishes at once; a monster starts to fade by having its time
    // noted, at least 1 because 0 means no fading.
    if (IsUserControlled() && manager.GetRoom()->GetMode() == 1)
        SetAlpha(0);
    else if (HasAtb(KindFlag::MONSTER))
        deathFade = std::max(pclLogic->GetClock(), 1u);
    ShowHintOfFall(IsOwn() ? GetSquadSlot() : -1, GetSol()->GetLevel());
}

// A beast vanishes by and by; all others lie there until they are taken away.
void cltBFCharClient::StepDeathFade()
{
    constexpr float kTime = 2000;
    // After 500 milliseconds a quarter is gone and the alpha is 0.75. At 2000 the time is cleared,
    // and the alpha stays at 0.
    const float share = deathFade ? float(pclLogic->GetClock() - deathFade) / kTime : 0;
    if (deathFade)
        SetAlpha(std::max(1 - share, 0.f));
    if (share >= 1)
        deathFade = 0;
}

// For one who is already dead when he is made: he goes straight to Dead, so the report and the
// hint of StepDying are left out.
void cltBFCharClient::PlayDying()
{
    current.Set(OrderKind::Dead, 0);
    Play(kDie);
}

// --- Ships -----------------------------------------------------------------------------------------------------------

// The ship's commands name all who are aboard.
static void RefreshShipMenu()
{
    if (auto* const menu = pclClient->GetDialog<CFBattleFieldCommandMenuDlg>(); menu && menu->ShowsShip())
        menu->Refresh();
}

// The common rules decide first; if they refuse, nothing changes on the screen. Aboard, his model
// stays but is invisible, and ring, bars, name plate and sight go out because their methods ask
// IsInShip.
bool cltBFCharClient::InTransportShip(int32_t shipId)
{
    if (!cltBFCharCommon::InTransportShip(shipId))
        return false;
    SetAlpha(0);
    if (IsMyTeam())
        PlayEffect(u"EFT_BF_GETON");
    Room(chars).ShowCharOnMainMap(*this);
    RefreshShipMenu();
    return true;
}

bool cltBFCharClient::Process_OutTransportShip(int32_t shipId, const BFPosition& to)
{
    if (!cltBFCharCommon::Process_OutTransportShip(shipId, to))
        return false;
    SetAlpha(1);
    PlayEffect(u"EFT_BF_GETOFF");
    // The mark is worked out anew, as his turn may have begun or ended while he was aboard.
    ShowTurnMark();
    Room(chars).ShowCharOnMainMap(*this);
    RefreshShipMenu();
    return true;
}
