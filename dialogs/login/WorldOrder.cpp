#include "dialogs/login/WorldOrder.h"

#include "core/Case.h"

#include <algorithm>

static bool IsRanked(const WorldRecord& world) { return world.rank > 99; }

bool IsLastUsed(const WorldRecord& world, const WorldPreference& preference)
{
    return preference.lastUsed >= 0 && uint16_t(world.id) == uint16_t(preference.lastUsed);
}

void SortWorlds(std::vector<int32_t>& order, std::span<const WorldRecord> worlds, const WorldPreference& preference)
{
    if (worlds.size() < 2)
        return;
    const auto world = [&](size_t place) -> const WorldRecord& { return worlds[size_t(order[place])]; };
    // Each place in turn takes any later world that belongs before its own.
    const auto sort = [&](size_t first, auto belongsBefore)
    {
        for (size_t here = first; here < order.size(); here++)
            for (size_t later = here + 1; later < order.size(); later++)
                if (belongsBefore(world(later), world(here)))
                    std::swap(order[here], order[later]);
    };
    const auto fullness = [&](const WorldRecord& record)
    { return IsLastUsed(record, preference) ? 0 : std::clamp(record.State(), 0, 8) + 1; };
    const auto isRecommended = [&](const WorldRecord& record)
    { return !preference.recommended.empty() && EqualNoCase(record.name, preference.recommended); };

    const size_t ranked = size_t(std::count_if(worlds.begin(), worlds.end(), IsRanked));
    const size_t recommended = preference.recommended.empty() ? 0 : 1;
    sort(0, [](const auto& later, const auto& here) { return IsRanked(later) && !IsRanked(here); });
    sort(ranked, [&](const auto& later, const auto& here) { return fullness(later) < fullness(here); });
    sort(0, [&](const auto& later, const auto&) { return isRecommended(later); });
    sort(recommended, [&](const auto& later, const auto&) { return IsLastUsed(later, preference); });

    const size_t chosen = ranked + recommended;
    const bool lastUsedStands = chosen < order.size() && IsLastUsed(world(chosen), preference);
    sort(chosen + lastUsedStands,
        [](const auto& later, const auto& here) { return later.State() == here.State() && later.rank < here.rank; });
    for (size_t place = order.size(); place-- > 0;)
        if (IsRanked(world(place)))
            return std::swap(order[0], order[place]);
}
