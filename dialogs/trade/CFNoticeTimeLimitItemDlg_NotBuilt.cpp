/*
 * Both bodies only report their own qualified names through NOT_BUILT and ignore any argument.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFNoticeTimeLimitItemDlg.h"

void CFNoticeTimeLimitItemDlg::Begin() { NOT_BUILT("CFNoticeTimeLimitItemDlg::Begin"); }
void CFNoticeTimeLimitItemDlg::SetShown(bool) { NOT_BUILT("CFNoticeTimeLimitItemDlg::SetShown"); }
