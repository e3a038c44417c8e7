/*
 * SetMode ignores the mode and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBFTeamSelectUserMode.h"

void CFBFTeamSelectUserMode::SetMode(uint8_t) { NOT_BUILT("CFBFTeamSelectUserMode::SetMode"); }
