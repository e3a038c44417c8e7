/*
 * Gives SetLimits a body that only hands its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFGuildIndunLimitTime.h"

void CFGuildIndunLimitTime::SetLimits(const void*, int32_t) { NOT_BUILT("CFGuildIndunLimitTime::SetLimits"); }
