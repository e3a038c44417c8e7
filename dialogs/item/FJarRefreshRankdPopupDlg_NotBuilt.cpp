/*
 * ShowNotice ignores its three arguments and only calls NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/FJarRefreshRankdPopupDlg.h"

void FJarRefreshRankdPopupDlg::ShowNotice(int32_t, const char16_t*, int32_t)
{
    NOT_BUILT("FJarRefreshRankdPopupDlg::ShowNotice");
}
