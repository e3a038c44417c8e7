/*
 * Gives two members of the level pass window bodies that hold only NOT_BUILT and their names.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFLevelPassSystemDlg.h"

void CFLevelPassSystemDlg::SetPass(int32_t, int32_t, uint32_t) { NOT_BUILT("CFLevelPassSystemDlg::SetPass"); }
void CFLevelPassSystemDlg::RefreshCards() { NOT_BUILT("CFLevelPassSystemDlg::RefreshCards"); }
