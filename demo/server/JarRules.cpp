// The great jar: whoever pays Sefa climbs in, and fights from stage to stage until he falls or has cleared the last.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/world/Jar.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Battle.h"
#include "net/records/Jar.h"

#include <algorithm>

using namespace demo;

namespace
{
    struct JarVisit
    {
        int32_t floor = -1; // -1: he is not in the jar
        int32_t stage = 0;  // from 0
        int32_t turns = 0;  // that he was told of
        int32_t points = 0, exp = 0, potions = 0;
        float rest = 0;                                   // seconds until the next stage; 0: none waits
        int32_t best = 0, bestStage = 0;                  // points that count for his rank
        std::map<int32_t, std::array<int32_t, 3>> counts; // of each area: visits, stages, beasts
    };

    enum Counter : int32_t // as the client counts, and what each is good for
    {
        kVisits,
        kStages,
        kBeaten,
    };
    enum Reset : int32_t
    {
        kDaily,
        kWeekly,
        kMonthly,
    };
    constexpr Given<CharId> kFoe{ 3992 }; // nobody else has that number
    constexpr int32_t kVisitsADay = 5, kStageGoal = 10, kBeatenGoal = 30, kPotion = 201, kLargePotion = 202,
                      kSilver = 302;
    constexpr int32_t kLeaders[] = { 2'800, 1'900, 700 }; // points of Mira, Elin and Joren
}

static const JarFloor* FindFloor(int32_t id)
{
    const auto floor = std::ranges::find(kJarFloors, id, &JarFloor::id);
    return floor != std::end(kJarFloors) ? floor : nullptr;
}

static void Count(GamePeer& player, const JarFloor& floor, Counter counter, int32_t more)
{
    constexpr Reset resets[] = { kDaily, kWeekly, kMonthly };
    int32_t& value = StateOf<JarVisit>(player).counts[floor.id][counter];
    value += more;
    player.Send(GAMEMSG_RESPONSE_JAR_CHANGECOUNT,
        JarCount{ .area = floor.id, .counter = counter, .resetKind = resets[counter], .value = value });
}

// --- At the counter --------------------------------------------------------------------------------------------------

static void TellArea(GamePeer& player, const int32_t& id)
{
    const JarFloor* const floor = FindFloor(id);
    if (!floor)
        return;
    player.Send(GAMEMSG_RESPONSE_JAR_AREAINFO,
        JarAreaState{ .area = id,
            .level = floor->level,
            .fee = floor->fee,
            .entries = { .counter = kVisits, .mission = kVisits, .goal = kVisitsADay },
            .weekly = { .counter = kStages, .mission = kStages, .goal = kStageGoal, .item = kLargePotion, .count = 3 },
            .monthly = { .counter = kBeaten, .mission = kBeaten, .goal = kBeatenGoal, .item = kSilver, .count = 10 } });
}
ON_REQUEST(GAMEMSG_REQUEST_JAR_AREAINFO, TellArea);

static JarRanks RankAll(GamePeer& player, int32_t area, int32_t points, int32_t stage)
{
    JarRanks all{ .area = area };
    all.own = { .who{ kServerId, player.GetConfig().personId }, .value4 = stage, .value3 = points };
    all.own.name = player.hero.name;
    std::vector<JarRank> ranks;
    for (size_t i = 0; i < std::size(kLeaders); i++)
    {
        JarRank& each = ranks.emplace_back(JarRank{
            .who{ i ? kServerId : kNeighbourId, kOtherPlayers[i].personId }, .value4 = 3, .value3 = kLeaders[i] });
        each.name = kOtherPlayers[i].name;
    }
    if (points > 0)
        ranks.push_back(all.own);
    std::ranges::sort(ranks, std::greater(), &JarRank::value3);
    std::ranges::copy(ranks, all.ranks);
    return all;
}

static void TellRanks(GamePeer& player, const int32_t& id)
{
    const JarVisit& jar = StateOf<JarVisit>(player);
    if (FindFloor(id))
        player.Send(GAMEMSG_RESPONSE_JAR_AREARANK, RankAll(player, id, jar.best, jar.bestStage));
}
ON_REQUEST(GAMEMSG_REQUEST_JAR_AREARANK, TellRanks);

// --- In the jar ------------------------------------------------------------------------------------------------------

static JarStage DescribeStage(const JarFloor& floor, int32_t stage)
{
    return { .stage = stage,
        .turnLimit = kJarTurns,
        .perfectTurns = kQuickTurns,
        .exp = 40 * floor.level * (stage + 1),
        .item = kPotion,
        .itemCount = stage + 1 };
}

