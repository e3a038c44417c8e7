/*
 * Forwards Register to NOT_BUILT without reading the three numbers.
 */
#include "client/managers/MiddleRewardRegistry.h"

#include "core/NotBuilt.h"

void MiddleRewardRegistry::Register(int32_t, int32_t, int32_t) { NOT_BUILT("register"); }
