/*
 * Gives both setters bodies that ignore their arguments and pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBFTeamLeagueApplyDlg.h"

void CFBFTeamLeagueApplyDlg::SetStatus(uint32_t, uint8_t, int32_t) { NOT_BUILT("CFBFTeamLeagueApplyDlg::SetStatus"); }
void CFBFTeamLeagueApplyDlg::SetApplyCount(int32_t) { NOT_BUILT("CFBFTeamLeagueApplyDlg::SetApplyCount"); }
