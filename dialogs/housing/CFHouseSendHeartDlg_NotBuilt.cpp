/*
 * Gives bodies that consist only of NOT_BUILT with the qualified name; the arguments, where there
 * are some, go unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseSendHeartDlg.h"

void CFHouseSendHeartDlg::SetHeartMode(int32_t) { NOT_BUILT("CFHouseSendHeartDlg::SetHeartMode"); }
void CFHouseSendHeartDlg::SetHeartTarget(int32_t) { NOT_BUILT("CFHouseSendHeartDlg::SetHeartTarget"); }
void CFHouseSendHeartDlg::ClearHeartWaiting() { NOT_BUILT("CFHouseSendHeartDlg::ClearHeartWaiting"); }
