/*
 * Passes Start on to NOT_BUILT; both arguments go unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFSwimTimer.h"

void CFSwimTimer::Start(int32_t, bool) { NOT_BUILT("CFSwimTimer::Start"); }
