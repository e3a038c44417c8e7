// The own character finds his way alone, over gates too; and what he tells the server on the way.
#include "base/NRoadPathFinder.h"
#include "core/Utf.h"
#include "dialogs/map/TravelRules.h"
#include "dialogs/quest/CFNewQuestDlg.h"
#include "engine/world/MapRoute.h"
#include "engine/world/NTextHelper.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/ResultCode.h"
#include "game/common/Texts.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/MapRecord.h"
#include "game/world/MapTypes.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "net/records/HeroPos.h"
#include "net/records/QuestTalk.h"
#include "net/records/ServerInfo.h"
#include "net/records/Travel.h"
#include "present/managers/GridPathFinder.h"
#include "present/managers/cltEventTournamentManager.h"

#include <algorithm>
#include <cmath>
#include <utility>

// --- Where to --------------------------------------------------------------------------------------------------------

void cltCharClient::CancelAutoMove()
{
    // A walk that is neither automatic nor behind somebody is left as it is.
    if (walk.far.active || walk.far.asked || walk.far.followed)
        BeginWalk();
}

// From home he would walk on the road, unseen. The player reads why he stays.
bool cltCharClient::MaySetOff() const
{
    if (GetInHouse())
        pclClient->ServerRtnValOperate({ .code = result::HouseNews, .siPara1 = result::NoWayFromHouse });
    return !GetInHouse();
}

// Whatever he was about to do before, now he goes there.
void cltCharClient::OnTourDest(int32_t mapIndex, int32_t x, int32_t y)
{
    // Tiles below 1 count as no goal. A refused call leaves the present walk untouched.
    if (mapIndex < 0 || x < 1 || y < 1)
        return;
    if (!MaySetOff())
        return;
    Walk next;
    // Read before BeginWalk replaces the walk that holds it. With nobody followed, asked stays
    // false as well.
    const CharId followed = GetFollowTarget(); // who goes on meanwhile is asked for again
    next.far = { .active = true, .asked = bool(followed), .followed = followed, .map = mapIndex, .goal = { x, y } };
    BeginWalk(std::move(next));
}

// Changes the goal without setting him going; StartAutoMove does that. A bad target instead
// switches the automatic walk off and drops the stop, but keeps whom he follows.
void cltCharClient::SetAutoMoveTarget(int32_t mapIndex, int32_t x, int32_t y)
{
    if (mapIndex < 0 || x < 1 || y < 1)
    {
        walk.far.active = false;
        walk.far.stop.reset();
        return;
    }
    walk.far.map = mapIndex;
    walk.far.goal = { x, y };
}

// The stop is a second point, which StepAutoMoveStop looks at once the goal itself is reached.
void cltCharClient::SetAutoMoveStop(bool on, int32_t x, int32_t y)
{
    walk.far.stop = on ? std::optional(Point{ x, y }) : std::nullopt;
}

// Unlike OnTourDest this alters the walk in place, so whom he follows survives. FollowTarget
// relies on that when it starts one stretch after another.
void cltCharClient::StartAutoMove(int32_t mode, int32_t mapIndex, int32_t x, int32_t y)
{
    if (mapIndex < 0 || x < 1 || y < 1)
        return;
    SetAutoMoveTarget(mapIndex, x, y);
    walk.far.active = walk.far.asked = true;
    walk.far.mode = mode;
}

bool cltCharClient::MoveToMapPos(int16_t mapIndex, int16_t x, int16_t y)
{
    if (!IsOwn() || mapIndex < 0 || mapIndex >= cltMapManager::kMaps || x < 0 || y < 0)
        return false;
    // Must come before OnTourDest, which would otherwise take the followed character over into the
    // new walk.
    BeginWalk(); // he follows nobody any more
    OnTourDest(mapIndex, x, y);
    // OnTourDest returns nothing and may refuse, for instance in a house, so success is read from
    // the walk itself.
    return IsAutoMoving();
}

