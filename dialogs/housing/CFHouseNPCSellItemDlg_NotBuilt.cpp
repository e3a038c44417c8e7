/*
 * Stands in for FillList with a body that only hands its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseNPCSellItemDlg.h"

void CFHouseNPCSellItemDlg::FillList(int32_t, int32_t, int32_t, const void*)
{
    NOT_BUILT("CFHouseNPCSellItemDlg::FillList");
}
