// How characters get about: from cell to cell along a way, and the own one freely by the keys. The server hears of each
// new cell.
#include "engine/world/GridUnits.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battlefield/cltBattleGroundIndunCommon.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/KeyWalk.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/common/cltKindInfo.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "net/records/HeroPos.h"
#include "present/managers/GridPathFinder.h"

#include <algorithm>
#include <cstdlib>

namespace
{
    enum Action : int32_t
    {
        kWalk = 5,
        kRun = 6,
        kSwim = 27,
        kSwimBack = 28,
    };
    constexpr uint32_t kBack = 0x01;
    constexpr int32_t kHasteTimer = 2;
    constexpr float kPi = 3.14f;   // as precise as turning needs to be
    constexpr float kBorder = 50;  // percent: a cell leads from -50 over 0, its middle, to 50
    constexpr float kRunSpeed = 5; // of the world's units, in a second

    NWorldManager* World() { return GetWorldManager(kFieldWorld); }

    int32_t Distance(Point a, Point b) { return std::max(std::abs(a.x - b.x), std::abs(a.y - b.y)); }
}

bool cltCharClient::IsOwn() const { return slot == kOwnSlot; }

Point cltCharClient::GetTile() const { return { GetMapX(), GetMapY() }; }

void cltCharClient::EnterTile(Point tile)
{
    if (tile == GetTile())
        return;
    person->SetMapX(int16_t(tile.x));
    person->SetMapY(int16_t(tile.y));
    positionPending = IsOwn();
}

// --- Along a way -----------------------------------------------------------------------------------------------------

bool cltCharClient::FindWay()
{
    Point points[GridPathFinder::kMaxPoints];
    int32_t count = GridPathFinder::kMaxPoints;
    const Point tile = GetTile(), goal = { destinationX, destinationY };
    pclLogic->GetPathFinder()->FindPath(this, tile, goal, points, count);
    path.assign(points, points + count); // the last one is the next
    pathGoal = goal;
    if (!path.empty() && path.back() == tile)
        path.pop_back();
    return !path.empty() && Distance(path.back(), tile) == 1;
}

// Percent of a cell in 50 milliseconds. Others hurry when they are behind what the server says; the own character runs
// as fast as by the keys.
float cltCharClient::GetWalkSpeed() const
{
    constexpr float run = 100 * kRunSpeed / kHalfCellSize / 20;
    if (IsOwn())
        return run;
    if (identity.unique <= cltCharManager::kPlayers)
        return 10 + 14 * float(std::min(path.empty() ? 0 : Distance(path.front(), GetTile()), 10));
    static constexpr float speeds[] = { 5, 5, 5, 7, 10, 15, 20, 25, 25, 30, 35 };
    return speeds[std::min(Distance({ destinationX, destinationY }, GetTile()), 10)];
}

int32_t cltCharClient::StepMove(int32_t)
{
    enum Result : int32_t
    {
        kMoving = 0,
        kArrived = 1,
    };
    if (!HasFlag64Pair(uint64_t(KindFlag::MOVE)) || !map)
        return kArrived;
    const uint32_t now = pclLogic->GetClock();
    float left = GetWalkSpeed() * float(std::min(now - moveClock, 100u)) / 50;
    moveClock = now;
    SetAnimation(HasFlag64Pair(uint64_t(KindFlag::RUNDEFAULT)) ? kRun : kWalk, 0);
    StepAnimation();

    // What a frame leaves over goes into the next cell: the step is even however long frames are.
    while (true)
    {
        if (moveProgress == 0 && !StartCell())
        {
            MoveModelToTile();
            return kArrived;
        }
        if (left <= 0)
            break;
        const float room = (moveProgress < 0 ? 0 : kBorder) - moveProgress, step = std::min(left, room);
        moveProgress += step;
        left -= step;
        if (moveProgress < kBorder)
            continue;
        moveProgress = -kBorder;
        EnterTile(moveTo);
    }
    MoveModelToTile();
    return kMoving;
}

