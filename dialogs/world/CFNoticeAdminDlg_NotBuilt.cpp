/*
 * A SetMessage body that drops the text and calls NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFNoticeAdminDlg.h"

void CFNoticeAdminDlg::SetMessage(const char16_t*) { NOT_BUILT("CFNoticeAdminDlg::SetMessage"); }
