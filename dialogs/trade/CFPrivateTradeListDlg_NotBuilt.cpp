/*
 * Defines SetPage with a body that only calls NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFPrivateTradeListDlg.h"

void CFPrivateTradeListDlg::SetPage(const cltMsg&) { NOT_BUILT("CFPrivateTradeListDlg::SetPage"); }
