/*
 * Answers two calls with NOT_BUILT alone, each passing its own qualified name.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFAttendEventType2Dlg.h"

void CFAttendEventType2Dlg::SetState(const cltMsg&) { NOT_BUILT("CFAttendEventType2Dlg::SetState"); }
void CFAttendEventType2Dlg::DayClear(int32_t) { NOT_BUILT("CFAttendEventType2Dlg::DayClear"); }
