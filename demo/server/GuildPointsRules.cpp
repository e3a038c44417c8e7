// A balloon in the village: guilds bring food to its keeper, and it grows with their points.
#include "core/Format.h"
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/Guild.h"
#include "demo/server/Rules.h"
#include "demo/server/Villagers.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/GuildPoints.h"

#include <algorithm>

namespace
{
    // Kept per player, so each one sees the balloon grow by his own gifts on top of fixed points
    // of the other guilds.
    struct Balloon
    {
        int32_t points = 0; // of his guild
    };

    constexpr int32_t kKeeper = 7071, kStage = 60, kStages = 7;
    // kGains runs parallel to this table: two of 221 bring 15 points, one of 201 brings 25. A new
    // food needs an entry in both, and a place in TellFoods.
    constexpr GuildPointsSeed::Food kFoods[] = { { 221, 2 }, { 201, 1 } };
    constexpr int32_t kGains[] = { 15, 25 };
}

static void TellFoods(GamePeer& player)
{
    GuildPointsSeed seed{ .foods = { kFoods[0], kFoods[1] } };
    Point tile;
    // Without the keeper in the village there is no id to send, and the request stays unanswered.
    // The tile is asked for only because FindVillager fills it in.
    if (FindVillager(kKeeper, seed.charId, tile))
        player.Send(GAMEMSG_RESPONSE_GCP_SEEDINFO, seed);
}
ON_REQUEST(GAMEMSG_REQUEST_GCP_SEEDINFO, TellFoods);

static void Feed(GamePeer& player, const GuildPointsFeed& wish)
{
    constexpr int32_t dislikes = 5; // one of so many gifts
    if (!IsInLanterns(player))
        return player.Send(GAMEMSG_RESPONSE_GCP_ERROR, GuildPointsError{ .kind = GuildPointsError::kNoGuild });
    if (wish.food < 0 || wish.food >= std::ssize(kFoods))
        return;
    const auto& [unique, count] = kFoods[wish.food];
    GamePeer::Bag bag = player.bag;
    if (!TakeOut(bag, unique, count))
        return player.Send(
            GAMEMSG_RESPONSE_GCP_ERROR, GuildPointsError{ .kind = GuildPointsError::kNoFood, .unique = unique });
    SetBag(player, bag, kUsed);
    int32_t& points = StateOf<Balloon>(player).points;
    // One gift in five costs a third of its points instead, rounded towards zero: 15 becomes -5
    // and 25 becomes -8.
    const int32_t gain = RandomBelow(dislikes) == 0 ? -kGains[wish.food] / 3 : kGains[wish.food];
    // Points do not fall below 0, but the client is told the full change: 3 points and a gain of
    // -5 give a value of 0 and a change of -5.
    points = std::max(0, points + gain);
    player.Send(GAMEMSG_RESPONSE_GCP_ADDPOINT, GuildPointsGain{ .change = gain, .value = points });
}
ON_REQUEST(GAMEMSG_REQUEST_GCP_ADDPOINT, Feed);

static void TellRanks(GamePeer& player, const int32_t&)
{
    const int32_t points = StateOf<Balloon>(player).points;
    const auto rank = [](const char16_t* name, int32_t score)
    {
        GuildPointsRank made{ .valid = 1, .points = score };
        made.name = name;
        return made;
    };
    // The Lanterns stand here twice: once to be ranked, and once in the fourth place as the entry
    // of his own guild. The 225 below is the sum of the two other guilds, 140 + 85. With 0 points
    // the stage is 225 / 60 = 3, and from 135 points on it is 6, the highest.
    GuildPointsRanks ranks{ .ranks = { rank(u"Millbrook Millers", 140), rank(u"The Long Road", 85),
                                rank(u"The Lanterns", points), rank(u"The Lanterns", points) },
        .count = points + 225,
        .stage = std::min(kStages - 1, (points + 225) / kStage) };
    // Sorts the first three alone, highest first, so that the fourth keeps its place. 100 points
    // give 140, 100, 85.
    std::ranges::sort(ranks.ranks, ranks.ranks + 3, std::ranges::greater(), &GuildPointsRank::points);
    player.Send(GAMEMSG_RESPONSE_GCP_GETLIST, ranks);
}
ON_REQUEST(GAMEMSG_REQUEST_GCP_GETLIST, TellRanks);
