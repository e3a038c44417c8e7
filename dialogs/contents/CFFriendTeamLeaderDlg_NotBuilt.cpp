/*
 * Each method passes its own name to NOT_BUILT, and none reads its arguments.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFFriendTeamLeaderDlg.h"

void CFFriendTeamLeaderDlg::ShowTeam(bool) { NOT_BUILT("CFFriendTeamLeaderDlg::ShowTeam"); }
// The record comes as an untyped pointer, with its count beside it.
void CFFriendTeamLeaderDlg::SetMembers(const void*, int32_t) { NOT_BUILT("CFFriendTeamLeaderDlg::SetMembers"); }
void CFFriendTeamLeaderDlg::SetExperience(int64_t, int64_t) { NOT_BUILT("CFFriendTeamLeaderDlg::SetExperience"); }
