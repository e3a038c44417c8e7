/*
 * Gives ShowResult a body that only calls NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/FJarCloseRewardDlg.h"

void FJarCloseRewardDlg::ShowResult() { NOT_BUILT("FJarCloseRewardDlg::ShowResult"); }
