// What the hall of fame tells: the player among those whom he meets in the village.
#include "core/Format.h"
#include "demo/server/Duels.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Ranks.h"

#include <algorithm>
#include <functional>
#include <vector>

namespace
{
    // Each answer carries a table of this size, and FillRanks puts all that RankPlayers returns
    // into it. The other players and the player's own row together must therefore not exceed it.
    constexpr size_t kEntries = 100;

    struct Ranked
    {
        // A view, not a copy: it points into the record of the player or of the other player, so
        // it must be used before that record changes.
        std::u16string_view name;
        int32_t id, level, score;
    };

    int32_t CountWon(const GamePeer& player)
    {
        return int32_t(std::ranges::count(StateOf<DuelBook>(player).results, 1, &CompetitionResult::isWon));
    }

    // The score is 37 a level, and for the player 11 more for each duel won. At level 10 with two
    // wins he has 370 + 22 = 392, still behind a level 11 with 407; four wins (44) outweigh a
    // level.
    std::vector<Ranked> RankPlayers(const GamePeer& player)
    {
        constexpr int32_t perLevel = 37;
        std::vector<Ranked> ranked;
        for (const OtherPlayer& other : kOtherPlayers)
            ranked.push_back({ other.name, other.personId.Value(), other.level, perLevel * other.level });
        if (!StateOf<DuelBook>(player).results.empty()) // who has never fought has no rank
            ranked.push_back({ player.hero.name, player.GetConfig().personId.value, player.hero.level,
                perLevel * player.hero.level + 11 * CountWon(player) });
        // Highest first, since FillRanks takes the rank from the position. The sort is not stable:
        // equal scores come in no promised order.
        std::ranges::sort(ranked, std::greater(), &Ranked::score);
        return ranked;
    }

    template <class Entry, size_t count, class Fill>
    void FillRanks(const GamePeer& player, Entry (&entries)[count], Fill fill)
    {
        int32_t rank = 0;
        for (const Ranked& each : RankPlayers(player))
        {
            // The index counts from 0 and the rank from 1: the first row goes to entries[0], and
            // the increment makes its rank 1 before fill sees it.
            Entry& entry = entries[rank++];
            entry.name = each.name;
            fill(entry, each, rank);
        }
    }
}

static void TellLeague(GamePeer& player, const int32_t&)
{
    struct
    {
        int32_t league = 0;
        LeagueRank ranks[kEntries];
    } list;
    FillRanks(player, list.ranks,
        [](LeagueRank& entry, const Ranked& each, int32_t rank)
        {
            entry.rank = rank;
            entry.level = uint8_t(each.level);
            entry.leagueClass = uint8_t(each.level / 5);
            entry.won = each.level;
            entry.lost = 6;
            // In percent: level 18 counts as 18 won and 6 lost, which gives 100 * 18 / 24 = 75.
            // The fixed losses also keep the divisor above zero.
            entry.winRate = 100 * float(entry.won) / float(entry.won + entry.lost);
            entry.person = each.id;
            entry.points = each.score;
        });
    player.Send(GAMEMSG_RESPONSE_HALLOFFAME_LEAGUERANKLIST, list);
}
ON_REQUEST(GAMEMSG_REQUEST_HALLOFFAME_LEAGUERANKLIST, TellLeague);

static void TellWinnersOfTheWeek(GamePeer& player, const int32_t&)
{
    struct
    {
        WeeklyRank ranks[kEntries];
    } list;
    FillRanks(player, list.ranks,
        [](WeeklyRank& entry, const Ranked& each, int32_t rank)
        {
            // In seconds, a week being 7 * 86'400. Rank 1 lies one week before the start, rank 2
            // two weeks, and so on.
            constexpr int64_t firstOfJune = 1'338'508'800, week = 604'800;
            entry.level = uint8_t(each.level);
            entry.result = rank == 1;
            entry.won = uint16_t(each.level);
            entry.lost = uint16_t(rank);
            entry.time = firstOfJune - rank * week;
        });
    player.Send(GAMEMSG_RESPONSE_HALLOFFAME_WTMRECORD, list);
}
ON_REQUEST(GAMEMSG_REQUEST_HALLOFFAME_WTMRECORD, TellWinnersOfTheWeek);

static void TellFame(GamePeer& player, const int32_t&)
{
    struct
    {
        FamePointRank ranks[kEntries];
    } list;
    // The callback also sends a message of its own when it meets the player's id, so his points go
    // out before the list does. Without a duel he has no row, and then only the list is sent.
    FillRanks(player, list.ranks,
        [&](FamePointRank& entry, const Ranked& each, int32_t rank)
        {
            entry.points = each.score;
            entry.server = rank % 2 ? kServerId : kNeighbourId;
            if (each.id == player.GetConfig().personId.value)
                player.Send(GAMEMSG_RESPONSE_BF_FAMEPOINT, each.score); // his own row shows what he has by now
        });
    player.Send(GAMEMSG_RESPONSE_HALLOFFAME_BFFAMEPOINTLIST, list);
}
ON_REQUEST(GAMEMSG_REQUEST_HALLOFFAME_BFFAMEPOINTLIST, TellFame);

static void TellResults(GamePeer& player, const int32_t&)
{
    auto& results = StateOf<DuelBook>(player).results;
    CompetitionRecords records;
    // No more than the record can hold. If it held 20 and there were 30 results, told would be 20
    // and those from index 10 on would be copied, in their order.
    const size_t told = std::min(results.size(), std::size(records.results));
    std::copy(results.end() - ptrdiff_t(told), results.end(), records.results); // the last ones
    records.count = int32_t(told);
    CompetitionScore& league = records.scores[CompetitionRecords::kLeague];
    league.won = CountWon(player);
    // Won and lost count all results, not just those copied above.
    league.lost = int32_t(results.size()) - league.won;
    player.Send(GAMEMSG_RESPONSE_TMRECORDINFO, records);
}
ON_REQUEST(GAMEMSG_REQUEST_TMRECORDINFO, TellResults);