static void FinishStage(GamePeer& player, const Fight& fight, bool isWon);

static void BeginStage(GamePeer& player)
{
    JarVisit& jar = StateOf<JarVisit>(player);
    const JarFloor& floor = kJarFloors[jar.floor];
    Squad foes;
    for (int32_t i = 0; i < floor.count + jar.stage; i++)
        foes.push_back(MakeFighter(floor.foe, floor.level + jar.stage, uint8_t(i)));
    jar.turns = 0;
    player.Send(GAMEMSG_RESPONSE_JAR_STAGEINFO, DescribeStage(floor, jar.stage));
    StartBattle(player, kFoe, std::move(foes), FinishStage);
}

static void ClimbIn(GamePeer& player, const int32_t& id)
{
    JarVisit& jar = StateOf<JarVisit>(player);
    const JarFloor* const floor = FindFloor(id);
    if (!floor || jar.floor >= 0 || BattlesOf(player).fight || player.money < floor->fee ||
        jar.counts[id][kVisits] >= kVisitsADay)
        return;
    ChangeMoney(player, -floor->fee);
    Count(player, *floor, kVisits, 1);
    jar.floor = int32_t(floor - kJarFloors);
    jar.stage = jar.points = jar.exp = jar.potions = 0;
    player.Send(GAMEMSG_RESPONSE_JAR_START);
    BeginStage(player);
}
ON_REQUEST(GAMEMSG_REQUEST_JAR_START, ClimbIn);

static void ClimbOut(GamePeer& player)
{
    JarVisit& jar = StateOf<JarVisit>(player);
    const JarFloor& floor = kJarFloors[std::exchange(jar.floor, -1)];
    JarResult result{ .stage = std::max(jar.stage - 1, 0), .scores = { jar.points, jar.exp } };
    if (floor.hasRanks && jar.points > jar.best)
    {
        jar.best = jar.points;
        jar.bestStage = jar.stage;
    }
    if (floor.hasRanks && jar.points > 0)
    {
        const JarRanks all = RankAll(player, floor.id, jar.best, jar.bestStage);
        result.rank = 1 + int32_t(std::ranges::find(all.ranks, all.own.who, &JarRank::who) - all.ranks);
        if (result.rank == 1)
        {
            JarNewRank news{ .server = kServerId, .rank = 1 };
            news.name = player.hero.name;
            player.Send(GAMEMSG_RESPONSE_JAR_NOTICENEWRANK, news);
        }
    }
    GamePeer::Bag bag = player.bag;
    if (jar.potions > 0 && PutInto(bag, MakeThing(kPotion, jar.potions)))
    {
        SetBag(player, bag, kGiven);
        result.items[0] = { .unique = kPotion, .count = jar.potions };
        result.itemCount = 1;
    }
    player.Send(GAMEMSG_RESPONSE_JAR_BATTLEROOMCLOSE, result);
}

static void FinishStage(GamePeer& player, const Fight&, bool isWon)
{
    constexpr float rest = 4;
    JarVisit& jar = StateOf<JarVisit>(player);
    player.Send(GAMEMSG_RESPONSE_LOGOUT, BattleRoomQuit{ kFoe });
    if (jar.floor < 0)
        return;
    const JarFloor& floor = kJarFloors[jar.floor];
    if (!isWon || jar.turns > kJarTurns)
    {
        player.Send(GAMEMSG_RESPONSE_JAR_STAGEFAIL);
        return ClimbOut(player);
    }
    const JarStage stage = DescribeStage(floor, jar.stage);
    const int32_t times = jar.turns <= kQuickTurns ? 2 : 1;
    jar.points += 100 * (jar.stage + 1) + 50 * std::max(kJarTurns - jar.turns, 0);
    jar.exp += times * stage.exp;
    jar.potions += times * stage.itemCount;
    Count(player, floor, kBeaten, floor.count + jar.stage);
    Count(player, floor, kStages, 1);
    player.Send(GAMEMSG_RESPONSE_JAR_STAGECLEAR);
    if (++jar.stage >= floor.stages)
        return ClimbOut(player);
    jar.rest = rest;
}

static void WatchJar(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [=](GamePeer& player)
        {
            JarVisit& jar = StateOf<JarVisit>(player);
            if (jar.floor < 0)
                return;
            const auto& fight = BattlesOf(player).fight;
            if (fight && fight->CountOwnTurns() > jar.turns)
                player.Send(GAMEMSG_RESPONSE_JAR_TURNCOUNT, jar.turns = fight->CountOwnTurns());
            if (jar.rest > 0 && (jar.rest -= seconds) <= 0)
                BeginStage(player);
        });
}
ON_TICK(WatchJar);
