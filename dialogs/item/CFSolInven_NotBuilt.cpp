/*
 * Gives calls of the bag page bodies that do nothing themselves but invoke NOT_BUILT with their
 * own names. Those with a result return what the macro yields, so it has to convert to a pointer,
 * an int32_t and a bool alike.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFSolInven.h"

void CFSolInven::SetEmbedding(bool, bool) { NOT_BUILT("CFSolInven::SetEmbedding"); }
// The body itself writes nothing to the entry, so it fills in no values for the caller to read.
void CFSolInven::GetSelectedItemEntry(ItemEntry&) const { NOT_BUILT("CFSolInven::GetSelectedItemEntry"); }
cltItem* CFSolInven::GetSelectedItem() const { return NOT_BUILT("CFSolInven::GetSelectedItem"); }
int32_t CFSolInven::GetSelectedSlot() const { return NOT_BUILT("CFSolInven::GetSelectedSlot"); }
void CFSolInven::SetSelectedSlot(int32_t) { NOT_BUILT("CFSolInven::SetSelectedSlot"); }
void CFSolInven::ClearSelection() { NOT_BUILT("CFSolInven::ClearSelection"); }
void CFSolInven::SetSlotValue(int32_t, int32_t, int32_t) { NOT_BUILT("CFSolInven::SetSlotValue"); }
void CFSolInven::ShowPageOfPosition(int32_t) { NOT_BUILT("CFSolInven::ShowPageOfPosition"); }
void CFSolInven::SetBagPage(int32_t) { NOT_BUILT("CFSolInven::SetBagPage"); }
void CFSolInven::ShowSelectionMark(bool) { NOT_BUILT("CFSolInven::ShowSelectionMark"); }
void CFSolInven::RefreshCellMarks() { NOT_BUILT("CFSolInven::RefreshCellMarks"); }
void CFSolInven::RefreshCellLocks() { NOT_BUILT("CFSolInven::RefreshCellLocks"); }
bool CFSolInven::TakeSelectionChanged() { return NOT_BUILT("CFSolInven::TakeSelectionChanged"); }
