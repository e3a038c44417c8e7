/*
 * Keeps the strengthening entries that arrive in a message and works out cost and value from the
 * one with the given key. SetAll overwrites a known key and appends a new one, so keys stay
 * unique, but appending can invalidate pointers from FindEntry.
 */
#include "game/item/EquipBoxStrengthenTable.h"

#include "net/UnpackedBody.h"

#include <algorithm>
#include <cmath>

void EquipBoxStrengthenTable::SetAll(const cltMsg& msg)
{
    constexpr size_t kHead = 3 * sizeof(int32_t);
    const UnpackedBody body(msg);
    for (const Entry entry : body.Records<Entry>(kHead, kEntries))
    {
        // Places with a key of 0 or below are not taken over.
        if (entry.key <= 0)
            continue;
        if (const auto old = std::ranges::find(entries, entry.key, &Entry::key); old != entries.end())
            *old = entry;
        else
            entries.push_back(entry);
    }
}

const EquipBoxStrengthenTable::Entry* EquipBoxStrengthenTable::FindEntry(int32_t key) const
{
    const auto found = std::ranges::find(entries, key, &Entry::key);
    return found == entries.end() ? nullptr : &*found;
}

int64_t EquipBoxStrengthenTable::GetCost(int32_t key, int32_t level) const
{
    const Entry* const entry = FindEntry(key);
    if (level < 0 || !entry)
        return -1;
    const auto steps = double(level);
    const double growth = float(std::sqrt(steps * (steps + 1) + 1));
    const auto cost = int64_t(growth * entry->base * (steps + 1) * 0.5);
    // With a base of 1000 and level 1, the cost is sqrt(3) * 1000 * 2 * 0.5, cut to 1732; place
    // ends at 10 and 1730 is returned.
    int64_t place = 1; // three digits are told, the others are 0
    for (int64_t rest = cost; rest > 999; rest /= 10)
        place *= 10;
    return cost / place * place;
}

int32_t EquipBoxStrengthenTable::GetValue(int32_t key, int32_t level) const
{
    const Entry* const entry = FindEntry(key);
    return level < 0 || !entry ? -1 : entry->value;
}
