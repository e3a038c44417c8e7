/*
 * The three setters change nothing in the dialog: each ignores its arguments and passes its own
 * qualified name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBFTeamLeagueRoominfoBaseDlg.h"

void CFBFTeamLeagueRoominfoBaseDlg::SetRoomInfo(int32_t, const BFTeamRoomInfo&)
{
    NOT_BUILT("CFBFTeamLeagueRoominfoBaseDlg::SetRoomInfo");
}
void CFBFTeamLeagueRoominfoBaseDlg::SetCompact(bool) { NOT_BUILT("CFBFTeamLeagueRoominfoBaseDlg::SetCompact"); }
void CFBFTeamLeagueRoominfoBaseDlg::SetCountdown(uint32_t, uint8_t)
{
    NOT_BUILT("CFBFTeamLeagueRoominfoBaseDlg::SetCountdown");
}
