/*
 * Stubs for the smoke manager and the search for a smoke kind: no smoke is made or changed here,
 * each call only hands its own name to NOT_BUILT. Create, Find and FindSmokeKind return its result
 * as their integer, so what a caller takes for an id or a kind depends on it.
 */
#include "game/battle/cltSmokeManager.h"

#include "core/NotBuilt.h"

int32_t cltSmokeManager::Create(
    int32_t, float, float, float, int32_t, const char*, int32_t, float, float, int32_t, int32_t)
{
    return NOT_BUILT("create");
}
void cltSmokeManager::Stop(int32_t) { NOT_BUILT("stop"); }
void cltSmokeManager::StopByKey(int32_t, int32_t) { NOT_BUILT("stop by key"); }
int32_t cltSmokeManager::Find(int32_t, int32_t) const { return NOT_BUILT("find"); }
void cltSmokeManager::SetScale(int32_t, float) { NOT_BUILT("set scale"); }
void cltSmokeManager::Remove(int32_t) { NOT_BUILT("remove"); }
void cltSmokeManager::RemoveAll() { NOT_BUILT("remove all"); }
void cltSmokeManager::Action() { NOT_BUILT("action"); }
void cltSmokeManager::UpdateAll() { NOT_BUILT("update all"); }
void cltSmokeManager::Draw() { NOT_BUILT("draw"); }
void cltSmokeManager::SpawnDeathSmokes(int32_t, int32_t) { NOT_BUILT("spawn death smokes"); }
int32_t FindSmokeKind(const char16_t*) { return NOT_BUILT("find smoke kind"); }
