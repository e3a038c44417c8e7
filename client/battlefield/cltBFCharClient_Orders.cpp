// What a fighter does, order by order and step by step.
#include "base/NProfiler.h"
#include "core/Random.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/cltBulletManager.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/Orders.h"
#include "game/char/cltSolInfo.h"
#include "game/cltClient.h"
#include "game/common/CMagicMgr.h"
#include "game/common/cltAttackTypeInfoManager.h"
#include "game/world/cltEffectManager.h"
#include "net/records/BattleField.h"
#include "present/BattleAnimation.h"
#include "present/HintLine.h"

#include <algorithm>
#include <cmath>
#include <numbers>

enum Motion : int32_t
{
    kStand = 1,
    kBattleStand = 3,
    kRun = 6,
    kSwing = 7,
    kCast = 9,
    kHit = 11,
    kDie = 14,
    kTired = 15,
    kEvade = 31,
    kBattleRun = 32,
    kOnGuard = 33,
    kKneel = 62,
};

static cltBattleFieldRoomInfoClient& Room(cltBFCharManagerClient& chars) { return *chars.GetClientRoom(); }

ActionKey cltBFCharClient::GetOrderKey() const { return { current.target.id, current.target.x, current.target.y }; }

bool cltBFCharClient::Action()
{
    PROFILE("cltBFCharClient::Action");
    if (!kind)
        return false;
    HandTurnBack();
    if (IsDead() && current.kind != OrderKind::Die && current.kind != OrderKind::Dead && !busy &&
        !chars.HasPendingHit(GetCharId()))
    {
        ClearOrders();
        current.Set(OrderKind::Die, 0);
        busy = true;
        PlayKindSound(1);
    }
    TakeNextOrder();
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
        case OrderKind::TrapPlant: Play(kKneel, kBattleStand); break;
        case OrderKind::Dead: break;
        default: Finish();
    }
    UpdateModel();
    UpdateStatus();
    const bool seen = Room(chars).IsSeenByOwnTeam(*this);
    ShowBars(seen && chars.IsShowNames());
    return true;
}

void cltBFCharClient::Finish()
{
    current.Init();
    step = Step::None;
    busy = false;
}

void cltBFCharClient::Play(int32_t action, int32_t instead)
{
    if (displayKind && !animation->Play(*displayKind, action) && !animation->Play(*displayKind, instead))
        animation->Play(*displayKind, kStand);
}

// --- Turns -----------------------------------------------------------------------------------------------------------

// Who has acted, and stands still again, is through with his turn.
void cltBFCharClient::HandTurnBack()
{
    constexpr uint32_t kPause = 300;
    const bool still = current.kind == OrderKind::Wait || current.kind == OrderKind::Dead ||
                       current.kind == OrderKind::Guard || current.kind == OrderKind::TrapPlant;
    if (GetTurnState() != kBFActed || pclLogic->GetClock() - GetStateTime() <= kPause || !still || !orders.empty())
        return;
    CloseTurn(false);
}

void cltBFCharClient::CloseTurn(bool byPlayer)
{
    Room(chars).SendHopeToEndTurn(GetCharId(), byPlayer);
    SetTurnState(kBFTurnOver);
    turnHandedBack = true;
    ShowCellMark(kDoneMark);
    if (selected)
        SetSelected(true); // the light below him goes out
}