// Three cases by distance: another map or 190 tiles and more asks the server for a warp, provided
// the map is installed; up to 5 tiles does nothing; between them he walks. On the same map, 3 and
// 4 tiles off make 5 and he stays, 6 and 8 make 10 and he goes.
void cltCharClient::MoveToNear(int32_t mapIndex, int32_t x, int32_t y)
{
    constexpr double near = 5, far = 190; // tiles
    const double distance = std::hypot(x - GetMapX(), y - GetMapY());
    const bool isFar = !pclLogic->GetMapManager().AreAlike(mapIndex, GetMapIndex()) || distance >= far;
    if (isFar && IsMapInstalled(mapIndex))
        SendMsg(cltMsg(QuestWarpRequest::kType, QuestWarpRequest{ mapIndex, x, y }));
    else if (!isFar && distance > near)
        MoveToMapPos(int16_t(mapIndex), int16_t(x), int16_t(y));
}

void cltCharClient::AskForWay(CharId whom, int32_t id)
{
    // Kept for StillWantsWayTo, which weighs the answer against it. An empty id marks a question
    // about a numbered target.
    wayAskedTo = whom;
    SendMsg(cltMsg(TourQuestion::kType, TourQuestion{ whom, id }));
}

// Tells whether an answer is still of use, and forgets the question in doing so, so a second call
// finds none open. If he asked about 7 but follows 9 by now, an answer about 7 or about nobody is
// stale; one that names another character passes.
bool cltCharClient::StillWantsWayTo(CharId whom)
{
    const CharId asked = std::exchange(wayAskedTo, {});
    return !asked || GetFollowTarget() == asked || (whom && whom != asked);
}

void cltCharClient::RequestMoveToChar(CharId id)
{
    // An id out of range serves as a request to stop.
    if (id.value < 1 || id.value > cltCharManager::kUniques)
        return CancelAutoMove();
    if (IsInBattle() || GetInHouse()) // nobody walks off unseen
        return;
    Walk next;
    // Active stays false: there is no goal yet, and until one comes StepAutoMove hands each turn
    // to FollowTarget.
    next.far = { .asked = true, .followed = id };
    BeginWalk(std::move(next));
    // Asked after the walk is set up, so that the follow target already matches when
    // StillWantsWayTo compares the two.
    AskForWay(id, 0);
}

void cltCharClient::RequestMoveToTarget(int32_t id)
{
    if (id < 1)
        return CancelAutoMove();
    // The present walk goes on meanwhile, since nothing is replaced here.
    if (MaySetOff())
        AskForWay({}, id);
}

// --- Step by step ----------------------------------------------------------------------------------------------------

// Behind whom he follows; while that one is out of sight, the server knows where he is.
void cltCharClient::FollowTarget()
{
    constexpr uint32_t pause = 1000;
    const CharSlot followed = owner->GetSlotById(GetFollowTarget());
    const uint32_t now = pclLogic->GetClock();
    // At most one look a second. The unsigned difference stays right when the clock wraps round.
    if (GetFollowTarget().value <= 0 || now - askClock < pause)
        return;
    askClock = now;
    if (owner->IsCharSlotUsed(followed))
    {
        int32_t x, y;
        owner->GetChar(followed)->GetOffsetTile(x, y, 1);
        // Standing on the wanted tile already, he needs no new stretch. Otherwise StartAutoMove
        // makes the walk active, and FollowTarget has its turn again when StepAutoMove has ended
        // that stretch.
        if (Point{ x, y } != GetTile())
            StartAutoMove(walk.far.mode, GetMapIndex(), x, y);
    }
    else if (walk.far.asked)
        AskForWay(GetFollowTarget(), 0);
}

// True means the stop was dealt with and this frame needs no further step. False leaves it set,
// and FrameAction goes on to StepAutoMove.
bool cltCharClient::StepAutoMoveStop()
{
    constexpr int16_t refused = 184, scold = 4731;
    constexpr double near = 5;
    if (!walk.far.stop || walk.far.map != GetMapIndex() || GetTile() != walk.far.goal)
        return false;
    const Point stop = *walk.far.stop;
    if (GetInHouse())
    {
        pclClient->ShowNotifyMsg(u"", GetText_Notify(1735));
        pclClient->QueueEffectSound(refused);
        pclClient->QueueEffectSound(scold);
    }
    else if (std::hypot(stop.x - GetMapX(), stop.y - GetMapY()) <= near)
        WarpToTile(stop.x, stop.y);
    else
        return false;
    // Cleared after the refusal as after the warp, so neither repeats on the next frame.
    walk.far.stop.reset();
    return true;
}

