/*
 * Each member function here only passes its own qualified name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFFishDlg.h"

void CFFishDlg::DropItem(int32_t, int32_t) { NOT_BUILT("CFFishDlg::DropItem"); }
void CFFishDlg::StopFishing() { NOT_BUILT("CFFishDlg::StopFishing"); }
void CFFishDlg::ResetTimer() { NOT_BUILT("CFFishDlg::ResetTimer"); }