void cltBFCharClient::EndUnitTurn()
{
    if (IsMelee() && IsReadyState())
        chars.SendOrder({ .kind = kBFEndAction,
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
    if (current.kind == OrderKind::Rush || current.kind == OrderKind::Attack ||
        current.kind == OrderKind::AttackObject || current.kind == OrderKind::TrapPlant)
    {
        OnPlaceChanged();
        Finish();
    }
    SetGuarding(false);
}

void cltBFCharClient::SetGuarding(bool on)
{
    if (std::exchange(guarding, on) == on)
        return;
    PlayEffect(u"EFT_BF_GUARD", on);
    if (!on && current.kind == OrderKind::Guard)
        Finish();
}

void cltBFCharClient::SetAutoMove(bool on, Point goal)
{
    autoMoving = on;
    autoMoveGoal = goal;
    PlayEffect(u"EFT_BF_AUTOMOVE", on);
}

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

void cltBFCharClient::TakeNextOrder()
{
    cltOrderData order;
    if (current.kind == OrderKind::Guard && strikesBack && TakeAttackOrder(order))
    {
        second = current; // he is on his guard again afterwards
        busy = false;
        orders.push_front(order);
    }
    if (busy || !PopOrder(order))
        return;
    const bool down = current.kind == OrderKind::Die || current.kind == OrderKind::Dead;
    switch (order.kind)
    {
        case OrderKind::Stop:
        case OrderKind::Stop2:
            if (!down)
                Finish();
            return;
        case OrderKind::BeHit:
        case OrderKind::Evade:
            if (down || (current.kind != OrderKind::Wait && current.kind != OrderKind::BeHit &&
                            current.kind != OrderKind::Evade && current.kind != OrderKind::Guard))
                return;
            second = current.kind == OrderKind::Guard ? current : cltOrderData();
            current = order;
            *animation = {};
            return;
        case OrderKind::Rush:
            current = order;
            busy = true;
            pathStep = 0;
            lastStep = pclLogic->GetClock();
            return;
        case OrderKind::Attack:
        case OrderKind::AttackObject:
            current = order;
            busy = true;
            step = Step::Approach;
            target = order.kind == OrderKind::Attack ? order.Parameter<int16_t>(0) : -1;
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
        case OrderKind::TrapPlant: current = order; return;
        case OrderKind::TrapCancel:
        case OrderKind::TrapSuccess: Finish(); return;
        case OrderKind::IntoShip: InTransportShip(order.Parameter<int32_t>(0)); return;
        case OrderKind::OutOfShip: Process_OutTransportShip(order.Parameter<int32_t>(4), GetPosition()); return;
        default: return;
    }
}

// --- Standing and walking --------------------------------------------------------------------------------------------

void cltBFCharClient::StepWaiting()
{
    const bool tired = GetLife() < GetMaxLife() / 3;
    Play(pose ? pose : tired ? int32_t(kTired) : int32_t(kBattleStand), kBattleStand);
}

void cltBFCharClient::PlayResult(bool won) { pose = won ? kStand : kTired; }

void cltBFCharClient::SetPath(std::vector<Point> cells) { path = std::move(cells); }

// True when he is there. He turns while he goes, and goes slower meanwhile.
bool cltBFCharClient::WalkTo(const NiPoint3& goal, float stride)
{
    constexpr uint32_t kLongest = 100;
    constexpr float kTurnTime = 300, kPi = std::numbers::pi_v<float>, kFacing = 0.35f, kNear = 1;
    const auto time = float(std::min(pclLogic->GetClock() - lastStep, kLongest));
    lastStep = pclLogic->GetClock();
    const float x = goal.x - place.x, y = goal.y - place.y, distance = std::hypot(x, y);
    const float wanted = distance > 0.01f ? WrapAngle(std::atan2(-x, -y)) : yaw;
    if (const float before = yaw; distance > kNear)
        TurnYawToward(before, wanted, time * kPi / kTurnTime, yaw);
    else
        yaw = wanted;
    const bool facingIt = std::abs(std::remainder(yaw - wanted, 2 * kPi)) < kFacing;
    const float reach = stride * time / 1000 * (facingIt ? 1 : 0.5f);
    Play(kBattleRun, kRun);
    if (distance <= reach)
    {
        place = goal;
        return true;
    }
    place.x += x / distance * reach;
    place.y += y / distance * reach;
    return false;
}

void cltBFCharClient::StepRush()
{
    constexpr float kSpeed = 10; // units a second
    if (pathStep < path.size() && WalkTo(CentreOf(path[pathStep]), kSpeed))
        pathStep++;
    if (pathStep < path.size())
        return;
    path.clear();
    OnPlaceChanged();
    Finish();
    chars.ApplyInfosOf(GetOrderKey());
    chars.MarkForRefresh();
}

// --- Striking --------------------------------------------------------------------------------------------------------

bool cltBFCharClient::FindAim(NiPoint3& aim) const
{
    if (current.kind == OrderKind::AttackObject)
    {
        const cltBFOBJUnit* const object =
            manager.GetRoom()->GetObject(current.Parameter<int32_t>(0), current.Parameter<int32_t>(4));
        const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
        if (!object || !world)
            return false;
        const BFPosition cell = object->NearestCell(GetCell().x, GetCell().y);
        aim = world->GetTerrain()->GetCellCenterPosition({ cell.x, cell.y });
        return true;
    }
    if (const auto* const other = chars.GetFighter(target))
    {
        aim = other->place;
        return true;
    }
    const Point cell{ current.Parameter<int16_t>(4), current.Parameter<int16_t>(6) };
    if (current.kind != OrderKind::Magic || cell.x < 0 || cell.y < 0)
        return false;
    aim = CentreOf(cell);
    return true;
}

void cltBFCharClient::StepAttack()
{
    constexpr float kWalk = 12, kReach = 2.6f;
    NiPoint3 aim;
    const bool there = FindAim(aim);
    switch (step)
    {
        case Step::Approach:
            if (!there)
                step = Step::Return;
            else if (!IsMelee() || std::hypot(aim.x - place.x, aim.y - place.y) <= kReach * float(GetCellWidth()) ||
                     WalkTo(aim, kWalk))
                BeginSwing();
            break;
        case Step::Act:
            while (animation->TakeHit())
                Strike(blows++);
            if (animation->GetLoops() == 0)
                break;
            if (++swingsDone < swings && there)
                BeginSwing();
            else
                step = Step::Return;
            break;
        default:
            if (!WalkTo(CentreOf(GetCell()), kWalk))
                break;
            if (there)
                FaceTo(aim);
            chars.ApplyInfosOf(GetOrderKey()); // whatever has not been seen yet
            SendAnimationEnd(OrderKind::Attack);
            Finish();
            if (second.kind == OrderKind::Guard)
                current = std::exchange(second, {});
    }
}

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
    animation->Restart();
    step = Step::Act;
}

void cltBFCharClient::Strike(int32_t blow)
{
    ActionKey key = GetOrderKey();
    if (swings > 1 && blow == 0)
        chars.SplitMultiHitInfo(key, swings);
    if (swings > 1)
        key.b = int16_t(blow);
    NiPoint3 aim;
    const BFAttackTypeInfo* const type = GetAttackInfo();
    if (type && type->rangeClass != 1 && type->bullet > 0 && FindAim(aim))
    {
        const NiPoint3 from = GetWorldPosition();
        if (pclLogic->GetBulletManager()->Fire(type->bullet, key, GetCharId(), 0,
                { GetCharId(), 0, from.x, from.y, from.z }, target, { target, 0, aim.x, aim.y, aim.z + 1 }, 100, 0, 0))
            return;
    }
    chars.PlayHitResults(key, target);
}

// --- Magic -----------------------------------------------------------------------------------------------------------

void cltBFCharClient::StepMagic()
{
    const int32_t magic = current.Parameter<int16_t>(0);
    const CMagicAttribute& store = pclLogic->GetMagicManager()->GetStore();
    NiPoint3 aim;
    if (step == Step::Announce)
    {
        if (FindAim(aim) && target != GetCharId())
            FaceTo(aim);
        const MagicAnimationSet* const cast = store.GetAnimationSet1(magic);
        step = Step::Approach;
        if (cast && cast->animation > 0)
        {
            Play(cast->animation, kCast);
            animation->Restart();
            return;
        }
    }
    if (step == Step::Approach)
    {
        const MagicAnimationSet* const cast = store.GetAnimationSet1(magic);
        while (cast && cast->animation > 0 && animation->TakeHit())
            PlayMagicEffects(GetHandle(), cast);
        if (cast && cast->animation > 0 && animation->GetLoops() == 0)
            return;
        const MagicAnimationSet* const deed = store.GetAnimationSet2(magic);
        Play(deed && deed->animation > 0 ? int32_t(deed->animation) : int32_t(kCast), kSwing);
        animation->Restart();
        step = Step::Act;
    }
    while (animation->TakeHit())
        if (blows++ == 0)
        {
            PlayMagicEffects(GetHandle(), store.GetAnimationSet2(magic));
            CastMagic();
        }
    if (animation->GetLoops() > 0)
        Finish();
}

void cltBFCharClient::CastMagic()
{
    const int32_t magic = current.Parameter<int16_t>(0);
    const Point cell{ current.Parameter<int16_t>(4), current.Parameter<int16_t>(6) };
    std::vector<BFPrey> prey = std::exchange(magicTargets, {});
    if (prey.empty())
        prey.push_back({ target, 100 });
    bool shown = false;
    for (const BFPrey& one : prey)
    {
        const MagicStartInfo start{ .magic = magic,
            .grade = sol->GetGrade(),
            .battleType = sol->GetMemberType(),
            .caster = GetCharId(),
            .target = one.character,
            .key = GetOrderKey(),
            .tileX = 2 * cell.x, // in path cells
            .tileY = 2 * cell.y };
        shown = pclLogic->GetMagicManager()->CreateMagic(start, false, true) >= 0 || shown;
    }
    if (!shown)
        chars.PlayHitResults(GetOrderKey(), target);
}

// --- Being hit and falling -------------------------------------------------------------------------------------------

void cltBFCharClient::StepReaction()
{
    const int32_t action = current.kind == OrderKind::Evade ? kEvade : kHit;
    const bool plays = animation->GetAction() == action || animation->Play(*displayKind, action);
    if (plays && animation->GetLoops() == 0)
        return;
    Finish();
    if (second.kind == OrderKind::Guard)
        current = std::exchange(second, {});
}

// What falls tells a beginner something: about his mercenaries, or about the enemy's.
static void TellBeginner(const cltBFCharClient& fallen)
{
    constexpr int32_t grownUp = 10, ownHints[] = { 151, 152 }, enemyHint = 153;
    if (!fallen.GetSol() || fallen.GetSol()->GetLevel() >= grownUp)
        return;
    if (!fallen.IsOwn())
        return ShowHint(enemyHint);
    for (const int32_t hint : ownHints)
        if (fallen.GetSquadSlot() > 0)
            ShowHint(hint);
}

void cltBFCharClient::StepDying()
{
    Play(kDie);
    if (animation->GetLoops() == 0)
        return;
    current.Set(OrderKind::Dead, 0);
    busy = false;
    SetGuarding(false);
    SendAnimationEnd(OrderKind::Die);
    if (!IsUserControlled() || !manager.GetRoom()->KeepsBodies())
        SetAlpha(0);
    TellBeginner(*this);
}

void cltBFCharClient::PlayDying()
{
    current.Set(OrderKind::Dead, 0);
    Play(kDie);
}

// --- Ships -----------------------------------------------------------------------------------------------------------

bool cltBFCharClient::InTransportShip(int32_t shipId)
{
    if (!cltBFCharCommon::InTransportShip(shipId))
        return false;
    SetAlpha(0);
    if (IsMyTeam())
        PlayEffect(u"EFT_BF_GETON");
    Room(chars).ShowCharOnMainMap(*this);
    return true;
}

bool cltBFCharClient::Process_OutTransportShip(int32_t shipId, const BFPosition& to)
{
    if (!cltBFCharCommon::Process_OutTransportShip(shipId, to))
        return false;
    SetAlpha(1);
    PlayEffect(u"EFT_BF_GETOFF");
    Room(chars).ShowCharOnMainMap(*this);
    return true;
}
