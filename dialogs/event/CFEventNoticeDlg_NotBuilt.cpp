/*
 * Each function here only passes its name to NOT_BUILT, and those with a result return what that
 * yields; the arguments are not looked at.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFEventNoticeDlg.h"

void CFEventNoticeDlg::SetNoticeData(const void*, int32_t) { NOT_BUILT("CFEventNoticeDlg::SetNoticeData"); }
bool CFEventNoticeDlg::TakeNewEventFlag() { return NOT_BUILT("CFEventNoticeDlg::TakeNewEventFlag"); }
void CFEventNoticeDlg::CloseNotice() { NOT_BUILT("CFEventNoticeDlg::CloseNotice"); }
bool EventNoticeDateInPeriod(int32_t, int32_t, int32_t, int32_t, int32_t, int32_t, int32_t, int32_t, int32_t)
{
    return NOT_BUILT("EventNoticeDateInPeriod");
}
