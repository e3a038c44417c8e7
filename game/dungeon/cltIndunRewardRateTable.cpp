/*
 * Finds the percentage for a dungeon, where an entry named ALL outranks the dungeon's own and -1
 * means no entry.
 */
#include "game/dungeon/cltIndunRewardRateTable.h"

#include <algorithm>

template <class Test>
static int32_t FindRate(const cltIndunRewardRateTable::Entries& entries, Test test)
{
    const auto found = std::ranges::find_if(entries, test);
    return found == entries.end() ? -1 : found->rate;
}

int32_t cltIndunRewardRateTable::GetAllRate() const
{
    return FindRate(entries, [](const Entry& entry) { return entry.name == u"ALL"; });
}

int32_t cltIndunRewardRateTable::GetRate(int32_t dungeon) const
{
    const int32_t ofAll = GetAllRate();
    // Unused entries have dungeon 0, so without the test a dungeon of 0 would match them.
    return ofAll != -1 ? ofAll
                       : FindRate(entries, [=](const Entry& entry) { return dungeon > 0 && entry.dungeon == dungeon; });
}
