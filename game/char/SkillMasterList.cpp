/*
 * Replaces the masters of one skill and notes the change. Senders' entries without a character id
 * are dropped, as are those beyond kMasters; an unknown skill changes nothing.
 */
#include "game/char/SkillMasterList.h"

void SkillMasterList::SetGroup(int32_t skill, std::span<const SkillMaster> masters)
{
    if (!GetGroup(skill))
        return;
    auto& group = groups[size_t(skill)];
    group.clear();
    for (const SkillMaster& master : masters)
        if (master.charId.value > 0 && group.size() < kMasters)
            group.push_back(master);
    changed = true;
}

const std::vector<SkillMaster>* SkillMasterList::GetGroup(int32_t skill) const
{
    return skill >= 1 && skill < kGroups ? &groups[size_t(skill)] : nullptr;
}
