/*
 * Fill leaves the record unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBFTeamLeagueRewardBoardDlg.h"

void CFBFTeamLeagueRewardBoardDlg::Fill(const void*) { NOT_BUILT("CFBFTeamLeagueRewardBoardDlg::Fill"); }
