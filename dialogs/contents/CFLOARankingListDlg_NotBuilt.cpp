/*
 * SetRankingPage reads none of its arguments and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFLOARankingListDlg.h"

void CFLOARankingListDlg::SetRankingPage(int32_t, int32_t, const void*, bool)
{
    NOT_BUILT("CFLOARankingListDlg::SetRankingPage");
}
