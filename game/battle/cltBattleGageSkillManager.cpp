/*
 * Reads the table of gauge skills once, when constructed, and then answers lookups by id, code or
 * magic with a linear search of the same vector. A miss gives null, 0 or an empty string,
 * depending on the method. What starts from an id goes through FindEntry, which turns down ids
 * below 1.
 */
#include "game/battle/cltBattleGageSkillManager.h"

#include "base/ReadTable.h"
#include "game/battle/MagicIndex.h"
#include "game/char/cltSkillManager.h"
#include "game/common/cltCommonLogic.h"

#include <algorithm>

cltBattleGageSkillManager::cltBattleGageSkillManager()
{
    BattleGageSkill skill;
    std::u16string magic;
    // Both variables are reused for every row, so push_back stores a copy. The magic cell holds a
    // key, which is turned into an index here.
    const auto add = [&]
    {
        skill.magic = FindMagicIndex(magic.c_str());
        skills.push_back(skill);
    };
    ReadSection(u"Magic/BattleGageSkillInfo.ndt", nullptr, u"BATTLEGAGESKILLINFO", add, skill.code, skill.id, kSkipCell,
        magic, skill.price, skill.priceCount, skill.animation);
}

const BattleGageSkill* cltBattleGageSkillManager::FindEntry(int32_t id) const
{
    const auto skill = std::ranges::find(skills, id, &BattleGageSkill::id);
    return id > 0 && skill != skills.end() ? &*skill : nullptr;
}

int32_t cltBattleGageSkillManager::FindByKey(const char16_t* code) const
{
    const auto skill = std::ranges::find(skills, std::u16string_view(code ? code : u""), &BattleGageSkill::code);
    return skill != skills.end() ? skill->id : 0;
}

int32_t cltBattleGageSkillManager::FindIdByMagic(int32_t magic) const
{
    const auto skill = std::ranges::find(skills, magic, &BattleGageSkill::magic);
    return skill != skills.end() ? skill->id : 0;
}

int32_t cltBattleGageSkillManager::GetMagicIndex(int32_t id) const
{
    const BattleGageSkill* const skill = FindEntry(id);
    return skill ? skill->magic : 0;
}

std::u16string cltBattleGageSkillManager::GetSkillName(int32_t id) const
{
    const BattleGageSkill* const skill = FindEntry(id);
    // The entry has no name of its own; its code leads to the skill that has one.
    return skill ? pclLogic->GetSkillManager().GetSkillName(FindSkillIndex(skill->code.c_str())) : std::u16string();
}
