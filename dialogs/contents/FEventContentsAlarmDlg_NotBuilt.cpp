/*
 * SetAlarm leaves the text unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/FEventContentsAlarmDlg.h"

void FEventContentsAlarmDlg::SetAlarm(const char16_t*) { NOT_BUILT("FEventContentsAlarmDlg::SetAlarm"); }
