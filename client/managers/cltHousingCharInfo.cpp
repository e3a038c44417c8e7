/*
 * Drives one figure in the house: the player, a guest, an employee or another inhabitant, told
 * apart by slot. SetPersonInfo makes the model and its helpers, Release gives them back. Orders
 * wait in a single place, waiting, until Action moves them to current, runs them and shows the
 * outcome. tile is the cell the figure counts as standing on, place the exact spot; walking
 * changes place at each step and tile only on entering a cell. Action must be called regularly,
 * since walking, strolling and head marks all go by the clock.
 */
#include "present/managers/cltHousingCharInfo.h"

#include "core/Format.h"
#include "core/Random.h"
#include "dialogs/housing/CFHouseCraftDlg.h"
#include "dialogs/housing/CFHouseCraftSkillDlg.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "dialogs/login/cltFProgressBarDlg.h"
#include "engine/char3d/N3DCAppearanceInfo.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/char/CharActions.h"
#include "game/char/GameMaster.h"
#include "game/char/KeyWalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/MarkHead.h"
#include "game/char/MatchEntries.h"
#include "game/char/Orders.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltEmoManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NGuildUnit.h"
#include "game/housing/HouseMessages.h"
#include "game/housing/NActor.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/world/cltEffectManager.h"
#include "present/CharAnimation.h"
#include "present/cltCharChatBalloon.h"
#include "present/cltCharHeadMark.h"
#include "present/cltShapeManager.h"
#include "present/cltTextMotion.h"
#include "present/managers/GridPathFinder.h"
#include "present/managers/cltHousingCharManager.h"

#include <algorithm>
#include <cmath>
#include <iterator>

enum HouseAction : int32_t
{
    // Sitting and lying each take two movements, one to get down and one to stay: 66 then 67, 71
    // then 72. RunPosture plays them in turn.
    kStand = 1,
    kWalkAction = 5,
    kRunAction = 6,
    kSitDown = 66,
    kSit = 67,
    kEatSitting = 68,
    kEatStanding = 70,
    kLieDown = 71,
    kLie = 72,
};

// Can be null; Release and PlaceAt also run without a world and ask first.
static NWorldManager* World() { return GetWorldManager(kBattleWorld); }

cltHousingCharInfo::cltHousingCharInfo(int32_t slot) : slot(slot) {}
// The model belongs to the world's character manager, so it has to be deleted there by hand.
cltHousingCharInfo::~cltHousingCharInfo() { Release(); }

bool cltHousingCharInfo::IsPlayer() const { return slot < cltHousingCharManager::kFirstEmployee; }

// --- Coming and going ------------------------------------------------------------------------------------------------

bool cltHousingCharInfo::SetPersonInfo(const Person& newPerson, Point start)
{
    // Clears what the slot held before, so it must come before the new person is stored.
    Release();
    person = newPerson;
    kindInfo = FindKindInfo(person.kind);
    NWorldManager* const world = World();
    // After a failure there is no model, and Action returns false.
    if (!kindInfo || !world)
        return false;
    if (person.name.empty())
        person.name = FindKindName(person.kind);
    // Comes before CreateChar, which needs the place worked out here from the cell.
    PlaceAt(start.x, start.y);
    model = world->GetChars().CreateChar(kindInfo->GetModelName(), place.x, place.y, 0, true);
    actor = std::make_unique<DECSYS::NCharHandleActor>(model);
    actor->properties.Set<DECSYS::NPropertyCharID>(slot);
    headMark = std::make_unique<cltCharHeadMark>();
    balloon = std::make_unique<cltCharChatBalloon>();
    Play(kStand);
    return true;
}

void cltHousingCharInfo::Release()
{
    // The actor was made from the model's handle, so it goes before the model is deleted.
    actor.reset();
    headMark.reset();
    balloon.reset();
    look.reset();
    if (World() && !model.IsNone())
        World()->GetChars().DeleteChar(model);
    // The slot is now as good as new: an empty handle keeps a second Release from deleting the
    // model again.
    model = {};
    person = {};
    kindInfo = nullptr;
    pose = Pose::Stands;
    waiting.Init();
    current.Init();
    animation = {};
    path.clear();
    shownSequence = standingSequence = 0;
    shownAction = kStand;
    moveBits = 0;
    isDressed = isMoved = isBlessed = isRuler = false;
    markClock = 0;
    idleAction = kStand;
    stroll = {};
}

