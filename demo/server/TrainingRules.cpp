/*
 * Leads a player through a training run, whose state lies in his TrainingRun. Begin starts round
 * 1, and NoteTraining hears how fights end: a won round gives points and a prize and sets a rest,
 * a lost fight ends the run. StepTraining counts the time and, when the rest is over, begins the
 * next round or closes the run as cleared. End reports the result and sets the same timer once
 * more, now to lead the player out. Rounds count from 1, and round 0 means that no run is going
 * on.
 */
#include "demo/server/TrainingRules.h"

#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/Travel.h"
#include "demo/world/Packs.h"
#include "game/event/TrainingMessages.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Ranks.h"

#include <algorithm>
#include <iterator>

using namespace demo;

namespace
{
    struct RoundPrize
    {
        Given<CharId> pack;
        int32_t points, item, count;
    };
    // Round n is entry n - 1. The table's length is the number of rounds; DescribeMission and
    // StepTraining both tell the last round by it.
    constexpr RoundPrize kRounds[] = { { 3703, 1'000, 201, 2 }, { 3713, 1'500, 202, 1 }, { 3723, 2'500, 302, 2 } };
    constexpr int32_t kEach = 100, kMissionPoints = 300; // for a beast, for the round's mission
    constexpr int32_t kGrandPrize = 105;

    // Needs a round from 1 to the number of rounds, and each pack named in kRounds must be present
    // in kPacks, because the search result is dereferenced at once.
    const Pack& PackOf(int32_t round) { return *std::ranges::find(kPacks, kRounds[round - 1].pack, &Pack::charId); }

    TrainingMissions DescribeMission(int32_t round, bool isDone)
    {
        const Pack& pack = PackOf(round);
        TrainingMissions missions{ .count = 1, .isNew = !isDone };
        // One won fight beats the whole pack, so killed goes from 0 to the full count with nothing
        // between.
        missions.missions[0] = { .kind = TrainingMission::kKill,
            .monster = pack.kind,
            .killed = isDone ? pack.count : 0,
            .look = round == std::ssize(kRounds) ? 2 : -1 };
        missions.targets[0] = pack.count;
        return missions;
    }

    void BeginRound(GamePeer& player, int32_t round)
    {
        TrainingRun& run = StateOf<TrainingRun>(player);
        run.round = round;
        player.Send(GAMEMSG_RESPONSE_MAXLEV_INDUN_ROUNDSTART, TrainingRoundStart{ round, round == 1 });
        player.Send(GAMEMSG_RESPONSE_MAXLEV_MISSIONINFO, DescribeMission(round, false));
        // VisitTraining has marked the hall's packs as beaten. Taking the mark off this one lets
        // it appear, so that must happen before ShowMonsters.
        BattlesOf(player).beaten.erase(PackOf(round).charId);
        ShowMonsters(player);
    }

    void End(GamePeer& player, TrainingEnd end)
    {
        constexpr float moment = 12;
        TrainingRun& run = StateOf<TrainingRun>(player);
        // The round in which a run breaks off does not count: an end in round 2 gives 1.
        const int32_t cleared = end == kTrainingCleared ? run.round : run.round - 1;
        TrainingResult result{ .end = end };
        // The prize goes into a copy of the bag, which replaces the real one only if there was
        // room. Its points must be added before the comparison with the best run.
        if (GamePeer::Bag bag = player.bag; end == kTrainingCleared && PutInto(bag, MakeThing(kGrandPrize)))
        {
            SetBag(player, bag, kGiven);
            result.reward = MakeThing(kGrandPrize);
            result.points = 1'000;
            run.points += result.points;
        }
        player.Send(GAMEMSG_RESPONSE_MAXLEV_INDUN_ALLCLEAR, result);
        // An equal result is no new best and is not announced.
        if (run.points > run.best)
        {
            run.best = run.points;
            TrainingChampion champion{ .server = kServerId, .points = run.points };
            champion.name = player.hero.name;
            player.Send(GAMEMSG_RESPONSE_MAXLEV_INDUN_BESTRANKCHANGE, champion);
        }
        player.Send(GAMEMSG_RESPONSE_MAXLEV_INDUN_RANKADD, TrainingRecord{ .points = run.points,
                                                               .rounds = cleared,
                                                               .milliseconds = int32_t(run.seconds * 1000),
                                                               .bestRank = run.best ? 0 : -1 });
        // Must follow the record above, which reads points and seconds. All but best and next fall
        // back to their defaults: round 0 stops the clock, and five purchases are open again.
        // StepTraining leads him out when next has run down.
        run = { .next = moment, .best = run.best };
        player.Send(GAMEMSG_RESPONSE_INDUNGETTIME, int32_t(moment * 1000));
    }
}

static void VisitTraining(GamePeer& player)
{
    if (player.map != kTrainingMap)
        return;
    for (const Pack& pack : kPacks) // each comes with its round
        if (pack.map == kTrainingMap)
            BattlesOf(player).beaten.insert(pack.charId);
    player.Send(GAMEMSG_RESPONSE_MAXLEV_INDUN_APPLY, TrainingOffer{});
}
ON_MAP(VisitTraining);

static void CloseOffer(GamePeer& player, const uint8_t&)
{
    if (player.map == kTrainingMap && !StateOf<TrainingRun>(player).round)
        player.Send(GAMEMSG_RESPONSE_MAXLEV_INDUN_APPLY, TrainingOffer{ 1 });
}
ON_REQUEST(GAMEMSG_REQUEST_MAXLEV_INDUN_APPLYEND, CloseOffer);

static void Begin(GamePeer& player, const int32_t&)
{
    // A second request during a run is dropped; it would set clock and points back to 0.
    if (player.map != kTrainingMap || StateOf<TrainingRun>(player).round)
        return;
    // This also wipes the timer that End has left, so whoever starts again within those 12 seconds
    // is not led out.
    StateOf<TrainingRun>(player) = { .best = StateOf<TrainingRun>(player).best };
    BeginRound(player, 1);
}
ON_REQUEST(GAMEMSG_REQUEST_MAXLEV_INDUN_ROUNDSTART, Begin);

static void WinRound(GamePeer& player, CharId enemy)
{
    constexpr float rest = 8;
    TrainingRun& run = StateOf<TrainingRun>(player);
    // The round is tested first, because PackOf(0) would read before the start of kRounds.
    if (!run.round || PackOf(run.round).charId != enemy)
        return;
    const RoundPrize& prize = kRounds[run.round - 1];
    const Pack& pack = PackOf(run.round);
    run.fallen += pack.count;
    // In round 1 a pack of four would give 1000 + 4 * 100 + 300 = 1700, and allPoints in the
    // message below would be 1400.
    run.points += prize.points + kEach * pack.count + kMissionPoints;
    player.Send(GAMEMSG_RESPONSE_MAXLEV_INDUNMONSTERINFO, TrainingScore{ run.fallen, run.points });
    const TrainingMissions missions = DescribeMission(run.round, true);
    player.Send(GAMEMSG_RESPONSE_MAXLEV_MISSIONINFO, missions);
    TrainingMissionPoints points{ .round = run.round, .count = 1 };
    points.done[0] = { missions.missions[0], missions.targets[0], kMissionPoints };
    player.Send(GAMEMSG_RESPONSE_MAXLEV_POINTINFO, points);

    TrainingRoundClear clear{ .round = run.round,
        .points = prize.points,
        .allPoints = run.points - kMissionPoints, // the missions' come on top of them
        .monsterPoints = kEach * pack.count };
    // Without room in the bag the reward stays empty; the round counts and the rest begins all the
    // same.
    if (GamePeer::Bag bag = player.bag; PutInto(bag, MakeThing(prize.item, prize.count)))
    {
        SetBag(player, bag, kGiven);
        clear.reward = MakeThing(prize.item, prize.count);
    }
    player.Send(GAMEMSG_RESPONSE_MAXLEV_INDUN_ROUNDCLEAR, clear);
    run.next = rest;
}

static void NoteTraining(GamePeer& player, CharId enemy, bool isWon)
{
    if (isWon)
        WinRound(player, enemy);
    else if (StateOf<TrainingRun>(player).round)
        End(player, kTrainingAllFell);
}
ON_ROAD_FIGHT(NoteTraining);

static void GiveUpTraining(GamePeer& player, const int32_t&)
{
    // Not during a fight, whose outcome NoteTraining will judge by the run as it stands.
    if (StateOf<TrainingRun>(player).round && !BattlesOf(player).fight)
        End(player, kTrainingGivenUp);
}
ON_REQUEST(GAMEMSG_REQUEST_MAXLEV_INDUNGIVEUP, GiveUpTraining);

// The next round begins after a rest; after the last, and after a run that has ended, he is led outside.
static void StepTraining(LoopbackServer& server, float seconds)
{
    constexpr float hour = 3'600;
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            TrainingRun* const begun = FindState<TrainingRun>(player);
            if (!begun)
                return;
            TrainingRun& run = *begun;
            // The clock runs in fights and rests alike, so this comes before the return for
            // fights.
            run.seconds += run.round ? seconds : 0;
            // Nothing begins or ends while he fights. An hour that runs out in a fight takes
            // effect on the first tick after it.
            if (BattlesOf(player).fight)
                return;
            // Whoever has left the hall loses the run without End: no record is sent and best
            // stays as it was.
            if (player.map != kTrainingMap)
            {
                if (run.round)
                    player.Send(GAMEMSG_RESPONSE_MAXLEV_INDUN_CLOSE);
                run = { .best = run.best };
                return;
            }
            if (run.round && run.seconds > hour)
                return End(player, kTrainingTimeOver);
            // Only a timer that runs out on this tick gets past here. With ticks of half a second,
            // a rest of 8 seconds is over on the sixteenth.
            if (run.next <= 0 || (run.next -= seconds) > 0)
                return;
            run.next = 0;
            if (!run.round)
                MoveToMap(player, kVillageMapNumber, kTrainingExit.arrivalX, kTrainingExit.arrivalY);
            else if (run.round < int32_t(std::size(kRounds)))
                BeginRound(player, run.round + 1);
            else
                End(player, kTrainingCleared);
        });
}
ON_TICK(StepTraining);

