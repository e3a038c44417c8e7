/*
 * Gives two methods of the main window a body that only calls NOT_BUILT with the method's name.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFAuctionMainDlg.h"

void CFAuctionMainDlg::RefreshCurrentList() { NOT_BUILT("CFAuctionMainDlg::RefreshCurrentList"); }
void CFAuctionMainDlg::CloseAll() { NOT_BUILT("CFAuctionMainDlg::CloseAll"); }
