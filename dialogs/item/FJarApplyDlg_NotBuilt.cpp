/*
 * Gives the three methods of FJarApplyDlg bodies that only call NOT_BUILT with their names.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/FJarApplyDlg.h"

void FJarApplyDlg::AskWarpToJarPortal() { NOT_BUILT("FJarApplyDlg::AskWarpToJarPortal"); }
void FJarApplyDlg::OnAreaInfoReceived() { NOT_BUILT("FJarApplyDlg::OnAreaInfoReceived"); }
void FJarApplyDlg::OnAreaRankReceived() { NOT_BUILT("FJarApplyDlg::OnAreaRankReceived"); }
