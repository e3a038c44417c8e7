/*
 * Each of the three bodies ignores what it is given and passes its own qualified name to
 * NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBFTeamLeagueSelectSolDlg.h"

void CFBFTeamLeagueSelectSolDlg::SetTarget(uint8_t, int32_t) { NOT_BUILT("CFBFTeamLeagueSelectSolDlg::SetTarget"); }
void CFBFTeamLeagueSelectSolDlg::SetSource(uint8_t) { NOT_BUILT("CFBFTeamLeagueSelectSolDlg::SetSource"); }
void CFBFTeamLeagueSelectSolDlg::FillHallPage() { NOT_BUILT("CFBFTeamLeagueSelectSolDlg::FillHallPage"); }
