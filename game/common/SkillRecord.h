// A skill of the skill manager, and questions to the five skill slots of a character.
#pragma once

#include <cstdint>

class cltSolInfo;
struct SolSkillSlot;

struct SkillRecord
{
    SkillRecord() = default;
    SkillRecord(
        const int32_t (&values)[5], const char16_t* name, const char16_t* code, int32_t nameText, int32_t descText);

    int32_t GetMagic() const { return values[4]; }

    int32_t values[5] = {};
    char16_t name[64] = u"NoNameSkill";
    char16_t code[64] = u"NOCodeSkill";
    int32_t nameText = 0, descText = 0; // in the Magic table
};

void LoadSkillIndex();
int32_t FindSkillIndex(const char16_t* key);                // -1 when unknown
const SkillRecord* FindSkillRecord(int32_t skill);          // null when there is none
const char16_t* GetSkillNameText(const SkillRecord& skill); // what is said under its name
const char16_t* GetSkillDescText(const SkillRecord& skill); // and more of it, which few have

int32_t SumSkillSlotValue(const SolSkillSlot* slots, int32_t grade);
int32_t CountKnownSkillSlots(const SolSkillSlot* slots);
int32_t FindSlotSkillWithItem(const SolSkillSlot* slots); // 0 when none
bool SkillHasItemFlag(int32_t skill);
void ApplySkillSlots(const SolSkillSlot* slots, cltSolInfo& member); // what they bring along with his magics
