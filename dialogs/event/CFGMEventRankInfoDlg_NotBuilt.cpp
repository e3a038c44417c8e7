/*
 * Holds two methods with other parameter lists, whose bodies just run NOT_BUILT with their name.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFGMEventRankInfoDlg.h"

void CFGMEventRankInfoDlg::SetEvent(int32_t, const char16_t*, int32_t) { NOT_BUILT("CFGMEventRankInfoDlg::SetEvent"); }
void CFGMEventRankInfoDlg::SetRankList(const void*, int32_t, int32_t)
{
    NOT_BUILT("CFGMEventRankInfoDlg::SetRankList");
}
