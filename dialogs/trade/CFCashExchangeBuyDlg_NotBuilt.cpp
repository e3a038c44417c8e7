/*
 * Gives these methods a body that only passes their own name to NOT_BUILT; SetPage drops both of
 * its numbers.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFCashExchangeBuyDlg.h"

void CFCashExchangeBuyDlg::RefreshOrderList() { NOT_BUILT("CFCashExchangeBuyDlg::RefreshOrderList"); }
void CFCashExchangeBuyDlg::SetPage(int32_t, int32_t) { NOT_BUILT("CFCashExchangeBuyDlg::SetPage"); }
void CFCashExchangeBuyDlg::RequestCurrentPage() { NOT_BUILT("CFCashExchangeBuyDlg::RequestCurrentPage"); }
void CFCashExchangeBuyDlg::RefreshBalance() { NOT_BUILT("CFCashExchangeBuyDlg::RefreshBalance"); }
