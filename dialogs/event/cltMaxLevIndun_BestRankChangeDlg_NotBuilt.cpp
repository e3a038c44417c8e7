/*
 * Defines a ShowBestRank that only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/cltMaxLevIndun_BestRankChangeDlg.h"

void cltMaxLevIndun_BestRankChangeDlg::ShowBestRank(const char16_t*, int32_t, int32_t)
{
    NOT_BUILT("cltMaxLevIndun_BestRankChangeDlg::ShowBestRank");
}