// Developers read the maps on the way.
static void ReportRoute(const std::vector<int32_t>& route)
{
    constexpr Color white = 0xFFFFFFFF;
    constexpr float seconds = 10;
    static std::vector<int32_t> last;
    // The route is sought again on many frames, but an unchanged one is shown once. The exchange
    // stores the new route and compares the old, and it is skipped for those without the developer
    // view.
    if (!pclClient->IsDeveloperView() || std::exchange(last, route) == route)
        return;
    std::u16string text;
    for (const int32_t map : route)
        text += text.empty() ? Format(u"%5d > ", map) : Format(u"%3d > ", map);
    NTextHelper::GetHelper().AddText(text.c_str(), int32_t(text.size()), white, NTextHelper::kAtTail, seconds);
}

// On another map: the gate that leads towards it.
bool cltCharClient::FindRouteGoal(Point& goal) const
{
    // On failure this value remains in goal, so callers must heed the result first.
    goal = walk.far.goal;
    if (walk.far.map == GetMapIndex())
        return true;
    cltMapManager& maps = pclLogic->GetMapManager();
    // Maps that are alike are reduced to the first of them, here and for the gates below, or equal
    // places would compare as different.
    const int32_t here = maps.GetFirstAlike(GetMapIndex());
    std::vector<int32_t> route;
    // The route begins with the present map, so fewer than two entries lead nowhere. With 3, 8, 12
    // the gate sought leads from 3 to route[1], which is 8.
    if (maps.GetRoute().FindRoute(here, maps.GetFirstAlike(walk.far.map), route) < 2)
        return false;
    ReportRoute(route);
    const auto& gates = maps.GetGateManager().GetGates();
    // Takes the first standing gate in list order, not the nearest.
    const auto gate = std::ranges::find_if(gates,
        [&](const Gate& each) {
            return each.IsStanding() && each.source.ResolveMap(maps) == here &&
                   each.destination.ResolveMap(maps) == route[1];
        });
    if (gate == gates.end())
        return false;
    goal = { gate->source.x, gate->source.y };
    return true;
}

// A diagonal step counts as one: from 0,0 to 3,5 it is 5 tiles.
static int32_t TilesBetween(Point a, Point b) { return std::max(std::abs(a.x - b.x), std::abs(a.y - b.y)); }

// The grid search knows the way round a house, the road points the one round a lake.
void cltCharClient::FindRoad(Point goal)
{
    AutoMove& far = walk.far;
    // The search is done once for a goal, even if it finds no road. An empty road then means
    // heading for the goal directly.
    if (far.roadGoal == goal)
        return;
    far.roadGoal = goal;
    far.road.clear();
    const NRoadPointSystem& roads = pclClient->GetRoadPointSystem();
    const int32_t here = pclLogic->GetMapManager().GetFirstAlike(GetMapIndex()); // whose roads they are
    GridPathFinder& cells = pclLogic->GetPathFinder();
    Point way[GridPathFinder::kMaxPoints]; // from the goal's end
    int32_t count = GridPathFinder::kMaxPoints;
    // The path comes from its far end, so way[0] equal to the goal shows that the grid search got
    // all the way there. In that case, or with a straight line open, road points aren't needed.
    if (cells.CanWalkStraight(GetTile(), goal) || (cells.FindPath(this, GetTile(), goal, way, count) && way[0] == goal))
        return;
    std::vector<int32_t> numbers;
    if (NRoadPathFinder(&roads).SearchBetweenPositions(
            here, GetMapX(), GetMapY(), here, goal.x, goal.y, numbers, true) != NRoadPathFinder::Found)
        return;
    // Each point goes in at the front, which turns the order round: 4, 9, 15 become 15, 9, 4. The
    // first to walk to is then at the back, where PassRoadPoint takes it off cheaply.
    for (const int32_t number : numbers)
        if (const RoadPoint* const point = roads.GetUsedRoadPoint(number); point && point->map == here)
            far.road.insert(far.road.begin(), { point->x, point->y });
    // With the first point 12 tiles away and the goal 10, he'd only make a detour.
    if (!far.road.empty() && TilesBetween(far.road.back(), GetTile()) >= TilesBetween(goal, GetTile()))
        far.road.clear(); // the road is farther than the goal
}

