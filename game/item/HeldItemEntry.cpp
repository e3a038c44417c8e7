#include "game/item/HeldItemEntry.h"

#include <algorithm>

bool HeldItemEntry::Matches(uint8_t owner, int16_t unique, int16_t slot) const
{
    return entry.member == owner && entry.item.unique == unique && entry.slot == slot;
}

bool HeldItemEntry::HasHolder(int32_t code) const { return std::ranges::find(holders, code) != holders.end(); }

void HeldItemEntry::Hold(const ItemEntry& newEntry, int32_t holder)
{
    entry = newEntry;
    if (const auto free = std::ranges::find(holders, 0); free != holders.end() && !HasHolder(holder))
        *free = holder;
}

void HeldItemEntry::Release(int32_t holder)
{
    entry.Init();
    std::ranges::replace(holders, holder, 0);
}
