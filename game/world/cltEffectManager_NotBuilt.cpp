/*
 * The class's methods and the free lookups of indexes, names and events share one form: a single
 * NOT_BUILT call labelled with the function's name. Characters, places, numbers and masks are not
 * read. RemoveEffect and Action return nothing; the others return what NOT_BUILT yields, whatever
 * their result type.
 */
#include "game/world/cltEffectManager.h"

#include "core/NotBuilt.h"

bool cltEffectManager::PlayEffect(Char3DKey, int32_t, bool) { return NOT_BUILT("play Effect"); }
NEffectInstance* cltEffectManager::CreateEffect(float, float, float, int32_t) { return NOT_BUILT("create Effect"); }
void cltEffectManager::RemoveEffect(NEffectInstance*) { NOT_BUILT("remove Effect"); }
void cltEffectManager::Action() { NOT_BUILT("action"); }
float cltEffectManager::GetPlayTime(int32_t) const { return NOT_BUILT("get Play Time"); }
bool cltEffectManager::TestEffectFlags(int32_t, uint32_t) const { return NOT_BUILT("test Effect Flags"); }
const char16_t* cltEffectManager::GetEffectName(int32_t) const { return NOT_BUILT("get Effect Name"); }
int32_t GetEffectIndex(const char16_t*) { return NOT_BUILT("get Effect Index"); }
int32_t FindEffectIndexByScan(const char16_t*) { return NOT_BUILT("find Effect Index By Scan"); }
int32_t FindEffectEventId(const char16_t*) { return NOT_BUILT("find Effect Event Id"); }
const char16_t* GetEffectEventName(int32_t) { return NOT_BUILT("get Effect Event Name"); }
