#include "core/NotBuilt.h"
#include "game/common/cltVillageNPCManager.h"

void cltVillageNPCManager::ResetNPCKinds() { NOT_BUILT("village helpers"); }

bool cltVillageNPCManager::AddNPCKind(int32_t, int32_t) { return NOT_BUILT("village helpers"); }
