/*
 * Keeps a fixed number of favorite places, each with a map, a position and a name, and answers
 * questions about them by index. An index outside the list is harmless: getters return an empty
 * result or false, setters change nothing. Set gives a nameless place a default name, built from
 * the map titles and hunting regions of cltMapManager. Changes do not show by themselves;
 * RefreshPage brings the open windows up to date.
 */
#include "game/world/FavoritePlaceList.h"

#include "core/Format.h"
#include "dialogs/community/CFFavoriteMainDlg.h"
#include "dialogs/map/CFWorldMapDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/world/MapRecord.h"
#include "game/world/cltMapManager.h"

static bool IsPlace(int32_t index) { return index >= 0 && index < FavoritePlaceList::kSize; }

// One value other than 0 among map, x and y makes a place used. The name does not count, so
// SetName on a cleared place leaves it free.
int32_t FavoritePlaceList::GetState(int32_t index) const
{
    if (!IsPlace(index))
        return kNone;
    const FavoritePlace& place = places[size_t(index)];
    return place.map || place.x || place.y ? kUsed : kFree;
}

int32_t FavoritePlaceList::GetMap(int32_t index) const { return IsPlace(index) ? places[size_t(index)].map : 0; }

// A free place inside the list also returns true, so GetState has to tell whether the position
// means anything. On false, x and y keep their values.
bool FavoritePlaceList::GetPosition(int32_t index, int32_t& x, int32_t& y) const
{
    if (!IsPlace(index))
        return false;
    x = places[size_t(index)].x;
    y = places[size_t(index)].y;
    return true;
}

// The view points into the list's own storage and must not be kept across a change of that place.
std::u16string_view FavoritePlaceList::GetName(int32_t index) const
{
    return IsPlace(index) ? std::u16string_view(places[size_t(index)].name) : std::u16string_view();
}

bool FavoritePlaceList::SetName(int32_t index, std::u16string_view name)
{
    if (IsPlace(index))
        places[size_t(index)].name = name;
    return IsPlace(index);
}

// A place without a name is called by where it lies.
void FavoritePlaceList::Set(int32_t index, const FavoritePlace& from)
{
    if (!IsPlace(index))
        return;
    FavoritePlace& place = places[size_t(index)];
    place = from;
    // GetState reads the stored place, so the copy has to come first. If the map has no title, the
    // default name is empty too.
    if (GetState(index) == kUsed && place.name.empty())
        place.name = MakeDefaultName(place.map, place.x, place.y);
}

void FavoritePlaceList::Clear(int32_t index)
{
    if (IsPlace(index))
        places[size_t(index)] = {};
}

bool FavoritePlaceList::GetLevels(int32_t index, int32_t& lowest, int32_t& highest) const
{
    const cltMapManager& maps = pclClient->GetMapManager();
    const int32_t map = GetMap(index);
    if (!IsPlace(index) || !maps.IsDefinedMap(map))
        return false;
    lowest = maps.GetLevelLimit(map);
    highest = maps.GetRecommendedLevel(map);
    return true;
}

// A region may stand in several entries, some of them closed.
static const HuntMap* FindOpenRegion(const cltMapManager& maps, int32_t map)
{
    for (int32_t i = 0; i < cltMapManager::kHuntMaps; i++)
        if (const HuntMap* const region = maps.GetHuntMap(i);
            region && region->isOpen && region->parentMap == maps.GetParentMap(map))
            return region;
    return nullptr;
}

bool FavoritePlaceList::FindMapNames(int32_t map, Names& names)
{
    const cltMapManager& maps = pclClient->GetMapManager();
    char16_t title[100];
    if (!maps.IsDefinedMap(map) || !maps.MakeMapTitle(map, title, false, false))
        return false;
    // The area is the open region that shares the map's parent. Without one the title stands for
    // both, and the map's name is then emptied so that it does not appear twice.
    const HuntMap* const region = FindOpenRegion(maps, map);
    names.map = title;
    names.area = region ? std::u16string(GetText_Gate(region->nameText)) : names.map;
    if (names.map == names.area)
        names.map.clear();
    return true;
}

bool FavoritePlaceList::GetMapNames(int32_t index, Names& names) const
{
    return IsPlace(index) && FindMapNames(GetMap(index), names);
}

// Area A and map B at 10, 20 give "[A]B x:10 y:20"; if both names are the same, "[A] x:10 y:20".
std::u16string FavoritePlaceList::MakeDefaultName(int32_t map, int32_t x, int32_t y)
{
    Names names;
    return FindMapNames(map, names) ? Format(u"[%s]%s x:%d y:%d", names.area, names.map, x, y) : std::u16string();
}

// Touches only windows that are already open and opens none.
void FavoritePlaceList::RefreshPage()
{
    if (auto* const person = FindOpenDialog<CFPersonalInfoDlg>())
        person->GetFavorites()->RefreshList();
    if (auto* const map = pclClient->GetDialog<CFWorldMapDlg>())
        map->RefreshFavorites();
}