// From one road point to the next without a stop.
void cltCharClient::PassRoadPoint()
{
    constexpr int32_t passed = 2; // tiles
    AutoMove& far = walk.far;
    // May drop several points at once when they lie close together. After the last one the
    // destination is roadGoal, so FindRoad must have run for this goal.
    while (!far.road.empty() && TilesBetween(far.road.back(), GetTile()) <= passed)
        far.road.pop_back();
    const Point next = far.road.empty() ? far.roadGoal : far.road.back();
    SetDestination(next.x, next.y);
}

// Zero stands for no gate, and also for no map being loaded.
int32_t cltCharClient::GetGateHere() const
{
    int32_t object = 0, gate = 0;
    return map && map->GetFieldObjectInfoAt(object, gate, GetMapX(), GetMapY()) ? gate : 0;
}

// He stands in the gate, and the server is to take him on. It may also let him stand there.
bool cltCharClient::AwaitsNextMap() const
{
    constexpr uint32_t patience = 7000;
    // He waits while his position is still to be told, and up to 7 seconds after it was. Then
    // StepAutoMove gives the walk up. Behind somebody he doesn't wait like this.
    return walk.far.map != GetMapIndex() && !walk.far.followed && GetGateHere() &&
           (positionPending || pclLogic->GetClock() - positionClock < patience);
}

void cltCharClient::StepAutoMove()
{
    AutoMove& far = walk.far;
    // This stretch is walked. Whom he follows he goes on following.
    const auto rest = [&]
    {
        // Copied first because the assignment below overwrites far. Goal, stop, road and the
        // remembered stretch are dropped with it, so the next walk plans afresh.
        const CharId followed = far.followed;
        far = { .asked = far.asked && followed.value > 0, .followed = followed, .mode = far.mode };
    };
    if (!far.active)
        return FollowTarget();
    // An alike map counts as the one he is on; otherwise he would look for a gate though he has
    // arrived.
    if (!far.followed && pclLogic->GetMapManager().AreAlike(far.map, GetMapIndex()))
        far.map = GetMapIndex();
    Point goal;
    if (!FindRouteGoal(goal) || (far.map == GetMapIndex() && GetTile() == far.goal))
        return rest();
    // Another order is still running. A Rush gets past FrameAction but ends here.
    if (currentOrder.kind != OrderKind::Wait)
        return;
    FindRoad(goal);
    PassRoadPoint();
    // The same start and destination as at the last order mean that he hasn't moved. At a gate he
    // may wait; with road points left he skips the nearest and tries the one behind it; with none
    // left the stretch is over.
    if (GetTile() == far.stretchStart && GetDestination() == far.stretchGoal) // there is no way on
    {
        if (far.road.empty() && AwaitsNextMap())
            return;
        if (far.road.empty())
            return rest();
        far.road.pop_back();
        PassRoadPoint();
    }
    // Noted after a possible skip, so the next call compares with the destination really used.
    far.stretchStart = GetTile();
    far.stretchGoal = GetDestination();
    StandUp();
    currentOrder.Set(OrderKind::Move, 0);
}

// --- Once a frame ----------------------------------------------------------------------------------------------------

// Neither clicks nor keys lead the hero away from an event's match, so nor does he go by himself.
static bool PlaysMatch()
{
    return pclClient->GetEventTournaments().AnyEventHasFlag(cltEventTournamentManager::kNoMovement);
}

void cltCharClient::FrameAction()
{
    if (!IsOwn())
        return;
    // Comes before the walking, as AwaitsNextMap reads the pending flag and the clock that are set
    // here.
    TellPosition();
    if (!PlaysMatch())
        HuntingModeStep();
    AutoUseItems();
    ReportQuestProgress();
    WarnOfShutdown();
    WatchPurchase();
    AnswerClockCheck();
    const bool free = (currentOrder.kind == OrderKind::Wait || currentOrder.kind == OrderKind::Rush) && !IsInBattle() &&
                      !PlaysMatch(); // else he would walk on below it
    // The stop has to be looked at first: at the goal StepAutoMove would reset the walk and lose
    // it.
    if (free && !StepAutoMoveStop())
        StepAutoMove();
    else if (currentOrder.kind == OrderKind::Move && IsAutoMoving() && !walk.far.road.empty())
        PassRoadPoint();
}

