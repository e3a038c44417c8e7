/*
 * Both bodies only report their own qualified names through NOT_BUILT and change nothing.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFNPCSellDlg.h"

void CFNPCSellDlg::SetPage(int32_t, int32_t, const NpcSellPage&) { NOT_BUILT("CFNPCSellDlg::SetPage"); }
void CFNPCSellDlg::SetTabCaption(int32_t, int32_t) { NOT_BUILT("CFNPCSellDlg::SetTabCaption"); }
