/*
 * SetMode ignores the mode and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBFTeamLeagueShowApplySolDlg.h"

void CFBFTeamLeagueShowApplySolDlg::SetMode(uint8_t) { NOT_BUILT("CFBFTeamLeagueShowApplySolDlg::SetMode"); }