// On the middle of a cell. False: the character has arrived, or there is no way on.
bool cltCharClient::StartCell()
{
    if (pendingDestination)
        SetDestination(pendingDestination->x, pendingDestination->y);
    pendingDestination.reset();
    const Point tile = GetTile(), goal = { destinationX, destinationY };
    while (!path.empty() && path.back() == tile)
        path.pop_back();
    if (tile == goal || ((path.empty() || goal != pathGoal) && !FindWay()) ||
        IsTileBlocked(path.back().x, path.back().y))
        return path.clear(), false;
    stepStart = worldPos; // who walked by the keys may stand beside the middle
    moveTo = path.back();
    FaceTile(moveTo.x, moveTo.y);
    return true;
}

void cltCharClient::SetFourValues(int32_t fromX, int32_t fromY, int32_t toX, int32_t toY)
{
    if (NWorldManager* world = World())
        stepStart = world->GetPath()->GetPathCellCenter(CellKey(fromX, fromY));
    moveTo = { toX, toY };
}

// Between two cells while a step is under way; else the character stands where it was left.
void cltCharClient::MoveModelToTile()
{
    NWorldManager* world = World();
    if (!world)
        return;
    if (moveProgress != 0)
    {
        const NiPoint3 end = world->GetPath()->GetPathCellCenter(CellKey(moveTo.x, moveTo.y));
        worldPos = stepStart + (end - stepStart) * ((moveProgress < 0 ? moveProgress + 100 : moveProgress) / 100);
        return;
    }
    const CellKey tile(GetMapX(), GetMapY());
    if (!(world->GetPath()->WorldToPathCell(worldPos) == tile))
        worldPos = world->GetPath()->GetPathCellCenter(tile);
}

void cltCharClient::FaceTile(int32_t x, int32_t y)
{
    if (NWorldManager* world = World())
        yaw = world->GetChars()->GetYawToPoint(modelKey, world->GetPath()->GetPathCellCenter(CellKey(x, y)));
}

void cltCharClient::SetPendingDestination(int32_t x, int32_t y) { pendingDestination = Point{ x, y }; }

bool cltCharClient::AddVisitedTile(int32_t x, int32_t y)
{
    constexpr size_t kKept = 10;
    if (HasVisitedTile(x, y))
        return false;
    if (visited.size() == kKept)
        visited.erase(visited.begin());
    visited.push_back({ x, y });
    return true;
}

bool cltCharClient::HasVisitedTile(int32_t x, int32_t y) const
{
    return std::find(visited.begin(), visited.end(), Point{ x, y }) != visited.end();
}

// --- By the keys -----------------------------------------------------------------------------------------------------

bool cltCharClient::CanTakeOrder()
{
    const bool rests = status.motion != 0; // sits or lies
    return currentOrder.kind != OrderKind::Die && currentOrder.kind != OrderKind::Dead && !rests;
}

void cltCharClient::SetDirectionBits(const cltOrderData& order)
{
    moveBits = uint32_t(order.Parameter<int16_t>(0));
    rushGoal = { int32_t(order.Parameter<float>(4)), int32_t(order.Parameter<float>(8)) };
    rushClock = pclLogic->GetClock();
}

void cltCharClient::SetMoveBits(uint32_t bits)
{
    if (!CanTakeOrder())
        return;
    if (bits && currentOrder.kind != OrderKind::Rush)
    {
        path.clear();
        moveProgress = 0;
        currentOrder.Set(OrderKind::Rush, 0);
        rushClock = pclLogic->GetClock();
    }
    moveBits = bits;
}

void cltCharClient::TurnByKey(int32_t key)
{
    constexpr int32_t kTurnLeft = 4;
    if (!CanTakeOrder())
        return;
    const uint32_t now = pclLogic->GetClock();
    const float step = float(std::min(now - turnClock, 100u)) * kPi / 1500;
    turnClock = now;
    AddYaw(key == kTurnLeft ? -step : step);
}

