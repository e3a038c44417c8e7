/*
 * Reads the world map's table into a list of regions. The table reader fills one reused row and a
 * few text buffers, and a callback then decides row by row whether a copy joins the list.
 */
#include "dialogs/map/WorldMapRegion.h"

#include "base/ReadTable.h"
#include "core/Case.h"
#include "core/Format.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/world/cltMapManager.h"

#include <algorithm>
#include <iterator>

std::vector<WorldMapRegion> LoadWorldMapRegions()
{
    // The order is that of WorldMapRegion::Kind, since the index of the matching key is cast to
    // the kind: WORLDMAP at index 1 becomes kWorld. A row with another key is dropped.
    static constexpr struct
    {
        const char16_t* key;
        int32_t max;
    } kinds[] = { { u"EARTHMAP", 2 }, { u"WORLDMAP", 10 }, { u"KESTROSMAP", 3 } };
    std::vector<WorldMapRegion> regions;
    WorldMapRegion row;
    char16_t key[64], name[256], enabled[16], texture[260];
    int32_t forMasters;
    const auto add = [&]
    {
        const auto kind = std::ranges::find_if(kinds, [&](const auto& one) { return EqualNoCase(one.key, key); });
        if (kind == std::end(kinds))
            return;
        row.kind = WorldMapRegion::Kind(kind - std::begin(kinds));
        // Only regions already kept count towards the limit, so a map that is not open uses up no
        // place. Rows of the earth skip the map check.
        if (std::ranges::count(regions, row.kind, &WorldMapRegion::kind) >= kind->max ||
            (row.kind != WorldMapRegion::kEarth && !pclClient->GetMapManager().IsMapOpen(row.map)))
            return;
        row.name = name;
        row.isEnabled = std::u16string_view(enabled) == u"TRUE";
        row.isBetweenServers = forMasters > 0;
        // The cell holds a pattern that takes the language's folder.
        row.highlightFile = Format(std::u16string_view(texture), GetLanguageFolder());
        regions.push_back(row);
    };
    ReadTable(u"DUI/Data/WorldMap/WorldMapData.ndt", nullptr, add, key, row.map, name, enabled, row.cells.width,
        row.cells.height, row.highlight.left, row.highlight.top, row.highlight.right, row.highlight.bottom,
        row.area.left, row.area.top, row.area.right, row.area.bottom, texture, row.highlightPart.width,
        row.highlightPart.height, forMasters, row.picture.left, row.picture.top, row.picture.right, row.picture.bottom);
    return regions;
}
