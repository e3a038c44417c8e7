/*
 * Both bodies leave the list untouched and pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBFTeamLeagueMatchListDlg.h"

void CFBFTeamLeagueMatchListDlg::SetPage(int16_t, int32_t) { NOT_BUILT("CFBFTeamLeagueMatchListDlg::SetPage"); }
void CFBFTeamLeagueMatchListDlg::FillList() { NOT_BUILT("CFBFTeamLeagueMatchListDlg::FillList"); }
