/*
 * Gives both refresh methods a body that only passes their name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFCashExchangeKZCoinDlg.h"

void CFCashExchangeKZCoinDlg::RefreshSellList() { NOT_BUILT("CFCashExchangeKZCoinDlg::RefreshSellList"); }
void CFCashExchangeKZCoinDlg::RefreshBalance() { NOT_BUILT("CFCashExchangeKZCoinDlg::RefreshBalance"); }
