/*
 * Gives the smith's dialog further entry points, for his name, the blocked slots, the selection
 * and the total cost, with NOT_BUILT as their whole body.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFNpcRepairItem.h"

void CFNpcRepairItem::SetNpcName(int32_t) { NOT_BUILT("CFNpcRepairItem::SetNpcName"); }
void CFNpcRepairItem::UpdateBlockedSlots() { NOT_BUILT("CFNpcRepairItem::UpdateBlockedSlots"); }
void CFNpcRepairItem::ClearSelection() { NOT_BUILT("CFNpcRepairItem::ClearSelection"); }
void CFNpcRepairItem::ShowAllCost() { NOT_BUILT("CFNpcRepairItem::ShowAllCost"); }
void CFNpcRepairItem::ClearAllCost() { NOT_BUILT("CFNpcRepairItem::ClearAllCost"); }
