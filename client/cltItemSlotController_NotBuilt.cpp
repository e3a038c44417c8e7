/*
 * Gives cltItemSlotController's operations bodies that only hand a text label to NOT_BUILT. None
 * of them reads its arguments or the controller's fields, so the parameters stay unnamed. The
 * methods don't call each other, and no order of calls matters between them. Only the constructor
 * does work of its own, by storing the dialog it is given.
 */
#include "client/cltItemSlotController.h"
#include "core/NotBuilt.h"

// The [15] documents the expected length only: as a parameter the array is a plain pointer, so the
// compiler doesn't hold callers to 15 entries.
void cltItemSlotController::Attach(CDUIListView*, CDUIListView* const[15], CDUIListView*, CDUIListView*, CDUIListView*)
{
    NOT_BUILT("item slots: attach");
}

void cltItemSlotController::SetPage(int32_t, bool) { NOT_BUILT("item slots: set page"); }

void cltItemSlotController::SetStoragePage(int32_t) { NOT_BUILT("item slots: set storage page"); }

void cltItemSlotController::OnListViewEvent(int32_t, uint32_t, bool, int32_t)
{
    NOT_BUILT("item slots: on list view event");
}

void cltItemSlotController::DoOperation(int32_t, const void*) { NOT_BUILT("item slots: do operation"); }

void cltItemSlotController::RefreshAll() { NOT_BUILT("item slots: refresh all"); }

void cltItemSlotController::Refresh(int32_t, int32_t, int32_t) { NOT_BUILT("item slots: refresh"); }

void cltItemSlotController::RefreshIfChanged() { NOT_BUILT("item slots: refresh if changed"); }

// NOT_BUILT is itself the returned expression, so its result has to convert to bool here, to a
// pointer in ResolveSelection and to int32_t in GetSlotState.
bool cltItemSlotController::HasChanged() { return NOT_BUILT("item slots: has changed"); }

void cltItemSlotController::ClearSelection() { NOT_BUILT("item slots: clear selection"); }

const cltItem* cltItemSlotController::ResolveSelection(const ItemLocation&)
{
    return NOT_BUILT("item slots: resolve selection");
}

void cltItemSlotController::SetSlotState(int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("item slots: set slot state");
}

int32_t cltItemSlotController::GetSlotState(int32_t) const { return NOT_BUILT("item slots: get slot state"); }

void cltItemSlotController::UseSelectedItem() { NOT_BUILT("item slots: use selected item"); }

void cltItemSlotController::DropSelectedItem() { NOT_BUILT("item slots: drop selected item"); }

void cltItemSlotController::MoveSelectedItem() { NOT_BUILT("item slots: move selected item"); }

bool cltItemSlotController::CheckEquipRequirement(const cltItemInfo*, int32_t, cltServerResponseValue&, const cltItem&)
{
    return NOT_BUILT("item slots: check equip requirement");
}

void cltItemSlotController::ToggleMultiSelect(const ItemLocation&) { NOT_BUILT("item slots: toggle multi select"); }

void cltItemSlotController::Discard() { NOT_BUILT("item slots: discard"); }

void cltItemSlotController::ClearMarks() { NOT_BUILT("item slots: clear marks"); }

void cltItemSlotController::RefreshTargetDialog(int32_t) { NOT_BUILT("item slots: refresh target dialog"); }

// In dialog(dialog) the outer name is the member and the inner one the parameter. The pointer is
// stored unchecked.
cltItemSlotController::cltItemSlotController(CDialogInterface* dialog) : dialog(dialog) {}

cltItemSlotController::~cltItemSlotController() = default;
