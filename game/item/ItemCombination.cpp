/*
 * Checks the numbers of a combination record, and its entries singly on request. A record may hold
 * zeros, but an entry needs an item and a count of at least 1.
 */
#include "game/item/ItemCombination.h"

bool IsValidCombinationRecord(const CombinationRecord& record)
{
    return record.value104 >= 0 && record.value4 >= 0 && record.value12 >= 0 && record.unique >= 0 &&
           record.count >= 0 && record.value100 >= 0 && record.value102 >= 0;
}

const CombinationEntry* GetValidCombinationEntry(const CombinationRecord& record, int32_t index)
{
    if (index < 0 || index >= 5)
        return nullptr;
    const CombinationEntry& entry = record.entries[index];
    // Points into the record, so it is good only as long as that is.
    return entry.unique >= 1 && entry.count >= 1 && entry.value12 >= 0 ? &entry : nullptr;
}
