/*
 * Gives ResetAfterRegist a body that only calls NOT_BUILT with its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFAuctionRegistDlg.h"

void CFAuctionRegistDlg::ResetAfterRegist() { NOT_BUILT("CFAuctionRegistDlg::ResetAfterRegist"); }
