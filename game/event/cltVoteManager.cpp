/*
 * Joins what the tables say about candidates, rewards and the buff with the vote counts that are
 * set later. The three tables are read at construction, and counts are taken only for candidates
 * found there. RequestVoteInfo and Vote merely send messages; neither changes a count here.
 */
#include "game/event/cltVoteManager.h"

#include "base/ReadTable.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"

#include <numeric>

cltVoteManager::cltVoteManager()
{
    LoadCandidateInfo();
    LoadVoteRewardInfo();
    LoadBuffRewardInfo();
}

void cltVoteManager::LoadCandidateInfo()
{
    VoteCandidate row;
    const auto add = [&]
    {
        // The counts are not in the table, so they are carried over from the entry about to be
        // replaced, and a second load does not lose them. For a new id the entry has just been
        // created, which also keeps the counts of the row before from staying in the shared row.
        VoteCandidate& candidate = candidates[row.id];
        row.votes = candidate.votes;
        row.allVotes = candidate.allVotes;
        candidate = row;
    };
    ReadTable(LanguagePath(u"VoteEvent/VoteAttendInfo.ndt"),
        { "cltVoteManager::LoadCandidateInfo", " LoadFail LoadCandidateInfo()" }, add, row.id, row.nationText, row.name,
        row.unused4, row.isFree, kSkipCell, row.unused7, row.item, kSkipCell, row.itemCount, row.video);
}

// GetReward needs a key made by MakeVoteRewardKey from the same nation and step. A later row with
// the same key replaces the earlier one.
void cltVoteManager::LoadVoteRewardInfo()
{
    VoteReward row;
    ReadTable(
        LanguagePath(u"VoteEvent/VoteReward.ndt"),
        { "cltVoteManager::LoadVoteRewardInfo", " LoadFail LoadVoteRewardInfo()" },
        [&] { rewards[MakeVoteRewardKey(row.nation, row.step)] = row; }, row.nation, row.text, row.step, row.item,
        row.grade, row.count, kSkipCell, row.votes);
}

void cltVoteManager::LoadBuffRewardInfo()
{
    VoteBuffReward row;
    // There is room for one buff only; returning false ends the reading after the first row.
    const auto takeFirst = [&]
    {
        buff = row;
        return false;
    };
    ReadTable(LanguagePath(u"VoteEvent/VoteBuffInfo.ndt"),
        { "cltVoteManager::LoadBuffRewardInfo", " LoadFail LoadBuffRewardInfo()" }, takeFirst, kSkipCell, row.ticket,
        row.icons, row.messages, row.npc, row.period, row.picture, row.webPage);
}

int32_t cltVoteManager::MakeVoteRewardKey(int32_t nation, int32_t step)
{
    // Nation 2 and step 3 give 2 * 256 + 3 = 515. Nations 0 to 5 pass; a nation of -1 becomes 255
    // in the cast and is refused with the others. The step is kept as a signed byte, so steps up
    // to 127 stay distinct within a nation.
    return uint8_t(nation) > 5 ? -1 : int8_t(nation) * 256 + int8_t(step);
}

const VoteCandidate* cltVoteManager::GetCandidate(int32_t id) const
{
    const auto found = candidates.find(id);
    return found == candidates.end() ? nullptr : &found->second;
}

const VoteReward* cltVoteManager::GetReward(int32_t key) const
{
    const auto found = rewards.find(key);
    return found == rewards.end() ? nullptr : &found->second;
}

void cltVoteManager::SetVoteCounts(int32_t id, const std::array<int32_t, 6>& votes)
{
    const auto found = candidates.find(id);
    // Counts for an id that the table does not have are dropped, so no candidate without a name
    // comes into being.
    if (found == candidates.end())
        return;
    found->second.votes = votes;
    // The start value sets the type of the sum: with a plain 0 the six counts would be added in 32
    // bits.
    found->second.allVotes = std::accumulate(votes.begin(), votes.end(), int64_t(0));
}

void cltVoteManager::RequestVoteInfo() const
{
    constexpr int32_t all = 0;
    pclLogic->SendMsg(cltMsg(GAMEMSG_REQUEST_VOTE_CANDIDATES, sizeof all, &all));
}

void cltVoteManager::Vote(uint8_t candidate) const
{
    // A number without a candidate is not sent. The vote travels as a single byte, so only ids up
    // to 255 can be voted for.
    if (GetCandidate(candidate))
        pclLogic->SendMsg(cltMsg(GAMEMSG_REQUEST_VOTING, sizeof candidate, &candidate));
}
