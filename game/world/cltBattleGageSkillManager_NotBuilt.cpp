/*
 * The four lookups consist of one NOT_BUILT call each. The magic, key or id passed in is not read,
 * and the call's value is returned.
 */
#include "game/world/cltBattleGageSkillManager.h"

#include "core/NotBuilt.h"

bool cltBattleGageSkillManager::IsGageSkill(int32_t) const { return NOT_BUILT("is Gage Skill"); }
int32_t cltBattleGageSkillManager::FindByKey(const char16_t*) const { return NOT_BUILT("find By Key"); }
int32_t cltBattleGageSkillManager::GetMagicIndex(int32_t) const { return NOT_BUILT("get Magic Index"); }
int32_t cltBattleGageSkillManager::FindIdByMagic(int32_t) const { return NOT_BUILT("find Id By Magic"); }
