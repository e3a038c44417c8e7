/*
 * Gives ShowNotice a body that does nothing but invoke NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFNotifyGetItemDlg.h"

void CFNotifyGetItemDlg::ShowNotice(int32_t, int64_t, bool, const ItemEntry*)
{
    NOT_BUILT("CFNotifyGetItemDlg::ShowNotice");
}
