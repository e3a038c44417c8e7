/*
 * Each query of the table only passes its name to NOT_BUILT and returns the result.
 */
#include "game/item/ItemCollectSetTable.h"

#include "core/NotBuilt.h"

int32_t ItemCollectSetTable::FindSlot(int32_t, int32_t, bool*) const { return NOT_BUILT("find slot"); }
std::span<const ItemCollectSet> ItemCollectSetTable::GetSets() const { return NOT_BUILT("get sets"); }
