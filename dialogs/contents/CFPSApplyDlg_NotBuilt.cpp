/*
 * The three waits are independent calls that each pass their own name to NOT_BUILT; no time is
 * stored here.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFPSApplyDlg.h"

void CFPSApplyDlg::SetApplyWait(uint32_t) { NOT_BUILT("CFPSApplyDlg::SetApplyWait"); }
void CFPSApplyDlg::SetStageStartWait(uint32_t) { NOT_BUILT("CFPSApplyDlg::SetStageStartWait"); }
void CFPSApplyDlg::SetStageExitWait(uint32_t) { NOT_BUILT("CFPSApplyDlg::SetStageExitWait"); }
