/*
 * SetDashBoard leaves the message unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/FEventContentsDashBoardDlg.h"

void FEventContentsDashBoardDlg::SetDashBoard(const cltMsg&) { NOT_BUILT("FEventContentsDashBoardDlg::SetDashBoard"); }
