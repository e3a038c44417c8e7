/*
 * Defines SetBootyEntry, ResetBooty and EnableBootyButtons with NOT_BUILT as their whole bodies;
 * arguments go unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFBootyItemDlg.h"

void CFBootyItemDlg::SetBootyEntry(int32_t, int32_t, int32_t) { NOT_BUILT("CFBootyItemDlg::SetBootyEntry"); }
void CFBootyItemDlg::ResetBooty() { NOT_BUILT("CFBootyItemDlg::ResetBooty"); }
void CFBootyItemDlg::EnableBootyButtons(bool) { NOT_BUILT("CFBootyItemDlg::EnableBootyButtons"); }
