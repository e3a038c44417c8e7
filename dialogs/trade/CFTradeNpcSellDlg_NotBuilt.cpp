/*
 * Gives five public methods of the trader's sell window bodies that only invoke NOT_BUILT with the
 * method's name; those with a result return what it yields.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFTradeNpcSellDlg.h"

void CFTradeNpcSellDlg::Open(int32_t, int32_t) { NOT_BUILT("CFTradeNpcSellDlg::Open"); }
bool CFTradeNpcSellDlg::PopPendingSale(TradeOrder&) { return NOT_BUILT("CFTradeNpcSellDlg::PopPendingSale"); }
int32_t CFTradeNpcSellDlg::GetNpcCharId() const { return NOT_BUILT("CFTradeNpcSellDlg::GetNpcCharId"); }
void CFTradeNpcSellDlg::OnSaleDone() { NOT_BUILT("CFTradeNpcSellDlg::OnSaleDone"); }
void CFTradeNpcSellDlg::SetChatText(const char16_t*) { NOT_BUILT("CFTradeNpcSellDlg::SetChatText"); }