void cltHousingCharInfo::PlaceAt(int32_t x, int32_t y)
{
    // A figure still attached to furniture would stay there, because Show doesn't position
    // attached figures.
    if (actor)
        actor->DetachFromEntity();
    tile = { x, y };
    if (World())
        place = World()->GetPath().GetPathCellCenter(CellKey(x, y));
    // Both orders and the path are dropped, or he would walk on from the new place towards the old
    // goal.
    waiting.Init();
    current.Init();
    path.clear();
    moveBits = 0;
    pose = Pose::Stands;
}

// Players wear what they wear outside; the server tells it of those whom the player has not met there.
void cltHousingCharInfo::Dress(NCharManager& models)
{
    // Set first, so that a figure with nothing to put on isn't tried again at every Action.
    isDressed = true;
    // The player himself is found directly, the others by their character id.
    const cltCharClient* const outside =
        slot == cltHousingCharManager::kOwnSlot ? FindOwnChar() : FindCharacterById(person.charId);
    const HouseVisitor* const visitor =
        IsPlayer() ? pclClient->GetHousingManager().FindVisitor(person.charId) : nullptr;
    // Without a source of clothes, or for a kind that isn't a HERO, the model stays as it was
    // created.
    if ((!outside && !visitor) || !kindInfo->HasAtbFlag(KindFlag::HERO))
        return;
    cltShapeManager& shapes = pclClient->GetShapeManager();
    // The character outside wins over what the server told about the visitor.
    cltCharAppearance worn = outside ? const_cast<cltCharClient*>(outside)->GetAppearance()
                                     : visitor->figure.Appearance<cltCharAppearance>();
    // Made once and kept until Release; later dressings, as when weapons are drawn, change the
    // same record.
    if (!look)
    {
        look.reset(CreateAppearanceInfo());
        shapes.DeclareSlots(look.get(), person.kind, model);
        models.CollectAppearanceInfo(model, look.get());
    }
    // No flags chosen means everything is shown. Any choice still gets the weapons added, so these
    // can't be hidden here.
    const uint32_t chosen = outside && outside->GetPersonInfo() ? outside->GetPersonInfo()->GetShowFlags() : 0;
    ShapeRequest request{ .character = model,
        .info = look.get(),
        .appearance = &worn,
        .kind = person.kind,
        .motion = animation.GetAction(),
        .visibility = chosen ? chosen | kShowWeapons : kShowAll };
    ShapeEffectCache effects;
    shapes.ApplyShape(request, nullptr, true);
    shapes.ApplyAppearance(&models, request, effects);
}

// --- Orders ----------------------------------------------------------------------------------------------------------

bool cltHousingCharInfo::PushOrder(const cltOrderData& order)
{
    // A waiting Die is never replaced. An order with flag 1 doesn't push out a waiting one with
    // another flag, but it replaces one that has flag 1 itself. Otherwise the newer order wins.
    if (waiting.kind == OrderKind::Die || (!waiting.IsEmpty() && waiting.flag != 1 && order.flag == 1))
        return false;
    waiting = order;
    return true;
}

void cltHousingCharInfo::Act(OrderKind kind)
{
    cltOrderData order;
    if (BuildAct(order, kind, 0, yaw, 0, 0, 0))
        PushOrder(order);
}

void cltHousingCharInfo::WalkTo(int32_t x, int32_t y)
{
    cltOrderData order;
    if (BuildMove(order, 0, x, y))
        PushOrder(order);
}

void cltHousingCharInfo::Stop() { Act(OrderKind::Stop); }

void cltHousingCharInfo::TakeOrder()
{
    if (waiting.IsEmpty())
        return;
    const OrderKind kind = waiting.kind;
    const bool walks = kind == OrderKind::Move || kind == OrderKind::MoveAndFinish;
    // Kinds without the MOVE flag ignore walking orders: the order is thrown away and the current
    // one goes on.
    if (!walks || kindInfo->HasAtbFlag(KindFlag::MOVE))
    {
        current = waiting;
        moveBits = 0;
        // Time starts counting now, so the first step doesn't include time from before the order.
        stepClock = pclLogic->GetClock();
        // With an empty path, Walk looks for a way to the new goal.
        if (walks)
            path.clear(), goal = { waiting.Parameter<int16_t>(0), waiting.Parameter<int16_t>(2) };
        // Who walks or stops leaves his chair or bed; other orders keep him attached.
        if (walks || kind == OrderKind::Stop)
            actor->DetachFromEntity();
    }
    waiting.Init();
}