static bool IsMapBehindInstalled(int32_t gate)
{
    const cltMapManager& maps = pclLogic->GetMapManager();
    const Gate* const found = maps.GetGateManager().GetGate(gate);
    // An unknown gate counts as installed, so its number is passed on unchanged.
    return !found || IsMapInstalled(found->destination.ResolveMap(maps));
}

void cltCharClient::TellPosition()
{
    constexpr uint32_t pause = 1000, pauseAtGate = 50;
    const uint32_t now = pclLogic->GetClock();
    if (!positionPending || !map)
        return;
    int32_t gate = GetGateHere();
    // In a gate the server hears of him after 50 ms instead of a second, so that the passage isn't
    // held up.
    if (now - positionClock < (gate ? pauseAtGate : pause))
        return;
    // The position is still sent, but without the gate, when the map behind it isn't installed.
    if (gate && !IsMapBehindInstalled(gate))
        gate = 0;
    const HeroPos body{
        .x = GetMapX(), .y = GetMapY(), .gate = gate, .map = GetMapIndex(), .autoMove = walk.far.active
    };
    pclClient->SendMsg(cltMsg(kRequestHeroPos, sizeof body, &body));
    positionPending = false;
    positionClock = now;
}

// Where he chooses a reward or answers a question, the talk asks him.
static bool NeedsTalk(const cltQuestStepInfo& step)
{
    constexpr int16_t question = 230;
    for (int32_t i = 0; i < step.GetConditionCount(); i++)
        if (step.GetCondition(i)->kind == question)
            return true;
    return !step.completeReward.choices.empty();
}

// The server hears of quests whose conditions are met. One that is just being talked about goes on with the talk.
void cltCharClient::ReportQuestProgress()
{
    constexpr uint32_t pause = 3000;
    constexpr int16_t rewarded = 50;
    const uint32_t now = pclLogic->GetClock();
    // Battle leaves the clock alone, so the first frame after it can report at once.
    if (now - questClock < pause || IsInBattle())
        return;
    questClock = now;
    const PersonQuestProgress* const quests = pclLogic->GetPersonInfoManager().GetQuestInfo(slot);
    // With the talk closed, -1 matches no quest and nothing is held back on its account.
    const int32_t talkedAbout =
        pclClient->GetDialog(CFNewQuestDlg::kId) ? pclClient->GetQuestManager().GetTalkQuest() : -1;
    for (int32_t quest = 0; quests && quest < PersonQuestProgress::kQuests; quest++)
    {
        if (quest == talkedAbout || (quest == 0 && pclClient->HasServerAttribute(kServerSeveralServers)))
            continue;
        const QuestProgressEntry& entry = *quests->GetEntry(quest);
        // Quest 0 carries its step with it; the others look theirs up by key, which may give null.
        const cltQuestStepInfo* const step =
            quest == 0 ? &quests->GetSpecialQuest() : pclLogic->GetQuestManager().FindQuestByKey(entry.currentStep);
        // Two steps, one per report: a quest under way asks for Complete, a complete one for 50.
        const int16_t next =
            entry.stage == QuestProgressEntry::UnderWay ? int16_t(QuestProgressEntry::Complete) : rewarded;
        // The null check on step must stand before NeedsTalk, which dereferences it. Conditions
        // are tested only while the quest is under way.
        if (!quests->IsQuestUnderWay(quest) ||
            (entry.stage != QuestProgressEntry::UnderWay && entry.stage != QuestProgressEntry::Complete) || !step ||
            NeedsTalk(*step) ||
            (entry.stage == QuestProgressEntry::UnderWay && !AreAllQuestConditionsMet(quest))) // what he gave is gone
            continue;
        // The entry isn't changed here, so the same request goes out every three seconds for as
        // long as its stage stays as it is.
        SendMsg(cltMsg(QuestGoingRequest::kType, QuestGoingRequest{ .quest = quest,
                                                     .step = entry.currentStep,
                                                     .stage = next,
                                                     .language = int32_t(GetLanguageHash(GetTextLanguage())) }));
    }
}
