/*
 * Gives four methods of the notice window a body that only calls NOT_BUILT with the method's name;
 * their parameters are left unnamed because nothing reads them.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFAuctionNoticeDlg.h"

void CFAuctionNoticeDlg::SetLotItem(const cltMsg&) { NOT_BUILT("CFAuctionNoticeDlg::SetLotItem"); }
void CFAuctionNoticeDlg::SetLotInfo(const cltMsg&) { NOT_BUILT("CFAuctionNoticeDlg::SetLotInfo"); }
void CFAuctionNoticeDlg::SetPageInfo(int32_t, int32_t) { NOT_BUILT("CFAuctionNoticeDlg::SetPageInfo"); }
void CFAuctionNoticeDlg::RequestPage(int32_t) { NOT_BUILT("CFAuctionNoticeDlg::RequestPage"); }
