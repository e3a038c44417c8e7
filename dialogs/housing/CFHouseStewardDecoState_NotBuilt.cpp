#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseStewardDecoState.h"

void CFHouseStewardDecoState::RefreshRows() { NOT_BUILT("CFHouseStewardDecoState::RefreshRows"); }
