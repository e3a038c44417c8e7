// The skills that the battle gauge charges.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

struct BattleGageSkill
{
    int32_t id = 0;
    std::u16string code; // of the skill whose name it has
    int32_t magic = 0;
    int32_t price = 0, priceCount = 0; // items that giving it up costs
    std::u16string animation;          // plays when it fires
};

class cltBattleGageSkillManager
{
public:
    cltBattleGageSkillManager(); // reads the table

    const BattleGageSkill* FindEntry(int32_t id) const; // null when there is none
    int32_t FindByKey(const char16_t* code) const;      // its id; 0 when unknown
    int32_t FindIdByMagic(int32_t magic) const;         // 0 likewise
    int32_t GetMagicIndex(int32_t id) const;            // 0 likewise
    bool IsGageSkill(int32_t magic) const { return magic > 0 && FindIdByMagic(magic) > 0; }
    std::u16string GetSkillName(int32_t id) const; // empty: there is none

private:
    std::vector<BattleGageSkill> skills;
};
