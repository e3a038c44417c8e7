/*
 * Gives the skill functions bodies that only report the feature name "skills" through NOT_BUILT
 * and return its result where one is due. None of them looks at its arguments, so null slots or
 * keys make no difference here.
 */
#include "core/NotBuilt.h"
#include "game/common/SkillRecord.h"

SkillRecord::SkillRecord(const int32_t (&)[5], const char16_t*, const char16_t*, int32_t, int32_t)
{
    // The values passed in are dropped, so the record keeps its defaults: GetMagic gives 0 and the
    // name reads NoNameSkill.
    NOT_BUILT("skills");
}

void LoadSkillIndex() { NOT_BUILT("skills"); }

int32_t FindSkillIndex(const char16_t*) { return NOT_BUILT("skills"); }

const char16_t* GetSkillNameText(const SkillRecord&) { return NOT_BUILT("skills"); }

const char16_t* GetSkillDescText(const SkillRecord&) { return NOT_BUILT("skills"); }

int32_t SumSkillSlotValue(const SolSkillSlot*, int32_t) { return NOT_BUILT("skills"); }

int32_t CountKnownSkillSlots(const SolSkillSlot*) { return NOT_BUILT("skills"); }

int32_t FindSlotSkillWithItem(const SolSkillSlot*) { return NOT_BUILT("skills"); }

bool SkillHasItemFlag(int32_t) { return NOT_BUILT("skills"); }
