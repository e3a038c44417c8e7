#include "base/Strings.h"
#include "core/Format.h"
#include "game/cltClient.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapManager.h"

#include <cstdlib>

// An arrow that every language reads. Rows are counted from the north.
static const char16_t* WayFrom(Point village, Point place)
{
    static constexpr const char16_t* arrows[3][3] = { { u"↖", u"↑", u"↗" }, { u"←", u"", u"→" }, { u"↙", u"↓", u"↘" } };
    const Point way{ place.x - village.x, place.y - village.y };
    const auto step = [](int32_t along, int32_t across) {
        return 2 * std::abs(along) <= std::abs(across) ? 1 : along < 0 ? 0 : 2;
    };
    return arrows[step(way.y, way.x)][step(way.x, way.y)];
}

// "Ashgrove (258, 262)" in a village, "Ashgrove ↗" in the land around it. Who is in a house or a dungeon is found at
// its door.
void cltClient::GetMapPositionText(int32_t map, int32_t x, int32_t y, char16_t (&out)[128])
{
    char16_t title[100];
    const cltMapManager& maps = GetMapManager();
    const cltVillageManager& villages = GetVillageManager();
    const bool isInside = !maps.IsReturnPoint(map) && (maps.GetParentMap(map) > 0 || maps.GetIndunKind(map) > 0);
    int32_t outside = 0, doorX = 0, doorY = 0;
    if (isInside && maps.FindReturnPosition(map, x, outside, doorX, doorY))
    {
        map = outside;
        x = doorX;
        y = doorY;
    }
    const cltVillageInfo* const nearest = villages.GetVillageInfo(villages.FindNearestVillage(map, x, y));
    const bool isAround =
        !villages.GetVillageInfo(maps.GetMapVillage(map)) && nearest && nearest->GetGate().outerMap == map;
    if (!maps.MakeMapTitle(isAround ? maps.FindMapByVillage(nearest->GetUnique()) : map, title, false, false))
        return;
    if (!x && !y) // nobody has said where
        CopyText(out, std::size(out), title);
    else if (isAround)
        FormatTo(out, u"%s %s", title, WayFrom({ nearest->GetGate().x, nearest->GetGate().y }, { x, y }));
    else
        FormatTo(out, u"%s (%d, %d)", title, x, y);
}
