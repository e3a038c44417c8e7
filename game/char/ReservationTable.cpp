/*
 * Adds up what is already promised to a pair of a and b, so that several moves under way cannot
 * overfill it together.
 */
#include "game/char/ReservationTable.h"

#include "game/item/cltItem.h"

#include <algorithm>

int32_t ReservationTable::Add(uint8_t a, uint8_t b, int16_t kind, int16_t count, int16_t extra)
{
    const auto free = std::ranges::find(entries, 0, &Entry::kind);
    if (free != entries.end())
        *free = { a, b, 0, kind, count, extra };
    return int32_t(free - entries.begin());
}

bool ReservationTable::CanReserve(uint8_t a, uint8_t b, const cltItem& item) const
{
    if (item.unique == 0 || item.count > cltItem::kMaxCount)
        return false;
    // A pair holds one kind at a time: any promise of another kind refuses the item, whatever the
    // counts.
    const bool otherKind = std::ranges::any_of(entries,
        [&](const Entry& entry) { return entry.kind && entry.a == a && entry.b == b && entry.kind != item.unique; });
    return !otherKind && Sum(a, b, item.unique) + item.count <= cltItem::kMaxCount;
}

int32_t ReservationTable::Sum(uint8_t a, uint8_t b, int16_t kind) const
{
    int32_t sum = 0;
    // Kind 0 marks free entries, so asking for it gives 0.
    for (const Entry& entry : entries)
        if (kind && entry.a == a && entry.b == b && entry.kind == kind)
            sum += entry.count;
    return sum;
}
