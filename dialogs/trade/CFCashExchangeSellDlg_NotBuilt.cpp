/*
 * Both refresh methods do no more than hand their own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFCashExchangeSellDlg.h"

void CFCashExchangeSellDlg::RefreshMyOrders() { NOT_BUILT("CFCashExchangeSellDlg::RefreshMyOrders"); }
void CFCashExchangeSellDlg::RefreshBalance() { NOT_BUILT("CFCashExchangeSellDlg::RefreshBalance"); }
