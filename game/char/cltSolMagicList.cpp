/*
 * Keeps the magics on one member in a vector, one entry for each magic number and at most kMax.
 * AddOrUpdate renews an entry where it stands or appends one, dropping the front entry when the
 * list is full. Returned indexes hold until the next removal.
 */
#include "game/char/cltSolMagicList.h"

#include <algorithm>

int32_t cltSolMagicList::AddOrUpdate(const AppliedMagic& values, const MagicAttribute& magic)
{
    auto entry =
        std::ranges::find_if(entries, [&](const AppliedMagic& held) { return held.magic.magic == magic.magic; });
    if (entry == entries.end())
    {
        if (entries.size() >= kMax)
            RemoveOldest();
        entry = entries.insert(entries.end(), values);
    }
    *entry = values;
    // Set after the whole assignment, so the given magic replaces the one inside values.
    entry->magic = magic;
    return int32_t(entry - entries.begin());
}

int32_t cltSolMagicList::Find(int32_t id, int32_t key) const
{
    // A key above 0 decides alone and id is ignored; Remove passes 0 to search by magic.
    const auto entry = std::ranges::find_if(
        entries, [&](const AppliedMagic& held) { return key > 0 ? held.key == key : held.magic.magic == id; });
    return entry == entries.end() ? -1 : int32_t(entry - entries.begin());
}

bool cltSolMagicList::Remove(int32_t magic)
{
    const int32_t place = Find(magic, 0);
    if (place < 0)
        return false;
    entries[size_t(place)] = entries.back(); // the order counts only for the oldest
    entries.pop_back();
    return true;
}

void cltSolMagicList::RemoveOldest()
{
    if (!entries.empty())
        entries.erase(entries.begin());
}
