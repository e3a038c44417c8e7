/*
 * Keeps the rules of special strengthening and answers from them. SetRows files rows by material,
 * separately for the ordinary and the safe way, and notes each group's number of steps;
 * SetValues10 supplies the material keys that GetValuesOfGroup goes through. GetRates looks up
 * counts and also remembers the group it matched.
 */
#include "game/item/SpecialStrengthenInfo.h"

#include <algorithm>

void SpecialStrengthenInfo::SetValues10(const int32_t (&keys)[10]) { std::ranges::copy(keys, materialKeys.begin()); }

void SpecialStrengthenInfo::SetValues11(const int32_t (&newValues)[kGradeSteps])
{
    std::ranges::copy(newValues, values.begin());
}

// Replaces the rows of one way only. Both ways share the kinds, which are not cleared here, and
// the first row seen of a group settles its kind: a count above 0 at index 10 makes it 11,
// otherwise 10.
void SpecialStrengthenInfo::SetRows(bool safe, std::span<const Row> newRows)
{
    Rows& map = rows[safe];
    map.clear();
    for (const Row& row : newRows)
    {
        map[row.material].push_back(row);
        kinds.try_emplace(row.group, row.counts[kGradeSteps - 1] > 0 ? 11 : 10);
    }
}

// False leaves the counts written so far in place. A material that has rows but none of this group
// is passed over: its count keeps what the caller put there.
bool SpecialStrengthenInfo::GetRates(
    bool safe, int32_t step, int32_t group, std::span<const int32_t> materials, int32_t* counts)
{
    if (step < 0 || step >= kGradeSteps)
        return false;
    for (size_t i = 0; i < materials.size(); i++)
    {
        const auto found = rows[safe].find(materials[i]);
        if (found == rows[safe].end())
            return false;
        const auto row = std::ranges::find(found->second, group, &Row::group);
        if (row != found->second.end())
        {
            counts[i] = row->counts[step];
            selectedKey = group;
        }
    }
    return true;
}

std::vector<int32_t> SpecialStrengthenInfo::GetValuesOfGroup(bool safe, int32_t group) const
{
    std::vector<int32_t> materials;
    for (const int32_t key : materialKeys)
        if (const auto found = rows[safe].find(key); key >= 0 && found != rows[safe].end())
            if (std::ranges::find(found->second, group, &Row::group) != found->second.end())
                materials.push_back(key); // once, however many rows
    return materials;
}

int32_t SpecialStrengthenInfo::GetKind(int32_t group) const
{
    const auto found = kinds.find(group);
    return found == kinds.end() ? 0 : found->second;
}