bool cltHousingCharInfo::Action()
{
    NWorldManager* const world = World();
    // False means that there is no figure to act. One whose model is still loading returns true
    // further down.
    if (model.IsNone() || !kindInfo || !world)
        return false;
    const WorldScope scope(kBattleWorld);
    NCharManager& models = world->GetChars();
    if (!models.IsCharReady(model))
        return true;
    // Must wait until the model is ready, since Dress collects the look from it.
    if (!isDressed)
        Dress(models);
    // Only employees stroll, not the facility NPCs after them. It comes before TakeOrder, so that
    // a new stroll begins in the same call.
    if (slot >= cltHousingCharManager::kFirstEmployee && slot < cltHousingCharManager::kFirstFacilityNpc)
        Wander();
    TakeOrder();
    RunOrder();
    animation.Step(1);
    Show(models);
    return true;
}

// An action of a figure that lasts: once, or until another order comes.
static constexpr struct
{
    // Order 18 plays action 44 once, order 10 keeps 80 going. PlayHousingAction builds orders 18
    // to 24 by arithmetic, so these rows and its numbers must change together.
    int32_t order, action;
    bool once;
} kActs[] = { { int32_t(OrderKind::StandUp), 69, true }, { 10, 80, false }, { 11, 78, false }, { 12, 79, false },
    { 13, 81, false }, { 14, 82, false }, { 15, 83, false }, { 16, 84, false }, { 17, 85, false }, { 18, 44, true },
    { 19, 45, true }, { 20, 1005, true }, { 21, 1006, true }, { 22, 1007, true }, { 23, 37, false }, { 24, 38, false },
    { 26, 86, true } };

void cltHousingCharInfo::RunOrder()
{
    const uint32_t now = pclLogic->GetClock();
    // At most a tenth of a second counts: after a hitch of 400 milliseconds he moves as far as in
    // 100 and doesn't leap through the room. The unsigned difference stays right when the clock
    // wraps.
    const float seconds = float(std::min(now - stepClock, 100u)) / 1000;
    stepClock = now;
    switch (current.kind)
    {
        case OrderKind::Stop:
        case OrderKind::Stop2:
        case OrderKind::WakeUp:
            // Stopping is done in one call; the order is emptied so that it doesn't repeat.
            pose = Pose::Stands;
            current.Init();
            Play(kStand);
            break;
        case OrderKind::StandUp:
            pose = Pose::Stands;
            RunAct();
            break;
        case OrderKind::Seat: RunPosture(kSitDown, kSit, Pose::Sits); break;
        case OrderKind::Sleep: RunPosture(kLieDown, kLie, Pose::Lies); break;
        case OrderKind::Move:
        case OrderKind::MoveAndFinish:
            pose = Pose::Stands;
            // False means arrived, stopped by furniture or no way found; each ends the order.
            if (!Walk(seconds))
                current.Init();
            break;
        case OrderKind::Rush: RunByKeys(seconds); break;
        case OrderKind::Wait:
        case OrderKind::SolWait: cltHousingCharManager::IsMercenary(slot) ? WaitAsMercenary() : Idle(); break;
        // Eating leaves the pose alone, so a seated figure uses the seated movement and is still
        // seated afterwards.
        case OrderKind::FirstAct: Play(pose == Pose::Sits ? kEatSitting : kEatStanding); break;
        default: RunAct();
    }
}

void cltHousingCharInfo::RunPosture(int32_t begins, int32_t stays, Pose newPose)
{
    // The first call sets the pose and plays the way down. Later calls wait until that has run
    // through once, then play the lasting movement: 66, then 67. A seated figure coming back from
    // eating goes straight to 67, as the pose already fits.
    if (pose != newPose)
    {
        pose = newPose;
        Play(begins);
    }
    else if (animation.GetAction() != begins || animation.GetLoops() > 0)
        Play(stays);
}

void cltHousingCharInfo::RunAct()
{
    const auto act = std::ranges::find(kActs, int32_t(current.kind), [](const auto& each) { return each.order; });
    // Orders without a row are dropped, and the movement being shown goes on.
    if (act == std::end(kActs))
        return current.Init();
    // The movement is started only when it isn't the one running, so it isn't begun afresh at each
    // call.
    const bool plays = animation.GetAction() == act->action || animation.Play(*kindInfo, act->action);
    if (plays && (!act->once || animation.GetLoops() == 0))
        return;
    // A lasting act that the kind lacks stays the current order while the figure stands; it ends
    // when another order comes.
    if (act->once)
        current.Init(); // also when his kind has no such movement
    Play(kStand);
}

// Looks about, stretches, warms up.
void cltHousingCharInfo::WaitAsMercenary()
{
    static constexpr struct
    {
        // Upper bounds of a draw from 0 to 99: actions 1 and 2 get 30 in 100 each, 7 and 8 get 15,
        // 10 gets 10. A draw of 62 gives 7. The last bound must stay 100, or a high draw would
        // find no row.
        int32_t below, action;
    } kPastimes[] = { { 30, 1 }, { 60, 2 }, { 75, 7 }, { 90, 8 }, { 100, 10 } };
    // A pastime runs through once before the next is drawn.
    if (animation.GetLoops() < 1)
        return;
    const int32_t draw = RandomBelow(100);
    Play(std::ranges::find_if(kPastimes, [=](const auto& each) { return draw < each.below; })->action);
    animation.Restart();
}