// --- Ranks -----------------------------------------------------------------------------------------------------------

static void TellTrainingRanks(GamePeer& player)
{
    struct
    {
        int32_t unused0 = 0;
        MaxLevelRank own, ranks[100];
    } list;
    // The others' results are worked out from their level: level 50 has 410 * 50 = 20500 points
    // and 11 + 50 % 7 = 12 minutes.
    constexpr int32_t perLevel = 410, rounds = 3, minutes = 11;
    std::vector<MaxLevelRank> trained;
    const auto add = [&](std::u16string_view name, int32_t level, int32_t points)
    {
        MaxLevelRank& entry = trained.emplace_back();
        entry.name = name;
        entry.level = level;
        entry.server = name == kMira.name ? kNeighbourId : kServerId;
        entry.scores[0] = points;
        entry.scores[1] = rounds;
        entry.milliseconds = (minutes + level % 7) * 60'000;
    };
    for (const OtherPlayer& other : kOtherPlayers)
        add(other.name, other.level, perLevel * other.level);
    if (StateOf<TrainingRun>(player).best)
        add(player.hero.name, player.hero.level, StateOf<TrainingRun>(player).best);
    // The player was added last and the sort is stable, so with equal points he stands behind the
    // others.
    std::ranges::stable_sort(trained, std::greater(), [](const MaxLevelRank& entry) { return entry.scores[0]; });
    // Ranks count from 0. The player's own entry is found by name and keeps its defaults while he
    // has no best run.
    for (int32_t rank = 0; MaxLevelRank & entry : trained)
    {
        entry.rank = rank++;
        if (entry.name == player.hero.name)
            list.own = entry;
    }
    // The message has room for 100, so there must not be more entries than that.
    std::ranges::copy(trained, list.ranks);
    player.Send(GAMEMSG_RESPONSE_MAXLEV_INDUN_PERSONINFOGET, list);
}
ON_REQUEST(GAMEMSG_REQUEST_MAXLEV_INDUN_PERSONINFOGET, TellTrainingRanks);
