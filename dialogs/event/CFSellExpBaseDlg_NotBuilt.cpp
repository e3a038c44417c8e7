/*
 * Five methods of the sale window, of which only OnPageRank takes a message; each body is a single
 * NOT_BUILT call with the method's own name.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFSellExpBaseDlg.h"

void CFSellExpBaseDlg::OnItemList() { NOT_BUILT("CFSellExpBaseDlg::OnItemList"); }
void CFSellExpBaseDlg::OnMyRank() { NOT_BUILT("CFSellExpBaseDlg::OnMyRank"); }
void CFSellExpBaseDlg::OnPageRank(const cltMsg&) { NOT_BUILT("CFSellExpBaseDlg::OnPageRank"); }
void CFSellExpBaseDlg::RequestItemList() { NOT_BUILT("CFSellExpBaseDlg::RequestItemList"); }
void CFSellExpBaseDlg::OnLastMonthRank() { NOT_BUILT("CFSellExpBaseDlg::OnLastMonthRank"); }
