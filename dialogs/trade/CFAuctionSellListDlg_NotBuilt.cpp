/*
 * Gives the two setters a body that only passes their name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFAuctionSellListDlg.h"

void CFAuctionSellListDlg::SetPageInfo(int32_t, int32_t) { NOT_BUILT("CFAuctionSellListDlg::SetPageInfo"); }
void CFAuctionSellListDlg::SetLotList(const void*) { NOT_BUILT("CFAuctionSellListDlg::SetLotList"); }
