/*
 * Its one method just passes its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFGetPackBonusItemDlg.h"

void CFGetPackBonusItemDlg::ShowRewardProgress(int32_t, int32_t)
{
    NOT_BUILT("CFGetPackBonusItemDlg::ShowRewardProgress");
}
