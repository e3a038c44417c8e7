/*
 * Keeps the remembered places and answers questions about them. Each method checks the index
 * first, so a wrong one changes nothing and gives false, 0 or -1. Whether a place is in use
 * follows from its position alone; names and levels of its map are looked up in the map manager
 * when asked for.
 */
#include "client/managers/FavoritePlaceList.h"

#include "client/cltClient.h"
#include "core/Format.h"
#include "game/common/Texts.h"
#include "game/world/MapRecord.h"
#include "game/world/cltMapManager.h"
#include "ui/CDialogInterface.h"

static bool IsPlace(int32_t index) { return index >= 0 && index < FavoritePlaceList::kSize; }

// Any part of the position that is not 0 makes the place count as used: map 0 with x 5 gives 2,
// all zeros give 0. The state stored in Place is not read.
int32_t FavoritePlaceList::GetState(int32_t index) const
{
    constexpr int32_t inUse = 2, free = 0, noPlace = -1;
    if (!IsPlace(index))
        return noPlace;
    const MapPosition& at = places[index].position;
    return at.map || at.x || at.y ? inUse : free;
}

// 0 comes back for a wrong index as well as for a free place; GetState tells them apart.
int32_t FavoritePlaceList::GetMap(int32_t index) const { return IsPlace(index) ? places[index].position.map : 0; }

// On false x and y keep what the caller had in them.
bool FavoritePlaceList::GetPosition(int32_t index, int32_t& x, int32_t& y) const
{
    if (!IsPlace(index))
        return false;
    x = places[index].position.x;
    y = places[index].position.y;
    return true;
}

bool FavoritePlaceList::GetName(int32_t index, char16_t (&out)[51]) const
{
    if (IsPlace(index))
        CopyText(out, std::size(out), places[index].name);
    return IsPlace(index);
}

void FavoritePlaceList::SetName(int32_t index, const char16_t* name)
{
    if (IsPlace(index))
        CopyText(places[index].name, std::size(places[index].name), name);
}

// A place without a name is called by where it lies.
void FavoritePlaceList::Set(int32_t index, const Place& place)
{
    if (!IsPlace(index))
        return;
    places[index] = place;
    // Ends the name at its last element before it is read below, since a name that fills the whole
    // array would have no end.
    places[index].name[std::size(place.name) - 1] = 0;
    // A free place keeps its empty name.
    if (GetState(index) > 0 && !*places[index].name)
        MakeDefaultName(place.position.map, place.position.x, place.position.y, places[index].name);
}

void FavoritePlaceList::Clear(int32_t index)
{
    if (IsPlace(index))
        places[index] = {};
}

bool FavoritePlaceList::GetLevels(int32_t index, int32_t& lowest, int32_t& highest) const
{
    const cltMapManager* const maps = pclClient->GetMapManager();
    // The map has to be defined, which also keeps a place with an unknown map from giving levels.
    if (!IsPlace(index) || !maps || !maps->IsDefinedMap(places[index].position.map))
        return false;
    lowest = maps->GetLevelLimit(places[index].position.map);
    highest = maps->GetRecommendedLevel(places[index].position.map);
    return true;
}

namespace
{
    struct MapNames
    {
        std::u16string area, map; // the map's is empty where it is the area's
    };

    bool FindNames(int32_t map, MapNames& names)
    {
        const cltMapManager* const maps = pclClient->GetMapManager();
        if (!maps || !maps->IsDefinedMap(map))
            return false;
        const HuntMap* const region = maps->FindHuntMapByMap(maps->GetParentMap(map));
        names.map = maps->GetMapName(map);
        // Without an open region the map's own name serves as the area, and the next test then
        // empties the map's, so it is not shown twice.
        names.area = region && region->isOpen ? std::u16string(GetText_Gate(region->nameText)) : names.map;
        if (names.map == names.area)
            names.map.clear();
        return true;
    }
}

// capacity counts characters and holds for both buffers, so each must have at least that many.
bool FavoritePlaceList::GetMapNames(int32_t index, char16_t* area, char16_t* map, int32_t capacity) const
{
    MapNames names;
    if (!IsPlace(index) || !FindNames(places[index].position.map, names))
        return false;
    CopyText(area, size_t(capacity), names.area.c_str());
    CopyText(map, size_t(capacity), names.map.c_str());
    return true;
}

void FavoritePlaceList::MakeDefaultName(int32_t map, int32_t x, int32_t y, char16_t (&out)[51])
{
    MapNames names;
    // Gives "[Area]Map x:10 y:20", or "[Map] x:10 y:20" where both names are the same. For an
    // unknown map out is left as it was.
    if (FindNames(map, names))
        FormatTo(out, u"[%s]%s x:%d y:%d", names.area, names.map, x, y);
}

void FavoritePlaceList::RefreshPage()
{
    constexpr int32_t personDlg = 140;
    // A hidden or absent dialog is left alone.
    if (CDialogInterface* const dialog = pclClient->GetDialog(personDlg); dialog && dialog->IsVisible())
        dialog->Refresh();
}
