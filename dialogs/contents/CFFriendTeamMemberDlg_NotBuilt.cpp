/*
 * ShowTeam leaves the flag unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFFriendTeamMemberDlg.h"

void CFFriendTeamMemberDlg::ShowTeam(bool) { NOT_BUILT("CFFriendTeamMemberDlg::ShowTeam"); }
