/*
 * Picks the hunting grounds that suit a level and finds the text that says whom or what a map is
 * for. Both answers come from the map manager's records, reached through pclClient, which must be
 * set by then. Nothing is kept between calls, so a map that is opened or closed counts at the next
 * call.
 */
#include "game/world/cltMapLevelBands.h"

#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/world/MapRecord.h"
#include "game/world/cltMapManager.h"

#include <algorithm>
#include <functional>

std::vector<int32_t> cltMapLevelBands::ListForLevel(int32_t level)
{
    constexpr int32_t below = 10;
    std::vector<int32_t> suiting;
    const cltMapManager& maps = pclClient->GetMapManager();
    for (int32_t map = 0; map < cltMapManager::kMaps; map++)
    {
        const int32_t needed = maps.GetLevelLimit(map);
        // A ground is a map that is its own parent and has a hunt map entry, so the maps below a
        // parent are not listed beside it.
        const bool isHuntingGround = maps.GetParentMap(map) == map && maps.FindHuntMapByMap(map);
        // Level 50 takes limits 40 to 50. The test for 0 matters at low levels: at level 5 the
        // lower bound is -5, and maps without a limit would pass.
        if (isHuntingGround && needed != 0 && needed <= level && needed >= level - below && maps.IsMapOpen(map) &&
            maps.IsDefinedMap(map))
            suiting.push_back(map);
    }
    // Stable, so maps with the same limit stay in the order of their numbers.
    std::ranges::stable_sort(suiting, std::greater(), [&](int32_t map) { return maps.GetLevelLimit(map); });
    return suiting;
}

const char16_t* cltMapLevelBands::GetStatusText(int32_t map)
{
    constexpr int32_t forPersons = 5577, hunting = 5578, dungeon = 5579, forGuilds = 5580, forRaidGroups = 5581;
    const cltMapManager& maps = pclClient->GetMapManager();
    // Access is asked first, so a dungeon kept for guilds gets the guild text and not the dungeon
    // text.
    switch (maps.GetAccessKind(map))
    {
        case kAccessPerson: return GetText_Interface(forPersons);
        case kAccessRaidGroup: return GetText_Interface(forRaidGroups);
        case kAccessGuild:
        case kAccessNation: return GetText_Interface(forGuilds);
        default: break;
    }
    constexpr int32_t ofGuilds = 5;
    if (maps.GetIndunKind(map) > 0)
        return GetText_Interface(dungeon);
    // Hunt maps are filed under the parent, so the map's own number would miss the entry of a map
    // below it. Without an entry the hunting text is used.
    const HuntMap* const region = maps.FindHuntMapByMap(maps.GetParentMap(map));
    return GetText_Interface(region && region->kind == ofGuilds ? forGuilds : hunting);
}
