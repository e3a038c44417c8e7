/*
 * Gives the item effect lookups bodies that only return what NOT_BUILT yields for a label, be it
 * an index or a pointer; no argument is read.
 */
#include "client/present/cltItemEffectManager.h"

#include "core/NotBuilt.h"

int32_t cltItemEffectManager::GetEffectForRank(int32_t, int32_t) const { return NOT_BUILT("get effect for rank"); }

ItemEffectEntry* cltItemEffectManager::GetEffect(int32_t) { return NOT_BUILT("get effect"); }

int32_t cltItemEffectManager::FindEffectIndex(const char*) const { return NOT_BUILT("find effect index"); }

int32_t cltItemEffectManager::FindEffectByName(const char16_t*) const { return NOT_BUILT("find effect by name"); }
