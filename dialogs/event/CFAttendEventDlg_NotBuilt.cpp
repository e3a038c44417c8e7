/*
 * Holds three overloads whose bodies do nothing but call NOT_BUILT with the method's own name.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFAttendEventDlg.h"

void CFAttendEventDlg::SetState(int32_t, bool, bool) { NOT_BUILT("CFAttendEventDlg::SetState"); }
void CFAttendEventDlg::DayClear(int32_t) { NOT_BUILT("CFAttendEventDlg::DayClear"); }
void CFAttendEventDlg::SetPendingMessage(int32_t) { NOT_BUILT("CFAttendEventDlg::SetPendingMessage"); }
