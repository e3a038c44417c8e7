/*
 * Both bodies only hand their own names to NOT_BUILT and use no argument.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseSolTrainingDlg.h"

void CFHouseSolTrainingDlg::SetSlot(int32_t, const void*) { NOT_BUILT("CFHouseSolTrainingDlg::SetSlot"); }
void CFHouseSolTrainingDlg::ShowResult(bool, const void*) { NOT_BUILT("CFHouseSolTrainingDlg::ShowResult"); }
