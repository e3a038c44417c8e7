// The material that raises a craft skill of somebody who works in the player's house.
#pragma once

#include <cstdint>
#include <vector>

struct EmploySkillLevel
{
    int32_t level = 1;
    int32_t material = 0; // item
    int32_t count = 0;
};

class cltHouseEmploySkill
{
public:
    static constexpr int32_t kLevels = 140;

    cltHouseEmploySkill();                                            // reads the table
    const EmploySkillLevel* GetEmploySkillLevel(int32_t level) const; // null outside 1..140

private:
    std::vector<EmploySkillLevel> levels;
};
