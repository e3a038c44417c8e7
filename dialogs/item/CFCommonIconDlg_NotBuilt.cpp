/*
 * Gives CFCommonIconDlg::SetIcon a body that only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFCommonIconDlg.h"

void CFCommonIconDlg::SetIcon(int32_t, bool, bool, int32_t) { NOT_BUILT("CFCommonIconDlg::SetIcon"); }
