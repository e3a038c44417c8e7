/*
 * Gives the ShowDetail overload with three texts a body that only reports NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFGuildBoard_DetailInfoDlg.h"

void CFGuildBoard_DetailInfoDlg::ShowDetail(int32_t, const char16_t*, const char16_t*, const char16_t*)
{
    NOT_BUILT("CFGuildBoard_DetailInfoDlg::ShowDetail");
}
