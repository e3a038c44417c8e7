/*
 * Gives SetPage with two numbers a body holding only NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFFreeBoardDlg.h"

void CFFreeBoardDlg::SetPage(int32_t, int32_t) { NOT_BUILT("CFFreeBoardDlg::SetPage"); }
