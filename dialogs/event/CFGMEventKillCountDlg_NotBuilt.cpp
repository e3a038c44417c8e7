/*
 * Gives seven methods of the dialog bodies that pass only the method's own name to NOT_BUILT. The
 * parameters are unnamed, so no argument is read, and none of these bodies touches the dialog's
 * fields itself.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFGMEventKillCountDlg.h"

void CFGMEventKillCountDlg::SetCount(int32_t, uint32_t, int32_t, uint32_t, int32_t)
{
    NOT_BUILT("CFGMEventKillCountDlg::SetCount");
}
void CFGMEventKillCountDlg::SetOwnKillCount(int32_t) { NOT_BUILT("CFGMEventKillCountDlg::SetOwnKillCount"); }
void CFGMEventKillCountDlg::SetTotalKillCount(int32_t) { NOT_BUILT("CFGMEventKillCountDlg::SetTotalKillCount"); }
void CFGMEventKillCountDlg::ShowApplyControls(bool) { NOT_BUILT("CFGMEventKillCountDlg::ShowApplyControls"); }
void CFGMEventKillCountDlg::HideCounters() { NOT_BUILT("CFGMEventKillCountDlg::HideCounters"); }
void CFGMEventKillCountDlg::EnableShopButton(bool) { NOT_BUILT("CFGMEventKillCountDlg::EnableShopButton"); }
void CFGMEventKillCountDlg::SetMode(int32_t) { NOT_BUILT("CFGMEventKillCountDlg::SetMode"); }
