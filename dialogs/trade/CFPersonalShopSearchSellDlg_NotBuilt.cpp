/*
 * Gives SetResult, SearchByItem and SendSearch bodies that do nothing but invoke NOT_BUILT, each
 * with its own qualified name as the text.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFPersonalShopSearchSellDlg.h"

void CFPersonalShopSearchSellDlg::SetResult(const cltMsg&) { NOT_BUILT("CFPersonalShopSearchSellDlg::SetResult"); }
void CFPersonalShopSearchSellDlg::SearchByItem(int32_t, int32_t)
{
    NOT_BUILT("CFPersonalShopSearchSellDlg::SearchByItem");
}
void CFPersonalShopSearchSellDlg::SendSearch(int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFPersonalShopSearchSellDlg::SendSearch");
}
