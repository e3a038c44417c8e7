/*
 * Fill leaves the record unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBFTeamLeagueVsDlg.h"

void CFBFTeamLeagueVsDlg::Fill(const void*) { NOT_BUILT("CFBFTeamLeagueVsDlg::Fill"); }
