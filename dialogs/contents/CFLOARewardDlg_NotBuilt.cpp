/*
 * SetRewardPage reads none of its arguments and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFLOARewardDlg.h"

void CFLOARewardDlg::SetRewardPage(int32_t, int32_t, int32_t, const void*)
{
    NOT_BUILT("CFLOARewardDlg::SetRewardPage");
}