void cltHousingCharInfo::Play(int32_t action)
{
    // Kinds without the movement stand instead. kindInfo must be set, so this can't be called
    // after Release.
    if (!animation.Play(*kindInfo, action))
        animation.Play(*kindInfo, kStand);
}

// Who works shows now and then how he feels.
void cltHousingCharInfo::Idle()
{
    constexpr uint32_t kPause = 60'000;
    const uint32_t now = pclLogic->GetClock();
    if (!IsPlayer() && now - idleClock >= kPause)
    {
        idleClock = now;
        const HouseEmployee* const employee = pclClient->GetHousingManager().FindEmployeeByNumber(slot);
        const int32_t energy = employee ? employee->GetEnergy() : HouseEmployee::kFullEnergy;
        // Once a minute, and then half the draws leave him standing. Otherwise energy 2500 gives
        // 84, 5000 gives 83 and 9000 gives 82; above 10000 he just stands.
        idleAction = RandomBelow(2) || energy > 10'000 ? kStand : energy <= 3000 ? 84 : energy <= 6000 ? 83 : 82;
    }
    if (idleAction != kStand && animation.GetAction() == idleAction && animation.GetLoops() > 0)
        idleAction = kStand; // once is enough
    Play(idleAction);
}

// --- Walking ---------------------------------------------------------------------------------------------------------

bool cltHousingCharInfo::IsWalking() const
{
    // A Rush counts only while a direction is held.
    return current.kind == OrderKind::Move || current.kind == OrderKind::MoveAndFinish ||
           (current.kind == OrderKind::Rush && moveBits);
}

bool cltHousingCharInfo::Covers(Point cell) const
{
    // Reach 3 covers a square of 7 by 7 cells, 1 covers 3 by 3, and 0 just his own cell. The wider
    // flag is asked first, so it wins when a kind has both.
    const int32_t reach = !kindInfo                                   ? 0
                          : kindInfo->HasAtbFlag(KindFlag::WIDECOLL2) ? 3
                          : kindInfo->HasAtbFlag(KindFlag::WIDECOLL)  ? 1
                                                                      : 0;
    return std::abs(cell.x - GetTile().x) <= reach && std::abs(cell.y - GetTile().y) <= reach;
}

bool cltHousingCharInfo::IsCellBlocked(int32_t x, int32_t y) const
{
    // Without a world every cell is blocked.
    const uint16_t cell = World() ? World()->GetPath().GetCellAttribute(CellKey(x, y)) : uint16_t(kPathBlocked);
    if (cell & (kPathBlocked | kPathOutside))
        return true;
    const cltHousingCharManager& people = pclClient->GetHousingChars();
    // The search starts at the employees, so the player and guests block nobody. Of the rest only
    // SYSTEMNPC kinds do, with all the cells they cover.
    for (int32_t other = cltHousingCharManager::kFirstEmployee; other < cltHousingCharManager::kSlots; other++)
        if (const cltHousingCharInfo* const person = other == slot ? nullptr : people.GetChar(other);
            person && person->kindInfo->HasAtbFlag(KindFlag::SYSTEMNPC) && person->Covers({ x, y }))
            return true;
    return false;
}

void cltHousingCharInfo::EnterTile(Point newTile)
{
    if (newTile == tile)
        return;
    tile = newTile;
    // Only the player's own steps are told to the server, by Show; for the others the mark stays
    // off.
    isMoved = slot == cltHousingCharManager::kOwnSlot;
}

bool cltHousingCharInfo::FindWay(Point target)
{
    // Already there: false, which ends the walk.
    if (target == tile)
        return false;
    Point points[GridPathFinder::kMaxPoints];
    int32_t count = GridPathFinder::kMaxPoints;
    // count goes in as the room in points and comes back as the number filled.
    pclLogic->GetPathFinder().FindHousePath(*this, tile, target, points, count);
    path.assign(points, points + count);
    // The path is walked from its back. The cell he stands on is taken off there, or he would
    // first return to its centre.
    while (!path.empty() && path.back() == tile)
        path.pop_back();
    return !path.empty();
}

