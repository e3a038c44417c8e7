/*
 * Holds two methods with other parameter lists, whose bodies just run NOT_BUILT with their name.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFGMEventRewardBoardDlg.h"

void CFGMEventRewardBoardDlg::SetResult(bool, const char16_t*, int32_t)
{
    NOT_BUILT("CFGMEventRewardBoardDlg::SetResult");
}
void CFGMEventRewardBoardDlg::SetRewardData(const cltMsg&) { NOT_BUILT("CFGMEventRewardBoardDlg::SetRewardData"); }
