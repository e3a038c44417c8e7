/*
 * Stubs: both functions only return what NOT_BUILT yields.
 */
#include "game/battle/cltPvPBalanceInfo.h"

#include "core/NotBuilt.h"

int16_t cltPvPBalanceInfo::GetValue(int32_t, int32_t) { return NOT_BUILT("get value"); }
bool cltPvPBalanceInfo::Load() { return NOT_BUILT("load"); }
