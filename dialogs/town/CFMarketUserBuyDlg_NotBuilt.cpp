/*
 * Gives each method of CFMarketUserBuyDlg a body that does no more than pass the method's own name
 * to NOT_BUILT. The parameters are unnamed because no body reads them.
 */
#include "core/NotBuilt.h"
#include "dialogs/town/CFMarketUserBuyDlg.h"

void CFMarketUserBuyDlg::SelectSearchItem(int32_t, int32_t) { NOT_BUILT("CFMarketUserBuyDlg::SelectSearchItem"); }
void CFMarketUserBuyDlg::RequestOrders(int32_t, int32_t, int32_t) { NOT_BUILT("CFMarketUserBuyDlg::RequestOrders"); }
void CFMarketUserBuyDlg::SetPage(int32_t, int32_t) { NOT_BUILT("CFMarketUserBuyDlg::SetPage"); }
void CFMarketUserBuyDlg::RestoreAmount() { NOT_BUILT("CFMarketUserBuyDlg::RestoreAmount"); }
void CFMarketUserBuyDlg::FillMaterialList() { NOT_BUILT("CFMarketUserBuyDlg::FillMaterialList"); }
