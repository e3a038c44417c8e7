/*
 * Fills a fixed array of maps from an index table and then adds the mount positions from each
 * map's own table, so a lookup finds just maps whose two reads succeeded.
 */
#include "game/housing/cltHousingMapIndex.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/MapTypes.h"
#include "game/world/cltMapManager.h"

#include <algorithm>

// The rows count only in their order: RIDE_POS01, RIDE_POS02, …
static bool LoadStables(HousingMap& map, const char* folder)
{
    std::u16string_view name;
    int32_t x, y;
    size_t next = 0;
    const auto take = [&]
    {
        // A row that is not the next expected name is skipped: after RIDE_POS01 just RIDE_POS02 is
        // taken.
        if (name == Format(u"RIDE_POS%02d", int32_t(next) + 1))
        {
            map.stables[next].x = x;
            map.stables[next++].y = y;
        }
        return next < map.stables.size();
    };
    return ReadSection(Format(u"./nmap/%s/%s_Housing.ndt", folder, folder), nullptr, u"NPC", take, name, x, y);
}

void cltHousingMapIndex::LoadHousingMaps()
{
    maps = {};
    std::u16string_view type;
    HousingMap row;
    size_t count = 0;
    const auto take = [&]
    {
        row.type = FindHouseType(type);
        maps[count++] = row;
        return count < maps.size();
    };
    ReadSection(
        u"./housing/HousingMapIndex.ndt", nullptr, u"INDEX", take, kSkipCell, row.map, type, row.faceX, row.faceY);

    for (HousingMap& map : maps)
    {
        // Needs the index rows first, as the folder comes from the map's type. A map without
        // folder or positions is emptied.
        const char* const folder =
            map.map > 0 ? GetMapTypeName(pclLogic->GetMapManager().GetMapType(map.map)) : nullptr;
        if (!folder || !LoadStables(map, folder))
            map = {};
    }
}

HousingMap* cltHousingMapIndex::FindHousingMap(int32_t map)
{
    const auto found = std::ranges::find(maps, map, &HousingMap::map);
    // Unused entries hold map 0, so a search for 0 must not reach them.
    return map <= 0 || found == maps.end() ? nullptr : &*found;
}
