// A skill of the skill manager, and questions to the five skill slots of a character.
#pragma once

#include "core/SkillId.h"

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
SkillId FindSkillOfMagic(int32_t magic);
SkillId FindSkillIndex(const char16_t* key);                // none when unknown
const SkillRecord* FindSkillRecord(SkillId skill);          // null when there is none
const char16_t* GetSkillNameText(const SkillRecord& skill); // what is said under its name
const char16_t* GetSkillDescText(const SkillRecord& skill); // and more of it, which few have

int32_t SumSkillSlotValue(const SolSkillSlot* slots, int32_t grade);
int32_t CountKnownSkillSlots(const SolSkillSlot* slots);
SkillId FindSlotSkillWithItem(const SolSkillSlot* slots);
bool SkillHasItemFlag(SkillId skill);
void ApplySkillSlots(const SolSkillSlot* slots, cltSolInfo& member); // what they bring along with his magics
