/*
 * Its one body ignores the argument and passes a name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFMsgBoxDlg.h"

void CFMsgBoxDlg::StartOpenTimer(int32_t) { NOT_BUILT("CFMsgBoxDlg::StartOpenTimer"); }
