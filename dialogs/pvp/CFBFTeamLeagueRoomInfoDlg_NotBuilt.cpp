/*
 * OnEnterKey does no more than pass its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBFTeamLeagueRoomInfoDlg.h"

void CFBFTeamLeagueRoomInfoDlg::OnEnterKey() { NOT_BUILT("CFBFTeamLeagueRoomInfoDlg::OnEnterKey"); }
