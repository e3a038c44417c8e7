/*
 * Keeps one held thing and the codes of up to five holders.
 */
#include "game/item/HeldItemEntry.h"

#include <algorithm>

bool HeldItemEntry::HasHolder(int32_t code) const { return std::ranges::find(holders, code) != holders.end(); }

void HeldItemEntry::Hold(const PickedItem& newThing, int32_t holder)
{
    thing = newThing;
    // A holder is entered once; with no free place only the thing changes.
    if (const auto free = std::ranges::find(holders, 0); free != holders.end() && !HasHolder(holder))
        *free = holder;
}

void HeldItemEntry::Release(int32_t holder)
{
    // The thing goes with the first release, even if other holders remain.
    thing = {};
    std::ranges::replace(holders, holder, 0);
}
