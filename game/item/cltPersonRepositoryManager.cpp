/*
 * Keeps the storage pages by number in one shared manager, and works out the fee of a page.
 */
#include "game/item/cltPersonRepositoryManager.h"

cltPersonRepositoryManager& cltPersonRepositoryManager::Get()
{
    static cltPersonRepositoryManager manager;
    return manager;
}

// Looking up does not create a page. A returned pointer stays good while other pages are added,
// since map nodes do not move.
RepositoryPage* cltPersonRepositoryManager::Find(int32_t page)
{
    const auto found = pages.find(page);
    return found == pages.end() ? nullptr : &found->second;
}

void cltPersonRepositoryManager::Store(int32_t page, const RepositoryPage& received)
{
    if (RepositoryPage* const known = Find(page))
        known->items = received.items;
    else
        pages[page] = received;
}

// A period for a page that has not been stored yet is dropped.
void cltPersonRepositoryManager::SetPeriod(int32_t page, const HourPeriod& period)
{
    if (RepositoryPage* const known = Find(page))
        known->period = period;
}

// The two formulas meet at the limit: level 179 pays 358,000,000 and level 180 pays 90 * 4,000,000
// = 360,000,000. The 64-bit factor keeps high levels from overflowing.
int64_t cltPersonRepositoryManager::GetFee(int32_t level)
{
    constexpr int32_t veteran = 179;
    return level > veteran ? (level - 90) * int64_t(4'000'000) : level * int64_t(2'000'000);
}
