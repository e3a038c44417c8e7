// Who masters the make skills, as the server told: a group for each of the 49 skills.
#pragma once

#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "net/TextField.h"

#include <array>
#include <cstdint>
#include <span>
#include <utility>
#include <vector>

struct SkillMaster // as the server sends it
{
    CharId charId; // 0: none
    TextField<24> name;
    int16_t level = 0;
    uint8_t grade = 0; // 0..6
    uint8_t unused55 = 0;
    int32_t server = 0;
};
static_assert(sizeof(SkillMaster) == 60);

class SkillMasterList
{
public:
    static constexpr int32_t kGroups = 50, kMasters = 20;

    void Reset() { *this = SkillMasterList(); }
    void SetGroup(int32_t skill, std::span<const SkillMaster> masters);
    const std::vector<SkillMaster>* GetGroup(int32_t skill) const; // 1..49, else null
    bool TakeChanged() { return std::exchange(changed, false); }   // since the last call

private:
    std::array<std::vector<SkillMaster>, kGroups> groups;
    bool changed = false;
    Lives ofConnection{ LivesFor::Connection, *this };
};
