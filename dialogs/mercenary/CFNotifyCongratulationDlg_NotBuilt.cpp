/*
 * Gives both display calls bodies that consist only of a NOT_BUILT carrying the method's qualified
 * name.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFNotifyCongratulationDlg.h"

void CFNotifyCongratulationDlg::ShowTimeGift(int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFNotifyCongratulationDlg::ShowTimeGift");
}
void CFNotifyCongratulationDlg::ShowWinnerItem(const cltMsg&)
{
    NOT_BUILT("CFNotifyCongratulationDlg::ShowWinnerItem");
}
