/*
 * SetInvite ignores its arguments and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBFTeamLeagueInviteSelectDlg.h"

void CFBFTeamLeagueInviteSelectDlg::SetInvite(const char16_t*, int32_t, int16_t)
{
    NOT_BUILT("CFBFTeamLeagueInviteSelectDlg::SetInvite");
}