// Furniture may have stopped the figure: he stands where it does.
bool cltHousingCharInfo::ReturnToFigure()
{
    NCharManager& models = World()->GetChars();
    // An attached figure isn't standing on its own, and one that hasn't been stopped needs no
    // correction.
    if (actor->IsAttached() || !models.IsCharStopped(model))
        return false;
    const NiPoint3 real = models.GetCharPosition(model);
    place.x = real.x;
    place.y = real.y;
    const CellKey cell = World()->GetPath().WorldToPathCell(place);
    // The cell must follow the corrected place, or the next path would start from the wrong one.
    EnterTile({ cell.x, cell.y });
    return true;
}

// Guests hurry when they are behind what the server says.
static float GuestSpeed(Point tile, Point goal)
{
    static constexpr float percents[] = { 20, 25, 30, 35, 40, 45, 50, 50, 55, 60, 100 }; // of a cell in 50 milliseconds
    // The longer of the two axes counts, as slanting steps cover both at once; from 10 cells on
    // the highest speed holds.
    const int32_t distance = std::max(std::abs(goal.x - tile.x), std::abs(goal.y - tile.y));
    // Times 20 turns 50 milliseconds into a second: 4 cells behind gives 0.40 * 20 = 8 half cells
    // a second.
    return percents[std::min(distance, 10)] / 100 * kHalfCellSize * 20;
}

// What the player wears makes him as quick as outside.
static float OwnHaste()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // A value of 30 gives 1.3. Negative values count as 0, so equipment never slows him.
    return 1 + float(self ? std::max(self->GetMaster().GetEquipmentValue(), 0) : 0) / 100;
}

bool cltHousingCharInfo::Walk(float seconds)
{
    constexpr float kRun = 5, kStroll = kHalfCellSize; // of the world's units, in a second
    if (ReturnToFigure())
    {
        path.clear();
        return false;
    }
    // The way is looked for only when none is left, not at each step.
    if (path.empty() && !FindWay(goal))
        return false;
    // How far he gets in this step. The player goes by his equipment, guests by how far behind
    // they are, all others at half a cell a second.
    float left = seconds * (slot == cltHousingCharManager::kOwnSlot ? kRun * OwnHaste()
                               : IsPlayer()                         ? GuestSpeed(tile, goal)
                                                                    : kStroll);
    const cltCharClient* const guest = FindCharacterById(GetUnique());
    const bool runs = kindInfo->HasAtbFlag(KindFlag::RUNDEFAULT) || (guest && guest->GetStatus().Test(CharState::Runs));
    Play(runs ? kRunAction : kWalkAction);
    // One step may pass several cells. With 12 left and cells 5 and then 10 away, he reaches the
    // first and goes 7/10 of the way to the second.
    while (left > 0 && !path.empty())
    {
        const Point next = path.back();
        const NiPoint3 to = World()->GetPath().GetPathCellCenter(CellKey(next.x, next.y));
        const NiPoint2 way{ to.x - place.x, to.y - place.y };
        const float length = way.Length();
        // Over a tiny distance the direction means nothing, so he keeps facing as he did. A yaw of
        // 0 looks along negative y.
        if (length > 0.01f)
            yaw = WrapAngle(std::atan2(-way.x, -way.y));
        if (length > left)
        {
            place = place + (to - place) * (left / length);
            return true;
        }
        left -= length;
        place = to;
        // The cell changes on reaching its centre; until then he counts as standing on the one
        // before.
        EnterTile(next);
        path.pop_back();
    }
    // A path that ended short of the goal keeps the order alive, and the next call looks for a way
    // on from here.
    return !path.empty() || tile != goal;
}

void cltHousingCharInfo::Rush(uint32_t bits)
{
    // Seated and lying figures don't react to the keys; they need an order to get up first.
    if (!CanTurnByKeys())
        return;
    // Done once, when the first key goes down. The run replaces the current order directly,
    // without waiting for TakeOrder.
    if (bits && current.kind != OrderKind::Rush)
    {
        if (auto* const progress = pclClient->GetDialog<cltFProgressBarDlg>())
            progress->CancelFor(slot); // who walks away rests no longer
        current.Set(OrderKind::Rush, 0);
        path.clear();
        stepClock = pclLogic->GetClock();
        pose = Pose::Stands;
    }
    // Letting go of the keys gives 0, on which RunByKeys ends the order.
    moveBits = bits;
}

