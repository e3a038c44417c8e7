/*
 * Orders a list of worlds for display by sorting places in the list, so the records themselves
 * don't move. Each place must be a valid index into worlds.
 */
#include "dialogs/login/WorldOrder.h"

#include "core/Case.h"

#include <algorithm>
#include <tuple>

bool IsLastUsed(const WorldRecord& world, const WorldPreference& preference)
{
    // A negative lastUsed means that there is none. Both sides are cut to 16 bits, so a difference
    // in sign or width doesn't keep equal ids apart.
    return preference.lastUsed >= 0 && uint16_t(world.id) == uint16_t(preference.lastUsed);
}

void SortWorlds(std::vector<int32_t>& order, std::span<const WorldRecord> worlds, const WorldPreference& preference)
{
    const auto rank = [&](int32_t place)
    {
        constexpr uint8_t firstRanked = 100;
        const WorldRecord& world = worlds[size_t(place)];
        // The first match decides: a recommended world of rank 100 is in group 0, not 1. An empty
        // recommendation is ruled out first, or it would match a world without a name.
        const int32_t group = world.rank >= firstRanked                                                            ? 0
                              : !preference.recommended.empty() && EqualNoCase(world.name, preference.recommended) ? 1
                              : IsLastUsed(world, preference)                                                      ? 2
                                                                                                                   : 3;
        // Those of a high rank take turns at the top.
        return group ? std::tuple(group, world.State(), int32_t(world.rank)) : std::tuple(0, 0, 0);
    };
    // Within groups 1 to 3 the lower state comes first, then the lower rank. Group 0 gets equal
    // keys, so the stable sort keeps the order it was given.
    std::stable_sort(order.begin(), order.end(), [&](int32_t a, int32_t b) { return rank(a) < rank(b); });
}
