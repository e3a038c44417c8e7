/*
 * The three members of cltAbilityManager only pass NOT_BUILT a label; AddAbility keeps none of its
 * values.
 */
#include "client/present/cltAbilityManager.h"

#include "core/NotBuilt.h"

void cltAbilityManager::AddAbility(int32_t, int64_t, Char3DKey, int32_t, float) { NOT_BUILT("add ability"); }

void cltAbilityManager::Action() { NOT_BUILT("action"); }

void cltAbilityManager::Draw() { NOT_BUILT("draw"); }