void cltHousingCharInfo::RunByKeys(float seconds)
{
    const float speed = 5 * OwnHaste();
    constexpr uint32_t kBack = 1;
    // Left and right held together cancel out; when nothing remains, the run is over.
    const uint32_t bits = WithoutOppositeKeys(moveBits);
    if (!bits)
        return current.Init();
    ReturnToFigure();
    Play(kindInfo->HasAtbFlag(KindFlag::RUNDEFAULT) ? FindKeyWalkAction(bits) : kWalkAction);
    // Backwards goes at half speed, also when slanting.
    const NiPoint3 way = GetKeyWalkStep(bits, yaw, seconds * (bits & kBack ? speed / 2 : speed));
    // If the full step is blocked, its x part is tried alone, then its y part. With a step of (3,
    // 4) and a wall ahead in x, (3, 0) fails too and (0, 4) is taken, so he slides along. If all
    // three fail he stays.
    for (const NiPoint3& move : { way, NiPoint3{ way.x, 0, 0 }, NiPoint3{ 0, way.y, 0 } }) // along walls
    {
        const NiPoint3 there = place + move;
        const CellKey cell = World()->GetPath().WorldToPathCell(there);
        const Point next{ cell.x, cell.y };
        // His own cell isn't tested, so he can still move when it is itself blocked.
        if (next != tile && IsCellBlocked(next.x, next.y))
            continue;
        place = there;
        EnterTile(next);
        break;
    }
}

bool cltHousingCharInfo::CanTurnByKeys() const { return pose == Pose::Stands; }

void cltHousingCharInfo::TurnByKey(int32_t key)
{
    constexpr int32_t kTurnLeft = 4;
    constexpr float kHalfTurn = 3.14f, kTime = 1500;
    if (!CanTurnByKeys())
        return;
    const uint32_t now = pclLogic->GetClock();
    // Half a turn takes 1.5 seconds. At most 100 milliseconds count, about 0.21 radians, so the
    // first press after a pause doesn't swing him round.
    const float step = float(std::min(now - turnClock, 100u)) * kHalfTurn / kTime;
    turnClock = now;
    AddYaw(key == kTurnLeft ? -step : step);
}

void cltHousingCharInfo::AddYaw(float radians) { yaw = WrapAngle(yaw + radians); }

// Those who work there stroll about in their part of the house, but not while the player talks to them.
// Nobody strolls into somebody else, be he a guest.
bool cltHousingCharInfo::HasNeighbour(Point place) const
{
    const cltHousingCharManager& people = pclClient->GetHousingChars();
    // Unlike IsCellBlocked this counts the player and guests as well, and looks at the 3 by 3
    // cells around the target. The parameter is a cell and hides the member of the same name.
    for (int32_t other = cltHousingCharManager::kOwnSlot; other < cltHousingCharManager::kSlots; other++)
        if (const cltHousingCharInfo* const person = other == slot ? nullptr : people.GetChar(other))
            if (const Point there = person->GetTile();
                std::abs(there.x - place.x) <= 1 && std::abs(there.y - place.y) <= 1)
                return true;
    return false;
}

void cltHousingCharInfo::Wander()
{
    constexpr WindowId kTalkDialogs[] = { CFHouseCraftDlg::kId, CFHouseCraftSkillDlg::kId, CFHouseEmployeeDlg::kId };
    constexpr int32_t kLongestPause = 6000;
    const HouseEmployee* const employee = pclClient->GetHousingManager().FindEmployeeByNumber(slot);
    // A waiting order goes first, and so does work.
    if (!employee || employee->workState != HouseEmployee::kIdle || !waiting.IsEmpty())
        return;
    const uint32_t now = pclLogic->GetClock();
    // Any of these dialogs stops all employees, not just the one being talked to.
    if (std::ranges::any_of(kTalkDialogs, [](WindowId dialog) { return IsDialogShown(dialog); }))
    {
        // Forgetting the pause makes him draw a new one when the dialog closes, so he doesn't walk
        // off at once.
        stroll = {};
        if (IsWalking())
            Stop();
        return;
    }
    if (IsWalking())
        return;
    // A pause of 1 to 6000 milliseconds, drawn once and then waited out over many calls.
    if (!stroll.IsSet())
        stroll = { now, uint32_t(RandomBelow(kLongestPause)) + 1 };
    if (!stroll.HasCome(now))
        return;
    stroll = {};
    const Point target = DrawStroll(employee->area);
    cltOrderData order;
    // Only the target is tested here. Obstacles on the way are left to FindWay when the order
    // runs.
    if (target != tile && !IsCellBlocked(target.x, target.y) && !HasNeighbour(target) &&
        BuildMove(order, 1, target.x, target.y, nullptr))
        PushOrder(order);
}

