/*
 * Stub that hands its name to NOT_BUILT and ignores both arguments.
 */
#include "game/char/cltCharManager.h"

#include "core/NotBuilt.h"

void cltCharManager::SetWorldScale(int32_t, float) { NOT_BUILT("set world scale"); }
