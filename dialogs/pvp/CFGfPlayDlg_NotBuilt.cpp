/*
 * Gives StartPlayTimer and SetState bodies that only hand their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFGfPlayDlg.h"

void CFGfPlayDlg::StartPlayTimer(uint32_t) { NOT_BUILT("CFGfPlayDlg::StartPlayTimer"); }
void CFGfPlayDlg::SetState(const void*) { NOT_BUILT("CFGfPlayDlg::SetState"); }
