// The skills that the battle gauge charges.
#pragma once

#include <cstdint>

class cltBattleGageSkillManager
{
public:
    bool IsGageSkill(int32_t magic) const;
    int32_t FindByKey(const char16_t* key) const;
    int32_t GetMagicIndex(int32_t id) const;
    int32_t FindIdByMagic(int32_t magic) const;
};
