// The skills 1..1199, each tied to a magic; the make skills and their groups; the grades that levels give.
#pragma once

#include "core/SkillId.h"
#include "game/char/SkillRecord.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <memory>
#include <string>

class cltSkillManager
{
public:
    static constexpr int32_t kSkills = 1200; // 0 is none

    cltSkillManager(); // reads the table

    const SkillRecord* GetSkill(SkillId skill) const
    {
        return uint32_t(skill.value) < kSkills ? skills[size_t(skill.value)].get() : nullptr;
    }
    SkillId AddSkill(SkillId skill, const SkillRecord& record); // none when its place is taken
    std::u16string GetSkillName(SkillId skill) const;           // empty: there is none
    const char16_t* GetSkillCode(SkillId skill) const;          // null when there is none
    SkillId FindSkillIndexByCode(const char16_t* code) const;
    SkillId FindSkillIndexByMagic(int32_t magic) const;
    int32_t FindMagicByCode(const char16_t* code) const; // -1 for "-1"

    int32_t GetSkillMagicValue(SkillId skill, int32_t level) const;
    bool IsSkillMagicKind2(SkillId skill) const { return GetMagicKind(skill) == 2; }
    bool IsSkillMagicKind3to5(SkillId skill) const { return GetMagicKind(skill) >= 3 && GetMagicKind(skill) <= 5; }
    bool IsSkillMagicKind1or5(SkillId skill) const { return GetMagicKind(skill) == 1 || GetMagicKind(skill) == 5; }
    int32_t GetMaxSkillLevel(SkillId skill, int32_t grade) const;
    bool IsUniqueSkill(SkillId skill) const { return IsSkillMagicKind2(skill); } // passive; everybody has one

    // Make skills have a code 1..102; their lists go by place 0..41.
    static bool IsMakeSkillKind(uint8_t code);
    static const char16_t* GetMakeSkillName(uint8_t code); // null when there is none
    static int32_t GetMakeSkillValue(uint8_t code);        // its explaining text
    static uint8_t ParseMakeSkillKind(const char16_t* keyword);
    static const char16_t* GetMakeSkillNameAt(int32_t place);
    static uint8_t GetMakeSkillCodeAt(int32_t place);
    static const char16_t* GetMakeSkillGroupName(int32_t group); // 1..5
    static int32_t GetMakeSkillGroupValue(int32_t group);
    void NotifyMakeSkillLevelUp(uint8_t code); // a letter, when the experience suffices

    static int32_t GetSkillGrade(int32_t level);                           // 0..6, -1
    static const char16_t* GetSkillTypeText(int32_t level, int32_t grade); // grade -1: the level's; null when none
    static int32_t GetSkillGradeBonus(int32_t level);                      // of the next level

private:
    int32_t GetMagicKind(SkillId skill) const;

    std::array<std::unique_ptr<SkillRecord>, kSkills> skills;
};
