/*
 * Reads the skill table into 140 rows and hands them out by level.
 */
#include "game/housing/cltHouseEmploySkill.h"

#include "base/ReadTable.h"

cltHouseEmploySkill::cltHouseEmploySkill() : levels(kLevels)
{
    EmploySkillLevel row;
    size_t count = 0;
    const auto take = [&]
    {
        levels[count++] = row;
        return count < levels.size();
    };
    ReadTable(u"LevelUpTable/HouseEmploySkillLevel.ndt", nullptr, take, row.level, row.material, kSkipCell, row.count);
}

const EmploySkillLevel* cltHouseEmploySkill::GetEmploySkillLevel(int32_t level) const
{
    // Level 1 is at index 0. Rows count by their order in the table, not by row.level.
    return level >= 1 && level <= kLevels ? &levels[size_t(level - 1)] : nullptr;
}
