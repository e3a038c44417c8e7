/*
 * Holds bodies for notice window methods that only pass their own name to NOT_BUILT. Nothing is
 * stored, so titles, texts, the address and the callback are dropped here.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFNotifyMsgDlg.h"

void CFNotifyMsgDlg::ShowText(const char16_t*, const char16_t*) { NOT_BUILT("CFNotifyMsgDlg::ShowText"); }
void CFNotifyMsgDlg::ShowLoading() { NOT_BUILT("CFNotifyMsgDlg::ShowLoading"); }
void CFNotifyMsgDlg::StopLoading() { NOT_BUILT("CFNotifyMsgDlg::StopLoading"); }
void CFNotifyMsgDlg::SetCloseCallback(void (*)()) { NOT_BUILT("CFNotifyMsgDlg::SetCloseCallback"); }
void CFNotifyMsgDlg::SetWebAddress(const char16_t*) { NOT_BUILT("CFNotifyMsgDlg::SetWebAddress"); }
void CFNotifyMsgDlg::SetDisplay(uint8_t, bool) { NOT_BUILT("CFNotifyMsgDlg::SetDisplay"); }
