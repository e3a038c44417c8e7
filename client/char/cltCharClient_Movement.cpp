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
#include "game/char/cltKindInfo.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "net/records/EventContents.h"
#include "net/records/HeroPos.h"
#include "present/managers/CutSceneManager.h"
#include "present/managers/GridPathFinder.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

namespace
{
    enum Action : int32_t
    {
        kStand = 1,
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
    const Point before = GetTile();
    if (tile == before)
        return;
    directionBits = (tile.x > before.x ? 0x40u : 0) | (tile.x < before.x ? 0x04u : 0) |
                    (tile.y > before.y ? 0x01u : 0) | (tile.y < before.y ? 0x10u : 0);
    person->SetMapX(int16_t(tile.x));
    person->SetMapY(int16_t(tile.y));
    positionPending = IsOwn();
}

// --- Where to --------------------------------------------------------------------------------------------------------

static bool IsWalk(OrderKind order)
{
    return order == OrderKind::Move || order == OrderKind::MoveAndFinish || order == OrderKind::Rush;
}

void cltCharClient::BeginWalk(Walk next)
{
    EndStep();
    if (next.keys || next.partner || next.far.active)
        StandUp();
    walk = std::move(next);
    walk.far.stretchStart = walk.far.stretchGoal = { -1, -1 }; // one that goes on begins here
    if (IsWalk(currentOrder.kind))
        currentOrder.Init();
    if (IsWalk(pendingOrder.kind))
        pendingOrder.Init();
}

// Who is between two cells stands in the one where he is seen.
void cltCharClient::EndStep()
{
    NWorldManager* const world = IsBetweenCells() ? World() : nullptr;
    walk.step = {};
    if (!world || !person)
        return;
    const CellKey seen = world->GetPath().WorldToPathCell(worldPos);
    if (Point{ seen.x, seen.y } == GetTile() || IsTileBlocked(seen.x, seen.y))
        return;
    const bool held = tileHeld;
    LeaveTile();
    person->SetMapX(int16_t(seen.x));
    person->SetMapY(int16_t(seen.y));
    if (held)
        OccupyTile();
}

bool cltCharClient::IsBetweenCells() const { return walk.step.progress != 0; }

// --- Along a way -----------------------------------------------------------------------------------------------------

bool cltCharClient::FindWay()
{
    Point points[GridPathFinder::kMaxPoints];
    int32_t count = GridPathFinder::kMaxPoints;
    const Point tile = GetTile(), goal = { destinationX, destinationY };
    pclLogic->GetPathFinder().FindPath(this, tile, goal, points, count);
    std::vector<Point>& path = walk.step.path;
    path.assign(points, points + count); // the last one is the next
    walk.step.pathGoal = goal;
    if (!path.empty() && path.back() == tile)
        path.pop_back();
    return !path.empty() && Distance(path.back(), tile) == 1;
}

// What makes him faster than others, by the keys and on a way that he finds himself.
float cltCharClient::GetHaste() const
{
    const EffectTimer& haste = *GetEffectTimer(kHasteTimer);
    return (haste.running ? 1 + float(haste.value) / 100 : 1) *
           (1 + float(std::max(person->GetMaster().GetEquipmentValue(), 0)) / 100);
}

// Percent of a cell in 50 milliseconds. Others hurry when they are behind what the server says; the own character runs
// as fast as by the keys.
float cltCharClient::GetWalkSpeed() const
{
    constexpr float run = 100 * kRunSpeed / kHalfCellSize / 20;
    const std::vector<Point>& path = walk.step.path;
    if (IsOwn())
        return run * GetHaste();
    if (identity.unique.value <= cltCharManager::kPlayers)
        return 10 + 14 * float(std::min(path.empty() ? 0 : Distance(path.front(), GetTile()), 10));
    static constexpr float speeds[] = { 5, 5, 5, 7, 10, 15, 20, 25, 25, 30, 35 };
    return speeds[std::min(Distance({ destinationX, destinationY }, GetTile()), 10)];
}

// On a battleground nobody leaves his place before the match begins.
static bool AwaitsMatchStart(const cltCharStatus& status)
{
    return status.Test(cltCharStatus::Battleground) &&
           !pclClient->GetBattleGround().IsInBattleGround(cltBattleGroundIndunCommon::kFighting);
}

int32_t cltCharClient::StepMove(int32_t)
{
    enum Result : int32_t
    {
        kMoving = 0,
        kArrived = 1,
    };
    if (!HasKindFlag(KindFlag::MOVE) || !map || (IsOwn() && AwaitsMatchStart(status)))
        return kArrived;
    const uint32_t now = pclLogic->GetClock();
    float left = GetWalkSpeed() * float(std::min(now - moveClock, 100u)) / 50;
    moveClock = now;
    if (IsOwn() && pclClient->GetCutScenes().IsPlaying()) // he goes on after it
    {
        SetAnimation(kindInfo->GetAnimations().FindPlayableAction(kStand), 0);
        StepAnimation();
        return kMoving;
    }
    const bool runs = HasKindFlag(KindFlag::RUNDEFAULT) || status.Test(CharState::Runs);
    SetAnimation(kindInfo->GetAnimations().FindPlayableAction(runs ? kRun : kWalk), 0);
    StepAnimation();

    float& progress = walk.step.progress;
    // What a frame leaves over goes into the next cell: the step is even however long frames are.
    while (true)
    {
        if (progress == 0 && !StartCell())
        {
            MoveModelToTile();
            return kArrived;
        }
        if (left <= 0)
            break;
        const float room = (progress < 0 ? 0 : kBorder) - progress, part = std::min(left, room);
        progress += part;
        left -= part;
        if (NWorldManager* const world = progress == 0 ? World() : nullptr)
            worldPos = world->GetPath().GetPathCellCenter(CellKey(GetMapX(), GetMapY()));
        if (progress < kBorder)
            continue;
        progress = -kBorder;
        EnterTile(walk.step.to);
    }
    MoveModelToTile();
    return kMoving;
}

// On the middle of a cell, or wherever another walk has left him. False: the character has arrived, or there is no way
// on.
bool cltCharClient::StartCell()
{
    Walk::Step& step = walk.step;
    const Point tile = GetTile(), goal = { destinationX, destinationY };
    while (!step.path.empty() && step.path.back() == tile)
        step.path.pop_back();
    if (tile == goal || ((step.path.empty() || goal != step.pathGoal) && !FindWay()) ||
        IsTileBlocked(step.path.back().x, step.path.back().y))
    {
        step.path.clear();
        return false;
    }
    step.to = step.path.back();
    step.from = worldPos;
    FaceTile(step.to.x, step.to.y);
    if (NWorldManager* const world = World())
    {
        // Who is nearer to the next cell than its neighbour's middle has gone a part of the way.
        const NTPathManager& cells = world->GetPath();
        const NiPoint3 end = cells.GetPathCellCenter(CellKey(step.to.x, step.to.y));
        const auto wayFrom = [&](const NiPoint3& place) { return std::hypot(end.x - place.x, end.y - place.y); };
        const float gone = 1 - wayFrom(worldPos) / wayFrom(cells.GetPathCellCenter(CellKey(tile.x, tile.y)));
        constexpr float least = 0.01f;
        if (gone > least)
        {
            step.progress = std::min(gone * 100, kBorder - 1);
            step.from = end + (worldPos - end) * (100 / (100 - step.progress));
        }
    }
    return true;
}

void cltCharClient::SetFourValues(int32_t fromX, int32_t fromY, int32_t toX, int32_t toY)
{
    if (NWorldManager* world = World())
        walk.step.from = world->GetPath().GetPathCellCenter(CellKey(fromX, fromY));
    walk.step.to = { toX, toY };
}

// Between two cells while a step is under way; else the character stands where it was left.
void cltCharClient::MoveModelToTile()
{
    NWorldManager* world = World();
    if (!world)
        return;
    if (const Walk::Step& step = walk.step; IsBetweenCells())
    {
        const NiPoint3 end = world->GetPath().GetPathCellCenter(CellKey(step.to.x, step.to.y));
        worldPos = step.from + (end - step.from) * ((step.progress < 0 ? step.progress + 100 : step.progress) / 100);
        return;
    }
    const CellKey tile(GetMapX(), GetMapY());
    if (!(world->GetPath().WorldToPathCell(worldPos) == tile))
        worldPos = world->GetPath().GetPathCellCenter(tile);
}

void cltCharClient::FaceTile(int32_t x, int32_t y)
{
    if (NWorldManager* world = World())
        yaw = world->GetChars().GetYawToPoint(modelKey, world->GetPath().GetPathCellCenter(CellKey(x, y)));
}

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

bool cltCharClient::IsFallen() const
{
    return currentOrder.kind == OrderKind::Die || currentOrder.kind == OrderKind::Dead;
}

bool cltCharClient::CanTakeOrder() const
{
    const bool rests = status.motion != 0; // sits or lies
    return !IsFallen() && !rests;
}

void cltCharClient::SetDirectionBits(const cltOrderData& order)
{
    walk.keys = uint32_t(order.Parameter<int16_t>(0));
    walk.rush = Point{ int32_t(order.Parameter<float>(4)), int32_t(order.Parameter<float>(8)) };
    rushClock = pclLogic->GetClock();
}

void cltCharClient::SetMoveBits(uint32_t bits)
{
    if (IsFallen() || (!bits && walk.rush))
        return;
    if (bits && (currentOrder.kind != OrderKind::Rush || walk.rush))
    {
        BeginWalk({ .keys = bits });
        currentOrder.Set(OrderKind::Rush, 0);
        rushClock = pclLogic->GetClock();
    }
    walk.keys = bits;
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

// Straight to where the server says. True when he is there.
bool cltCharClient::StepRush()
{
    NWorldManager* const world = World();
    if (!world || !map || !walk.rush)
        return true;
    SetAnimation(kindInfo->GetAnimations().FindPlayableAction(IsInWater() ? kSwim : kRun), 0);
    StepAnimation();
    const uint32_t now = pclLogic->GetClock();
    const float step = float(std::min(now - rushClock, 150u)) / 1000 * kRunSpeed;
    rushClock = now;

    const NTPathManager& cells = world->GetPath();
    const NiPoint3 goal = cells.GetPathCellCenter(CellKey(walk.rush->x, walk.rush->y));
    const NiPoint3 way{ goal.x - worldPos.x, goal.y - worldPos.y, 0 };
    const float distance = way.Length();
    if (distance > step)
        yaw = world->GetChars().GetYawToPoint(modelKey, goal);
    worldPos = distance > step ? worldPos + way * (step / distance) : goal;
    const CellKey cell = cells.WorldToPathCell(worldPos);
    EnterTile({ cell.x, cell.y });
    if (distance > step)
        return false;
    walk.rush.reset();
    return true;
}

// True when there is nothing more to do.
bool cltCharClient::ProcessMoveBits()
{
    if (!IsOwn() || walk.rush)
        return StepRush();
    const uint32_t bits = WithoutOppositeKeys(walk.keys);
    NWorldManager* world = World();
    const bool isScene = pclClient->GetCutScenes().IsPlaying();
    if (!bits || !map || !world || GetInHouse() || AwaitsMatchStart(GetStatus()) || isScene)
        return true;

    const bool back = bits & kBack;
    int32_t action = FindKeyWalkAction(bits);
    if (IsInWater())
        action = back ? kSwimBack : kSwim;
    else if (!HasKindFlag(KindFlag::RUNDEFAULT))
        action = kWalk;
    SetAnimation(kindInfo->GetAnimations().FindPlayableAction(action), 0);
    StepAnimation();

    const uint32_t now = pclLogic->GetClock();
    constexpr int32_t flowers = 1; // an event whose players creep up on somebody
    const auto elapsed = float(std::min(now - rushClock, 150u));
    float step = elapsed / 1000 * kRunSpeed;
    rushClock = now;
    step *= GetHaste();
    if (back || IsInWater())
        step = std::max(step / 2, 0.025f);
    const EventContents& event = hero.eventContents;
    if (event.type == flowers && (event.part == EventContentsPart::kPlays || event.part == EventContentsPart::kOut))
        step = std::min(elapsed / 2000, 0.1f);

    constexpr int32_t line = 10'347; // on the ground: only who plays crosses it
    const bool staysBehind = event.part == EventContentsPart::kJoined || event.part == EventContentsPart::kWon ||
                             event.part == EventContentsPart::kWonToo;
    const NiPoint3 way = GetKeyWalkStep(bits, yaw, step);

    // Along the wall where the way is blocked.
    for (const NiPoint3& move : { way, NiPoint3{ way.x, 0, 0 }, NiPoint3{ 0, way.y, 0 } })
    {
        const NiPoint3 place = worldPos + move;
        const CellKey tile = world->GetPath().WorldToPathCell(place);
        const Point cell = { tile.x, tile.y };
        if (!map->IsInMap(cell.x, cell.y) || (cell != GetTile() && IsTileBlocked(cell.x, cell.y)) ||
            (staysBehind && map->GetFieldObjectAt(cell.x, cell.y) == line))
            continue;
        worldPos = place;
        EnterTile(cell);
        break;
    }
    return false;
}
