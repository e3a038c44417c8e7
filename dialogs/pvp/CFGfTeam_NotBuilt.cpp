/*
 * Gives SetTeamList and SetSide bodies that only hand their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFGfTeam.h"

void CFGfTeam::SetTeamList(const void*) { NOT_BUILT("CFGfTeam::SetTeamList"); }
void CFGfTeam::SetSide(int32_t) { NOT_BUILT("CFGfTeam::SetSide"); }
