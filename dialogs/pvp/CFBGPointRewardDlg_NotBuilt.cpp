/*
 * Both bodies leave the dialog unchanged and pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBGPointRewardDlg.h"

void CFBGPointRewardDlg::SetItemList(int32_t, int32_t, const void*) { NOT_BUILT("CFBGPointRewardDlg::SetItemList"); }
void CFBGPointRewardDlg::RefreshMyPoints() { NOT_BUILT("CFBGPointRewardDlg::RefreshMyPoints"); }
