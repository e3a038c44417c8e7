/*
 * SetDashBoard leaves the message unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/FPopStageDashBoardDlg.h"

void FPopStageDashBoardDlg::SetDashBoard(const cltMsg&) { NOT_BUILT("FPopStageDashBoardDlg::SetDashBoard"); }
