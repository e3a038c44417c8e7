// The championship's vote. A ballot, one vote.
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/world/Vote.h"
#include "demo/world/Wardrobe.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Vote.h"

#include <algorithm>

namespace
{
    // Shows the candidates of a vote and takes a player's votes for them. Votes keeps, for each
    // player, how many he has given to whom; TakeVote raises the number when a ballot could be
    // taken out of his bag. Both answers get their numbers from CountVotes, which adds his own
    // votes to the fixed ones of the champion, so what he sees leaves out the votes of other
    // players.
    struct Votes
    {
        std::map<int32_t, int32_t> given; // by candidate
    };
}

static VoteCounts CountVotes(GamePeer& player, const demo::Champion& champion)
{
    VoteCounts counts{ .candidate = uint8_t(champion.id) };
    counts.votes[size_t(champion.nation)] = champion.votes + StateOf<Votes>(player).given[champion.id];
    return counts;
}

static void TellVotes(GamePeer& player, const int32_t&)
{
    AllVotes all;
    for (size_t i = 0; i < std::size(demo::kChampions); i++)
    {
        all.candidates[i] = CountVotes(player, demo::kChampions[i]);
        all.candidates[i].result = 1; // the row is used
    }
    player.Send(GAMEMSG_RESPONSE_VOTE_CANDIDATES, all);
}
ON_REQUEST(GAMEMSG_REQUEST_VOTE_CANDIDATES, TellVotes);

static void TakeVote(GamePeer& player, const uint8_t& candidate)
{
    constexpr uint8_t noBallot = 4;
    const auto* const champion = std::ranges::find(demo::kChampions, int32_t(candidate), &demo::Champion::id);
    if (champion == std::end(demo::kChampions))
        return;
    // The ballot leaves a copy of the bag, and without one neither bag nor votes change. The
    // answer goes out in both cases, with the count as it then stands.
    GamePeer::Bag bag = player.bag;
    const bool isPaid = TakeOut(bag, demo::kBallot, 1);
    if (isPaid)
    {
        SetBag(player, bag);
        StateOf<Votes>(player).given[champion->id]++;
    }
    VoteCounts answer = CountVotes(player, *champion);
    answer.result = isPaid ? 0 : noBallot;
    player.Send(GAMEMSG_RESPONSE_VOTING, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_VOTING, TakeVote);
