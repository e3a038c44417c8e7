/*
 * Gives these methods a body that only hands their own name to NOT_BUILT; no argument is named or
 * used.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFAutoTradeItemDlg.h"

void CFAutoTradeItemDlg::BeginEntries() { NOT_BUILT("CFAutoTradeItemDlg::BeginEntries"); }
void CFAutoTradeItemDlg::AddEntry(int32_t, int32_t) { NOT_BUILT("CFAutoTradeItemDlg::AddEntry"); }
void CFAutoTradeItemDlg::EndEntries() { NOT_BUILT("CFAutoTradeItemDlg::EndEntries"); }
void CFAutoTradeItemDlg::OfferNext() { NOT_BUILT("CFAutoTradeItemDlg::OfferNext"); }
