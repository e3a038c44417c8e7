#include "core/NotBuilt.h"
#include "game/common/cltMapPosInfoManager.h"

cltMapPosInfoManager::cltMapPosInfoManager() { NOT_BUILT("places"); }

void cltMapPosInfoManager::LoadNames() { NOT_BUILT("places"); }

int32_t cltMapPosInfoManager::FindMapPosIndex(const char16_t*) { return NOT_BUILT("places"); }

int32_t FindMapPosIndexOrZero(const char16_t*) { return NOT_BUILT("places"); }
