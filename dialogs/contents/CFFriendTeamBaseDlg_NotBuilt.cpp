/*
 * With or without a request, ShowTeam makes the same call to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFFriendTeamBaseDlg.h"

void CFFriendTeamBaseDlg::ShowTeam(bool) { NOT_BUILT("CFFriendTeamBaseDlg::ShowTeam"); }
