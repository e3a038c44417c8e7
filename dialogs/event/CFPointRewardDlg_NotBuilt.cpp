/*
 * Bodies for four point reward methods, each of which passes its own name to NOT_BUILT and does
 * nothing with its arguments, which therefore stay unnamed.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFPointRewardDlg.h"

void CFPointRewardDlg::ShowRewardList(int32_t, int32_t, int32_t, const void*)
{
    NOT_BUILT("CFPointRewardDlg::ShowRewardList");
}
void CFPointRewardDlg::RequestRewardList(int32_t, int32_t) { NOT_BUILT("CFPointRewardDlg::RequestRewardList"); }
void CFPointRewardDlg::RequestRewardItem(int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFPointRewardDlg::RequestRewardItem");
}
void CFPointRewardDlg::SetNpcGreeting(int32_t) { NOT_BUILT("CFPointRewardDlg::SetNpcGreeting"); }
