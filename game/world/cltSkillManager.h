// The skills and the make skills with their names, codes and magics.
#pragma once

#include <cstdint>

// Declares lookups for skills and make skills. Skills are addressed by int32_t numbers, make
// skills by a uint8_t code or by an index. A larger number passed as a code is narrowed to its low
// 8 bits: 257 arrives as 1. Apart from GetSkill and NotifyMakeSkillLevelUp, the methods are const.
struct Skill;

class cltSkillManager
{
public:
    // Writes into the caller's buffer of the given capacity, whereas GetMakeSkillName returns a
    // pointer to its text.
    bool GetSkillName(int32_t skill, char16_t* out, int32_t capacity) const;
    // Hands out a Skill that can be changed, which is why it is not const and cannot be called on
    // a const manager.
    Skill* GetSkill(int32_t skill);
    const char16_t* GetMakeSkillName(uint8_t code) const;
    bool IsMakeSkillKind(uint8_t code) const;
    uint8_t ParseMakeSkillKind(const char16_t* name) const;
    int32_t GetMakeSkillValue(uint8_t code) const;
    const char16_t* GetMakeSkillNameAt(int32_t index) const;
    uint8_t GetMakeSkillCodeAt(int32_t index) const;
    const char16_t* GetMakeSkillGroupName(int32_t group) const;
    int32_t GetMakeSkillGroupValue(int32_t group) const;
    const char16_t* GetSkillTypeText(int32_t level, int32_t grade) const;
    int32_t GetSkillGrade(uint8_t level) const;
    int32_t GetSkillGradeBonus(uint8_t level) const;
    int32_t FindSkillIndexByCode(const char16_t* code) const;
    int32_t FindSkillIndexByMagic(int32_t magic) const;
    int32_t FindMagicByCode(const char16_t* code) const;
    const char16_t* GetSkillCode(int32_t skill) const;
    int32_t GetSkillMagicValue(int32_t skill, int32_t level) const;
    bool IsSkillMagicKind2(int32_t skill) const;
    bool IsSkillMagicKind3to5(int32_t skill) const;
    bool IsSkillMagicKind1or5(int32_t skill) const;
    int32_t GetMaxSkillLevel(int32_t skill, int32_t grade) const;
    bool IsUniqueSkill(int32_t skill) const;
    void NotifyMakeSkillLevelUp(uint8_t code);
};
