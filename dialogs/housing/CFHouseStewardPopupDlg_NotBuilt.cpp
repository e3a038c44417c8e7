/*
 * Both bodies only pass their names to NOT_BUILT; nothing is queued here.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseStewardPopupDlg.h"

void CFHouseStewardPopupDlg::PushNotice(int32_t) { NOT_BUILT("CFHouseStewardPopupDlg::PushNotice"); }
void CFHouseStewardPopupDlg::PushGoodEyeVisitors(const void*, int32_t)
{
    NOT_BUILT("CFHouseStewardPopupDlg::PushGoodEyeVisitors");
}
