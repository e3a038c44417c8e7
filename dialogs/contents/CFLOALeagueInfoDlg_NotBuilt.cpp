/*
 * RefreshOpenTime leaves the flag unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFLOALeagueInfoDlg.h"

void CFLOALeagueInfoDlg::RefreshOpenTime(int32_t) { NOT_BUILT("CFLOALeagueInfoDlg::RefreshOpenTime"); }
