/*
 * Gives ShowRewardProgress a body that only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFConfirmRewardItemDlg.h"

void CFConfirmRewardItemDlg::ShowRewardProgress(int32_t, int32_t)
{
    NOT_BUILT("CFConfirmRewardItemDlg::ShowRewardProgress");
}