// Others run straight to where the server saw them. True when they are there.
bool cltCharClient::StepRush()
{
    NWorldManager* const world = World();
    if (!world || !map)
        return true;
    SetAnimation(kindInfo->GetAnimations().FindPlayableAction(IsInWater() ? kSwim : kRun), 0);
    StepAnimation();
    const uint32_t now = pclLogic->GetClock();
    const float step = float(std::min(now - rushClock, 150u)) / 1000 * kRunSpeed;
    rushClock = now;

    const NTPathManager& cells = *world->GetPath();
    const NiPoint3 goal = cells.GetPathCellCenter(CellKey(rushGoal.x, rushGoal.y));
    const NiPoint3 way{ goal.x - worldPos.x, goal.y - worldPos.y, 0 };
    const float distance = way.Length();
    if (distance > step)
        yaw = world->GetChars()->GetYawToPoint(modelKey, goal);
    worldPos = distance > step ? worldPos + way * (step / distance) : goal;
    const CellKey cell = cells.WorldToPathCell(worldPos);
    EnterTile({ cell.x, cell.y });
    return distance <= step;
}

// On a battleground nobody leaves his place before the match begins.
static bool AwaitsMatchStart(const cltCharStatus& status)
{
    const auto* const grounds = pclClient ? pclClient->GetBattleGround() : nullptr;
    return status.Test(cltCharStatus::Battleground) &&
           !(grounds && grounds->IsInBattleGround(cltBattleGroundIndunCommon::kFighting));
}

// True when there is nothing more to do.
bool cltCharClient::ProcessMoveBits()
{
    if (!IsOwn())
        return StepRush();
    const uint32_t bits = WithoutOppositeKeys(moveBits);
    NWorldManager* world = World();
    if (!bits || !map || !world || GetInHouse() || AwaitsMatchStart(GetStatus()))
        return true;

    const bool back = bits & kBack;
    int32_t action = FindKeyWalkAction(bits);
    if (IsInWater())
        action = back ? kSwimBack : kSwim;
    else if (!HasFlag64Pair(uint64_t(KindFlag::RUNDEFAULT)))
        action = kWalk;
    SetAnimation(kindInfo->GetAnimations().FindPlayableAction(action), 0);
    StepAnimation();

    const uint32_t now = pclLogic->GetClock();
    constexpr uint8_t kSeat = 1; // a kind of mounts; two of them hardly move
    const auto elapsed = float(std::min(now - rushClock, 150u));
    float step = elapsed / 1000 * kRunSpeed;
    rushClock = now;
    if (const EffectTimer& haste = *GetEffectTimer(kHasteTimer); haste.running)
        step *= 1 + float(haste.value) / 100;
    step *= 1 + float(std::max(person->GetMaster().GetEquipmentValue(), 0)) / 100;
    if (back || IsInWater())
        step = std::max(step / 2, 0.025f);
    if (GetRideKind() == kSeat && (GetRideSubKind() == 4 || GetRideSubKind() == 9))
        step = std::min(elapsed / 2000, 0.1f);

    const NiPoint3 way = GetKeyWalkStep(bits, yaw, step);

    // Along the wall where the way is blocked.
    for (const NiPoint3& move : { way, NiPoint3{ way.x, 0, 0 }, NiPoint3{ 0, way.y, 0 } })
    {
        const NiPoint3 place = worldPos + move;
        const CellKey tile = world->GetPath()->WorldToPathCell(place);
        const Point cell = { tile.x, tile.y };
        if (!map->IsInMap(cell.x, cell.y) || (cell != GetTile() && IsTileBlocked(cell.x, cell.y)))
            continue;
        worldPos = place;
        EnterTile(cell);
        break;
    }
    return false;
}
