// Who teaches the make skills, by their 49 groups.
#pragma once

#include <cstdint>

struct SkillMasterGroup;

class SkillMasterList
{
public:
    const SkillMasterGroup* GetGroup(int32_t group) const;
};
