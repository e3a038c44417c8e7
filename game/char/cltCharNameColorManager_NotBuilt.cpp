#include "game/char/cltCharNameColorManager.h"

#include "core/NotBuilt.h"

uint32_t cltCharNameColorManager::GetColor(const cltCharClient&) const { return NOT_BUILT("get color"); }
void cltCharNameColorManager::Load() { NOT_BUILT("load"); }