// Straight on or slantwise, where the first step is free, but not out of the area.
Point cltHousingCharInfo::DrawStroll(const int32_t (&area)[4]) const
{
    const auto& [left, top, right, bottom] = area;
    // An area without width or height gives his own cell, which Wander takes as staying.
    if (right <= left || bottom <= top)
        return tile;
    std::vector<Point> ways, free;
    for (const int32_t x : { -1, 0, 1 })
        for (const int32_t y : { -1, 0, 1 })
            if (x || y)
                ways.push_back({ x, y });
    // Only the neighbouring cell is looked at; the target may still be blocked, so Wander tests
    // it.
    std::ranges::copy_if(
        ways, std::back_inserter(free), [this](Point way) { return !IsCellBlocked(tile.x + way.x, tile.y + way.y); });
    // If he is shut in on all sides, all eight directions stay in the draw.
    if (!free.empty())
        ways = std::move(free);
    const Point way = ways[size_t(RandomBelow(int32_t(ways.size())))];
    // The two lengths are drawn apart, so a slanting way needn't be an even one. From (10, 10) in
    // an area from 5 to 15, direction (1, -1) with draws 7 and 3 gives (17, 7), held back to (15,
    // 7).
    return { std::clamp(tile.x + way.x * RandomBelow(right - left), left, right),
        std::clamp(tile.y + way.y * RandomBelow(bottom - top), top, bottom) };
}

// --- What is seen ----------------------------------------------------------------------------------------------------

void cltHousingCharInfo::Show(NCharManager& models)
{
    constexpr uint32_t kPause = 1000;
    // A set standingSequence goes before the running animation. The model is told only of changes,
    // so a movement isn't started over at every call.
    if (const int32_t sequence = standingSequence ? standingSequence : animation.GetNumber();
        sequence >= 1 && sequence != shownSequence)
    {
        PlayCharAnimation(models, model, person.kind, sequence, !standingSequence && animation.HasTrails());
        shownSequence = sequence;
        const int32_t before = std::exchange(shownAction, animation.GetAction());
        if (IsPeaceAction(before) != IsPeaceAction(shownAction))
            Dress(models); // weapons come to hand, and go back
    }
    // Attached figures are placed by their furniture.
    if (!actor->IsAttached())
    {
        models.SetCharPositionOnTerrain(model, place.x, place.y);
        models.SetCharYaw(model, yaw, false);
    }
    MarkHead();
    balloon->Update();
    const uint32_t now = pclLogic->GetClock();
    const bool isBusy =
        !current.IsEmpty() && !IsWalking(); // a step told now would pull him off his chair for the others
    // At most one message a second. isMoved stays set while waiting, so the last cell reached is
    // still told later.
    if (!isMoved || isBusy || now - tellClock < kPause)
        return;
    isMoved = false;
    tellClock = now;
    const HouseCharPlace told{ pclClient->GetHousingManager().GetHouseNumber(), tile.x, tile.y };
    pclClient->SendMsg(cltMsg(HouseCharPlace::kRequest, told));
}

// Guild and title of a guest whom the player has not met outside: the server tells them.
void cltHousingCharInfo::MarkVisitor()
{
    const HouseVisitor* const visitor =
        IsPlayer() ? pclClient->GetHousingManager().FindVisitor(person.charId) : nullptr;
    // Employees and other inhabitants have no visitor record and end here.
    if (!visitor)
        return;
    NGuildUnit* const guild = visitor->guild ? pclClient->GetGuildManager().FindGuild(visitor->guild) : nullptr;
    // The second chief counts for the guild line, but not for the ruler's sign below.
    const bool isChief =
        visitor->figure.Status<cltCharStatus>().Test(cltCharStatus::Chief | cltCharStatus::SecondChief);
    if (guild && !visitor->hidesGuild)
        headMark->SetGuildLine(
            model, Format(u"[%s]", guild->GetName()).c_str(), guild->GetMark(), isChief, person.kind);
    const char16_t* const title = pclClient->GetCharManager().GetTitles().GetTitleText(visitor->title);
    headMark->SetTitleLine(model, title ? title : u"", person.kind);
    const cltCharStatus status = visitor->figure.Status<cltCharStatus>();
    ShowSigns(status.Test(CharState::PartyBlessed), status.Test(cltCharStatus::Chief));
}

void cltHousingCharInfo::ShowSigns(bool blessed, bool rules)
{
    cltEffectManager& effects = pclClient->GetEffectManager();
    // Effects are switched only when the state changes, so MarkHead can call this every second
    // without starting them again.
    if (std::exchange(isBlessed, blessed) != blessed)
        effects.PlayEffect(model, GetEffectIndex(u"EFT_H_PARTY_BUFF"), blessed);
    if (std::exchange(isRuler, rules) == rules)
        return;
    const char16_t* const ofHero = IsSuperHeroBowKind(person.kind) ? u"EFT_MARK_HERO3"
                                   : IsKestroKind(person.kind)     ? u"EFT_MARK_HERO2"
                                                                   : u"EFT_MARK_HERO1";
    // The crown and the hero's mark come and go together.
    for (const char16_t* const sign : { u"EFT_MARK_KING_CENTER", ofHero })
        effects.PlayEffect(model, GetEffectIndex(sign), rules);
}

