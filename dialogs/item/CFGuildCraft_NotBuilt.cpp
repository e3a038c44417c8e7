/*
 * Both methods return what NOT_BUILT gives for their own names.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFGuildCraft.h"

int32_t CFGuildCraft::GetSlot(int32_t) const { return NOT_BUILT("CFGuildCraft::GetSlot"); }
int32_t CFGuildCraft::SumMaterialCount(int32_t) const { return NOT_BUILT("CFGuildCraft::SumMaterialCount"); }
