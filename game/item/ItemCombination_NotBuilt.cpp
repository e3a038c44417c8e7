/*
 * Both checks only pass their names to NOT_BUILT and return what it gives.
 */
#include "game/item/ItemCombination.h"

#include "core/NotBuilt.h"

bool IsValidCombinationRecord(const CombinationRecord&) { return NOT_BUILT("is valid combination record"); }
const CombinationEntry* GetValidCombinationEntry(const CombinationRecord&, int32_t)
{
    return NOT_BUILT("get valid combination entry");
}
