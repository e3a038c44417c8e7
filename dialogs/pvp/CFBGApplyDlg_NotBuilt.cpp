/*
 * Both updates ignore their arguments and pass their own names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBGApplyDlg.h"

void CFBGApplyDlg::UpdateWaitCount(int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("CFBGApplyDlg::UpdateWaitCount"); }
void CFBGApplyDlg::UpdateRemainTime(uint32_t) { NOT_BUILT("CFBGApplyDlg::UpdateRemainTime"); }
