/*
 * Gives the methods of the skill manager bodies that ignore their arguments and hand a label to
 * NOT_BUILT. What it yields is converted to the type each method returns: bool, uint8_t, int32_t
 * or a pointer. The bodies share no state and do not call one another, so each can be changed
 * without regard to the rest, as long as its signature matches the header.
 */
#include "game/world/cltSkillManager.h"

#include "core/NotBuilt.h"

// The buffer and its capacity are unnamed and unread, so the caller's buffer keeps what it held
// before the call.
bool cltSkillManager::GetSkillName(int32_t, char16_t*, int32_t) const { return NOT_BUILT("get Skill Name"); }
Skill* cltSkillManager::GetSkill(int32_t) { return NOT_BUILT("get Skill"); }
const char16_t* cltSkillManager::GetMakeSkillName(uint8_t) const { return NOT_BUILT("get Make Skill Name"); }
bool cltSkillManager::IsMakeSkillKind(uint8_t) const { return NOT_BUILT("is Make Skill Kind"); }
// The result has to fit a uint8_t, the same type that the methods taking a make skill code expect.
uint8_t cltSkillManager::ParseMakeSkillKind(const char16_t*) const { return NOT_BUILT("parse Make Skill Kind"); }
int32_t cltSkillManager::GetMakeSkillValue(uint8_t) const { return NOT_BUILT("get Make Skill Value"); }
const char16_t* cltSkillManager::GetMakeSkillNameAt(int32_t) const { return NOT_BUILT("get Make Skill Name At"); }
uint8_t cltSkillManager::GetMakeSkillCodeAt(int32_t) const { return NOT_BUILT("get Make Skill Code At"); }
const char16_t* cltSkillManager::GetMakeSkillGroupName(int32_t) const { return NOT_BUILT("get Make Skill Group Name"); }
int32_t cltSkillManager::GetMakeSkillGroupValue(int32_t) const { return NOT_BUILT("get Make Skill Group Value"); }
const char16_t* cltSkillManager::GetSkillTypeText(int32_t, int32_t) const { return NOT_BUILT("get Skill Type Text"); }
int32_t cltSkillManager::GetSkillGrade(uint8_t) const { return NOT_BUILT("get Skill Grade"); }
int32_t cltSkillManager::GetSkillGradeBonus(uint8_t) const { return NOT_BUILT("get Skill Grade Bonus"); }
int32_t cltSkillManager::FindSkillIndexByCode(const char16_t*) const { return NOT_BUILT("find Skill Index By Code"); }
int32_t cltSkillManager::FindSkillIndexByMagic(int32_t) const { return NOT_BUILT("find Skill Index By Magic"); }
int32_t cltSkillManager::FindMagicByCode(const char16_t*) const { return NOT_BUILT("find Magic By Code"); }
const char16_t* cltSkillManager::GetSkillCode(int32_t) const { return NOT_BUILT("get Skill Code"); }
int32_t cltSkillManager::GetSkillMagicValue(int32_t, int32_t) const { return NOT_BUILT("get Skill Magic Value"); }
bool cltSkillManager::IsSkillMagicKind2(int32_t) const { return NOT_BUILT("is Skill Magic Kind2"); }
bool cltSkillManager::IsSkillMagicKind3to5(int32_t) const { return NOT_BUILT("is Skill Magic Kind3to5"); }
bool cltSkillManager::IsSkillMagicKind1or5(int32_t) const { return NOT_BUILT("is Skill Magic Kind1or5"); }
int32_t cltSkillManager::GetMaxSkillLevel(int32_t, int32_t) const { return NOT_BUILT("get Max Skill Level"); }
bool cltSkillManager::IsUniqueSkill(int32_t) const { return NOT_BUILT("is Unique Skill"); }
// Returns nothing, so the call to NOT_BUILT stands as a statement and its result is dropped.
void cltSkillManager::NotifyMakeSkillLevelUp(uint8_t) { NOT_BUILT("notify Make Skill Level Up"); }
