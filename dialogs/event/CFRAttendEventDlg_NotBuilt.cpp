/*
 * Four attendance calendar methods, two of them taking a cltMsg, whose bodies do nothing but call
 * NOT_BUILT with their own names.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFRAttendEventDlg.h"

void CFRAttendEventDlg::SetPeriod(const cltMsg&) { NOT_BUILT("CFRAttendEventDlg::SetPeriod"); }
void CFRAttendEventDlg::SetDays(const cltMsg&) { NOT_BUILT("CFRAttendEventDlg::SetDays"); }
void CFRAttendEventDlg::SetToday(int32_t) { NOT_BUILT("CFRAttendEventDlg::SetToday"); }
void CFRAttendEventDlg::ShowCelebrate() { NOT_BUILT("CFRAttendEventDlg::ShowCelebrate"); }
