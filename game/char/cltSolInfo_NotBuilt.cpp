/*
 * Defines two cltSolInfo methods that just return what NOT_BUILT gives for their label.
 */
#include "game/char/cltSolInfo.h"

#include "core/NotBuilt.h"

int32_t cltSolInfo::GetEquipmentValue() const { return NOT_BUILT("get equipment value"); }
int32_t cltSolInfo::GetSkillRequiredLevel(int32_t) const { return NOT_BUILT("get skill required level"); }