// What a guest is called outside, he is called here; his blessings come along.
void cltHousingCharInfo::MarkHead()
{
    constexpr uint32_t kPause = 1000;
    const uint32_t now = pclLogic->GetClock();
    // Head marks are renewed at most once a second; 0 means not marked yet and lets the first call
    // through.
    if (markClock && now - markClock < kPause)
        return;
    // At least 1, because a clock of 0 would read as not marked yet.
    markClock = std::max(now, 1u);
    if (kindInfo && kindInfo->HasAtbFlag(KindFlag::OBJECTNPC))
        return; // things have no name
    // Only a game master sees anything over these, and then just the slot number.
    if (slot >= cltHousingCharManager::kFirstMount && !IsGameMaster(FindOwnChar()))
        return; // nor have mounts in their stable
    const cltCharClient* const self = FindOwnChar();
    const cltCharClient* const outside = slot == cltHousingCharManager::kOwnSlot ? self
                                         : IsPlayer()                            ? FindCharacterById(person.charId)
                                                                                 : nullptr;
    const std::u16string number = IsGameMaster(self) ? Format(u"(%d)", slot) : u"";
    // Whoever has no head mark outside gets one from his stored name, with guild, title and signs
    // from the visitor record.
    if (!outside || !outside->GetHeadMark())
    {
        const std::u16string name = slot >= cltHousingCharManager::kFirstMount ? number : person.name + number;
        headMark->Build({ .owner = model,
            .name = name.c_str(),
            .colour = pclClient->GetCharManager().GetNameColors().GetColorAtHome(IsPlayer(), *kindInfo),
            .useColour = true,
            .kind = person.kind });
        return MarkVisitor();
    }
    ::MarkHead(*outside, *headMark, model, number);
    const char16_t* const title = outside->GetTitleText();
    headMark->SetTitleLine(model, title ? title : u"", person.kind);
    // The player is judged by his own status, everyone else met outside by the nation byte.
    const bool rules = outside == self ? self->GetStatus().Test(cltCharStatus::Chief) : outside->GetNationByte() == 1;
    ShowSigns(outside->GetStatus().Test(CharState::PartyBlessed), rules);
}

// Seen at the next MarkHead, within about a second, unless the head mark is copied from outside.
void cltHousingCharInfo::Rename(std::u16string_view name) { person.name = name; }

void cltHousingCharInfo::Say(const char16_t* text)
{
    // There is a balloon only between SetPersonInfo and Release; before and after, the words are
    // dropped.
    if (balloon)
        balloon->ShowForUnit(slot, text, true, 0);
}

void cltHousingCharInfo::ShowEmoticon(int32_t emoticon) const
{
    if (!model.IsNone())
        pclClient->GetEmoticonInfo().ShowOver(model, emoticon, true);
}

void cltHousingCharInfo::ShowName(bool on)
{
    if (headMark)
        headMark->SetVisible(on);
}

void cltHousingCharInfo::PlayHousingAction(int32_t action, const char16_t* itemName, int32_t points)
{
    constexpr int32_t kHappy = 44, kDiscouraged = 45, kFirstGesture = 1005, kLastGesture = 1007;
    const bool happy = action == kHappy;
    constexpr int32_t kTends = 37, kTendsToo = 38, kGift = 86, kSuccess = 14, kFailure = 13;
    // Gestures 1005 to 1007 become orders 20 to 22, whose rows in kActs play the same three
    // actions.
    if (action >= kFirstGesture && action <= kLastGesture)
        return Act(OrderKind(20 + action - kFirstGesture));
    // 37 becomes order 23 and 38 becomes 24, which last until another order comes.
    if (action == kTends || action == kTendsToo)
        return Act(OrderKind(23 + action - kTends));
    if (action == kGift)
        return Act(OrderKind::SolGetPresent);
    // Any other number ends what he is doing.
    if (!happy && action != kDiscouraged)
        return Stop();
    Act(OrderKind(happy ? 18 : 19));
    ShowEmoticon(happy ? kSuccess : kFailure);
    // The emoticon shows over every figure; sound and text are only for the player's own result.
    if (slot != cltHousingCharManager::kOwnSlot)
        return;
    pclClient->QueueEffectSound(happy ? 144 : 145);
    pclClient->GetTextMotion().SetLineforText(
        NotifyText(happy ? 1624 : 1623).With(u"edit_itemname", itemName, u"$eye_point", points).c_str(), happy ? 0 : 1);
}
