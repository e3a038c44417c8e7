/*
 * Both methods pass their own name to NOT_BUILT; no result is kept for SetEndAlarm.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/FPopStageEndAlarmDlg.h"

void FPopStageEndAlarmDlg::SetResult(const cltMsg&) { NOT_BUILT("FPopStageEndAlarmDlg::SetResult"); }
void FPopStageEndAlarmDlg::SetEndAlarm() { NOT_BUILT("FPopStageEndAlarmDlg::SetEndAlarm"); }
