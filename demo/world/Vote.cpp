// The championship's vote: who stands for election, and what nations win by voting.
#include "demo/world/Vote.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/Wardrobe.h"

namespace demo
{
    // Builds the rows of candidates and rewards as text and saves them with a single row for the
    // event, stopping at the first table that fails. The champions come from kChampions, and each
    // voting nation gets the same four steps of prizes.
    static bool WriteVote()
    {
        // One entry per step, so the loop below must not run past it. Step 3 takes 302 and 5 and
        // needs 3 * kVotesPerStep votes.
        constexpr int32_t prizes[][2] = { { 201, 3 }, { 202, 2 }, { 302, 5 }, { 321, 1 } };
        std::u16string candidates, rewards;
        for (const Champion& each : kChampions)
            candidates += Format(
                u"%d\t%d\t%s\t0\t0\tx\t0\t%d\tx\t1\tNULL\r\n", each.id, NationText(each.nation), each.name, kBallot);
        for (int32_t nation = 0; nation < kVotingNations; nation++)
            for (int32_t step = 1; step <= 4; step++)
                rewards += Format(u"%d\t%d\t%d\t%d\t5\t%d\tx\t%d\r\n", nation, NationText(nation), step,
                    prizes[step - 1][0], prizes[step - 1][1], step * kVotesPerStep);
        return SaveRows(u"LANG\\eng\\VoteEvent\\VoteAttendInfo.ndt", u"candidates", candidates) &&
               SaveRows(u"LANG\\eng\\VoteEvent\\VoteReward.ndt", u"rewards", rewards) &&
               SaveRows(u"LANG\\eng\\VoteEvent\\VoteBuffInfo.ndt", u"the event",
                   Format(u"x\t%d\t%d\t%d\t14056\t14066\t14076\t14086\t\tNULL\r\n", kBallot, kBallot, prizes[3][0]));
    }
    DEMO_PART(Vote, WriteVote);
}
