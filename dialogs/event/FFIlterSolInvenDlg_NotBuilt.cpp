/*
 * Gives members of the filter bag bodies that do no work of their own: each only hands its
 * qualified name to NOT_BUILT and leaves its parameters, GetPickedEntry's out reference among
 * them, untouched.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/FFIlterSolInvenDlg.h"

void FFIlterSolInvenDlg::Create(CDUIDialog*, Filter) { NOT_BUILT("FFIlterSolInvenDlg::Create"); }
void FFIlterSolInvenDlg::SetFilter(CDUIDialog*, Filter) { NOT_BUILT("FFIlterSolInvenDlg::SetFilter"); }
void FFIlterSolInvenDlg::Refill() { NOT_BUILT("FFIlterSolInvenDlg::Refill"); }
void FFIlterSolInvenDlg::SelectBagSlot(int32_t, bool) { NOT_BUILT("FFIlterSolInvenDlg::SelectBagSlot"); }
void FFIlterSolInvenDlg::GetPickedEntry(ItemEntry&) const { NOT_BUILT("FFIlterSolInvenDlg::GetPickedEntry"); }
void FFIlterSolInvenDlg::ClearPicked() { NOT_BUILT("FFIlterSolInvenDlg::ClearPicked"); }
