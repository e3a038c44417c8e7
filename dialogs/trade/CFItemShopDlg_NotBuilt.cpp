/*
 * None of these bodies does any work: each hands its own qualified name to NOT_BUILT and ignores
 * its arguments.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFItemShopDlg.h"

void CFItemShopDlg::SetPageInfo(int32_t, int32_t) { NOT_BUILT("CFItemShopDlg::SetPageInfo"); }
void CFItemShopDlg::SetMyCash(int32_t) { NOT_BUILT("CFItemShopDlg::SetMyCash"); }
void CFItemShopDlg::SetMallMessage(int32_t, const char16_t*) { NOT_BUILT("CFItemShopDlg::SetMallMessage"); }
