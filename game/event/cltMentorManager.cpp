/*
 * Sorts the player's mentor contacts into masters and pupils by their level, and arranges the
 * rewards of two tracks by running total. The lists are handed out as copies, so a caller does not
 * see later changes in them.
 */
#include "game/event/cltMentorManager.h"

#include "base/ReadTable.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "game/common/cltLimitManager.h"
#include "platform/Prompt.h"

void cltMentorManager::LoadMentorRewardData()
{
    int32_t sums[2] = {};
    MentorReward row;
    const auto add = [&]
    {
        // A repeated id leaves here, before its amount can be added to the sum.
        if (!rewards.emplace(row.id, row).second)
            return platform::ShowPrompt(u"cltMentorManager::LoadMentorRewardData", u"LoadFail LoadMentorRewardData");
        const size_t track = row.track == 1 ? 0 : 1;
        // The key is the total so far: amounts of 10, 20 and 30 in one track give the keys 10, 30
        // and 60. The order of the rows therefore matters.
        tracks[track].emplace(sums[track] += row.amount, row);
    };
    ReadTable(LanguagePath(u"Mentor/Mentor.ndt"), nullptr, add, row.id, row.track, row.amount, row.values);
}

bool cltMentorManager::IsMentorLocked() const { return IsSwitchedOff(LIMIT_MENTOR); }

void cltMentorManager::AddMember(std::u16string_view name, int32_t id, uint8_t level)
{
    // Level 159 goes to the pupils, 160 to the masters. An id already in that map keeps its old
    // entry.
    constexpr uint8_t masterLevel = 160;
    if (!IsMentorLocked())
        (level < masterLevel ? pupils : masters)
            .emplace(id, MentorMember{ id, level, std::u16string(name.substr(0, 23)) });
}

void cltMentorManager::RemoveMember(int32_t id)
{
    // The id does not tell which map holds it, and erasing an absent key does nothing.
    masters.erase(id);
    pupils.erase(id);
}

void cltMentorManager::ClearMembers()
{
    masters.clear();
    pupils.clear();
}

cltMentorManager::Members cltMentorManager::ListMembers(int32_t kind) const
{
    if (kind == kMasters)
        return masters;
    return kind == kPupils ? Members(pupils) : Members();
}

cltMentorManager::Rewards cltMentorManager::ListRewards(int32_t track) const
{
    return !IsMentorLocked() && (track == 1 || track == 2) ? tracks[track - 1] : Rewards();
}
