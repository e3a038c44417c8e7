/*
 * Routes loading and each question about stones, scrolls and books to NOT_BUILT, whose result must
 * convert to both bool and int32_t; no argument affects the call.
 */
#include "game/world/CKZStoneUseManager.h"

#include "core/NotBuilt.h"

bool CKZStoneUseManager::Load() { return NOT_BUILT("load"); }
int32_t CKZStoneUseManager::GetSkillUpKindValue(int32_t) const { return NOT_BUILT("get Skill Up Kind Value"); }
int32_t CKZStoneUseManager::SumMaterial(int32_t, int32_t, int32_t) const { return NOT_BUILT("sum Material"); }
bool CKZStoneUseManager::CanLearnFromItem(int32_t, int32_t) const { return NOT_BUILT("can Learn From Item"); }
bool CKZStoneUseManager::CanUseScroll(int32_t, int32_t) const { return NOT_BUILT("can Use Scroll"); }
