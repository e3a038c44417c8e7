/*
 * Keeps a flat list of where the townspeople of the current side stand, so that a search need not
 * walk the groups. SetSide loads the groups and then rebuilds the list, and AddLocation decides
 * what gets in. The searches by kind and by map read this list, while FindGroupPlace asks the
 * groups themselves and so finds monsters too. When groups change in another way, the list stays
 * old until RebuildLocations runs.
 */
#include "game/world/cltNPCManagerClient.h"

#include "base/Strings.h"
#include "game/char/Lookups.h"
#include "game/dungeon/cltIndunMangerClient.h"

#include <algorithm>

void cltNPCManagerClient::SetSide(int32_t side)
{
    if (side == currentSide)
        return;
    currentSide = side;
    // The list is built from the loaded groups, so loading has to come first. It frees the groups
    // of both sides, and pointers from GetGroup do not outlive it.
    LoadGroups(side, true);
    RebuildLocations();
}

void cltNPCManagerClient::RebuildLocations()
{
    locations.clear();
    ForEachGroup(currentSide,
        [&](const NPCGroup& group)
        {
            // Only the first member stands for its group on the list.
            if (!group.members.empty())
                AddLocation(group.members[0].kind, group.map, group.x, group.y, group.minimapText);
            return true;
        });
    pclLogic->GetIndunManager().AddDungeonNPCLocations(*this);
}

bool cltNPCManagerClient::AddLocation(int32_t kind, int32_t map, int32_t x, int32_t y, int32_t minimapText)
{
    const cltKindInfo* const info = FindKindInfo(kind);
    // Characters that walk about are refused, since a fixed cell would soon be wrong for them. The
    // limit of 600 also covers the dungeons' entries, which are added last.
    if (locations.size() >= kLocations || !info || !info->IsAvailable() || !info->HasAtbFlag(KindFlag::SYSTEMNPC) ||
        info->HasAtbFlag(KindFlag::MOVE) || !info->GetEtcFlag2())
        return false;
    locations.push_back({ int16_t(map), int16_t(x), int16_t(y), kind, minimapText });
    return true;
}

bool cltNPCManagerClient::FindNPCLocation(int32_t kind, int32_t& map, int32_t& x, int32_t& y) const
{
    // A kind may be listed several times; the first entry wins. If there is none, the outputs stay
    // untouched.
    const auto found = std::ranges::find(locations, kind, &NPCLocation::kind);
    if (found == locations.end())
        return false;
    map = found->map;
    x = found->x;
    y = found->y;
    return true;
}

bool cltNPCManagerClient::FindGroupPlace(int32_t kind, int32_t& map, int32_t& x, int32_t& y) const
{
    const std::vector<NPCGroupPlace> places = ListMapsWithKind(currentSide, kind, 1);
    if (places.empty())
        return false;
    map = places[0].map;
    x = places[0].x;
    y = places[0].y;
    return true;
}

std::vector<NPCLocation> cltNPCManagerClient::ListLocationsOnMap(int32_t map, uint64_t kindFlags, size_t max) const
{
    std::vector<NPCLocation> found;
    for (const NPCLocation& location : locations)
        if (const cltKindInfo* const info = location.map == map ? FindKindInfo(location.kind) : nullptr;
            info && info->HasAtbFlag(kindFlags) && found.size() < max)
            found.push_back(location);
    return found;
}

std::vector<NPCListEntry> cltNPCManagerClient::FillNPCListOfMap(int32_t map, size_t max) const
{
    std::vector<NPCListEntry> list;
    for (const NPCLocation& location : ListLocationsOnMap(map, uint64_t(KindFlag::SYSTEMNPC), max))
    {
        std::u16string name(Left(FindKindName(location.kind), 255));
        std::ranges::replace(name, u'-', u' ');
        list.push_back({ location.x, location.y, location.kind, location.minimapText, std::move(name) });
    }
    return list;
}
