/*
 * Each member hands NOT_BUILT a text that names the call, and those with a result return what it
 * yields, be that a bool, a number or a pointer.
 */
#include "client/managers/cltPackageSetManager.h"

#include "core/NotBuilt.h"

bool cltPackageSetManager::LoadAniInfo() { return NOT_BUILT("load ani info"); }

const int32_t* cltPackageSetManager::GetFirstCell(int32_t) const { return NOT_BUILT("get first cell"); }

int32_t cltPackageSetManager::GetValueA(int32_t, int32_t) const { return NOT_BUILT("get value a"); }

int32_t cltPackageSetManager::GetValueB(int32_t, int32_t) const { return NOT_BUILT("get value b"); }

// Neither reference is written here, so the caller's two variables keep the values they had.
void cltPackageSetManager::GetAniInfo(int32_t&, float&) const { NOT_BUILT("get ani info"); }

void cltPackageSetManager::QueueNotice(const cltItem*, const char16_t*, int32_t) { NOT_BUILT("queue notice"); }

void cltPackageSetManager::ShowDueNotice() { NOT_BUILT("show due notice"); }
