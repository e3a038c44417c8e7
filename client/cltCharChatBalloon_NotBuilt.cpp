/*
 * Asking for a unit's balloon here ends in NOT_BUILT alone.
 */
#include "client/cltCharChatBalloon.h"
#include "core/NotBuilt.h"

void cltCharChatBalloon::ShowForUnit(int32_t, const char16_t*, bool, int32_t) { NOT_BUILT("chat balloons in houses"); }
