/*
 * Gives ShowItemPrice a body that ignores its arguments and calls NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/town/CFMarketPriceInfoDlg.h"

void CFMarketPriceInfoDlg::ShowItemPrice(int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFMarketPriceInfoDlg::ShowItemPrice");
}
