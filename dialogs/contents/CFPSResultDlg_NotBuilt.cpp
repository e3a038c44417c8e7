/*
 * SetResult leaves the message unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFPSResultDlg.h"

void CFPSResultDlg::SetResult(const cltMsg&) { NOT_BUILT("CFPSResultDlg::SetResult"); }
