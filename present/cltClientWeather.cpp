/*
 * Picks the atmosphere for the place where the player is and hands it to the world concerned. The
 * constructor reads three tables: areas, dungeon zones and weather names. Action runs Update at
 * intervals, and Update goes through the special cases before the plain map. The server's area
 * state is only stored on arrival; the next Update on a map with areas looks it up through
 * FindArea and keeps the result in currentArea, which a battle begun there goes on using.
 */
#include "present/cltClientWeather.h"

#include "base/NProfiler.h"
#include "base/ReadTable.h"
#include "core/Utf.h"
#include "engine/scene/NAtmosphereManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/league/cltDAVClient.h"
#include "game/world/cltMapManager.h"
#include "platform/File.h"

#include <algorithm>
#include <cstring>

static constexpr int32_t kWeathers = 95;

cltClientWeather::cltClientWeather()
{
    LoadAreas();
    LoadZones();
    LoadNames();
}

void cltClientWeather::LoadAreas()
{
    const auto bytes = platform::ReadFile(u"NMap/MapWeatherArea.dat");
    uint32_t count = 0;
    if (!bytes || bytes->size() < sizeof count)
        return;
    // The file is a 4-byte count followed by records of 24 bytes. The count is capped by kAreas
    // and by what the file holds: 52 bytes with a count of 5 give 2 areas.
    std::memcpy(&count, bytes->data(), sizeof count);
    areas.resize(std::min({ size_t(count), kAreas, (bytes->size() - sizeof count) / sizeof(Area) }));
    std::memcpy(areas.data(), bytes->data() + sizeof count, areas.size() * sizeof(Area));
}

void cltClientWeather::LoadZones()
{
    // One zone serves as the buffer for the rows, and each row is stored as a copy of it.
    Zone zone;
    ReadSection(
        Format(u"LANG/%s/indun/IndunWeather.ndt", GetLanguageFolder()), nullptr, u"weather",
        [&] { zones.push_back(zone); }, zone.map, zone.tiles.left, zone.tiles.right, zone.tiles.top, zone.tiles.bottom,
        zone.preset);
}

void cltClientWeather::LoadNames()
{
    char16_t name[32];
    ReadTable(
        u"NAtmosphere/Weather.ndt", nullptr,
        [&]
        {
            // The position in the table is the weather's number, from 0. The 95th name answers
            // false to end the reading.
            names.emplace_back(name);
            return names.size() < kWeathers;
        },
        name);
}

const std::u16string* cltClientWeather::GetWeatherName(int32_t weather) const
{
    return weather >= 0 && size_t(weather) < names.size() ? &names[size_t(weather)] : nullptr;
}

// --- Where the player is ---------------------------------------------------------------------------------------------

const char* cltClientWeather::FindZonePreset(int32_t map) const
{
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return nullptr;
    const int32_t x = self->GetMapX(), y = self->GetMapY();
    // The first match wins where zones overlap. Update passes a dungeon kind as map, not a map
    // index.
    const auto found = std::ranges::find_if(zones,
        [&](const Zone& zone)
        {
            return zone.map == map && zone.tiles.left <= x && x <= zone.tiles.right && zone.tiles.top <= y &&
                   y <= zone.tiles.bottom;
        });
    return found == zones.end() ? nullptr : found->preset;
}

int32_t cltClientWeather::FindArea(int32_t x, int32_t y) const
{
    const int32_t map = pclClient->GetMapManager().GetCurrentMapIndex();
    const auto found = std::ranges::find_if(areas,
        [&](const Area& area)
        {
            // Right and lower edges lie outside an area, unlike those of a zone: 10 to 20 ends
            // with tile 19 here. The slot check keeps the index into state within its bounds.
            return area.slot >= 0 && size_t(area.slot) < kAreas && area.map == map && area.left <= x &&
                   x < area.right && area.top <= y && y < area.bottom;
        });
    // Slot 3 reads state[103].
    return found == areas.end() ? kNoArea : state[kAreas + size_t(found->slot)];
}

// --- What it sees ----------------------------------------------------------------------------------------------------

void cltClientWeather::Apply(uint32_t world, const char* preset) const
{
    constexpr float blendSeconds = 5;
    // No preset, or one spelled NULL, keeps the present atmosphere. The first one in a world is
    // set with no blend time, later ones with 5 seconds.
    const bool isNamed = preset && std::string_view(preset) != "NULL";
    if (NWorldManager* const where = isNamed ? GetWorldManager(world) : nullptr)
        where->GetAtmospheres().ChangeAtmosphere(preset, where->GetAtmospheres().GetCurrent() ? blendSeconds : 0);
}

void cltClientWeather::ApplyWeather(uint32_t world, int32_t weather, int32_t map) const
{
    const std::u16string* const name = GetWeatherName(weather);
    // The UTF-8 string is a temporary that lives until Apply returns. A number without a name,
    // such as kNoArea, falls back on the map's atmosphere.
    Apply(world, name ? ToUtf8(*name).c_str() : pclClient->GetMapManager().GetAtmosphere(map));
}

void cltClientWeather::SetAreaState(std::span<const std::byte, kAreaStateSize> newState)
{
    static_assert(sizeof state == kAreaStateSize);
    std::memcpy(state.data(), newState.data(), sizeof state);
}

void cltClientWeather::Update()
{
    const cltCharClient* const self = FindOwnChar();
    const cltMapManager& maps = pclClient->GetMapManager();
    // This case comes first because it does not need the player's character, which the cases below
    // depend on.
    if (!pclClient->IsInWorld() && GetCurrentWorldIndex() == kBattleWorld) // the fight behind the login
        return ApplyMapPreset(pclClient->GetBattleManager().GetRoom(0)->map.mapType);
    const int32_t map = self ? self->GetMapIndex() : -1;
    if (map < 0)
        return;
    const bool inRoom = self->GetBattleRoomIndex() >= 0, hasAreas = maps.IsReturnPoint(map);
    if (inRoom && IsInDAVBattle()) // it has a map of its own
        return ApplyMapPreset(pclClient->GetBattleManager().GetRoom(0)->map.first);
    if (!self->IsInBattle() && hasAreas)
    {
        currentArea = FindArea(self->GetMapX(), self->GetMapY());
        return ApplyWeather(kFieldWorld, currentArea, map);
    }
    const uint32_t world = inRoom ? kBattleWorld : self->IsInBattle() ? kBattlefieldWorld : kFieldWorld;
    if (world == kBattlefieldWorld) // a battlefield has a map of its own
        return Apply(world, maps.GetAtmosphere(FieldRoom().GetRoomDef().map));
    if (maps.GetIndunKind(map) > 0)
    {
        const char* const zone = FindZonePreset(maps.GetIndunKind(map));
        return Apply(world, zone ? zone : maps.GetAtmosphere(map));
    }
    // The position is not searched again during the fight; currentArea is what the field case
    // above found last.
    if (inRoom && hasAreas) // it rains on a battle as it does round it
        return ApplyWeather(world, currentArea, map);
    Apply(world, maps.GetAtmosphere(map));
    currentArea = 0;
}

void cltClientWeather::ApplyMapPreset(int32_t battleMap)
{
    const cltMapManager& maps = pclClient->GetMapManager();
    // While the maps are busy, or where no map is found, the present atmosphere stays.
    const int32_t map = battleMap >= 0 && !maps.IsBusy() ? maps.FindMapByBattleMap(battleMap) : -1;
    if (map < 0 || GetCurrentWorldIndex() == kBattlefieldWorld)
        return;
    Apply(kBattleWorld, maps.GetAtmosphere(map));
    currentArea = 0;
}

void cltClientWeather::Action()
{
    PROFILE("cltClientWeather::Action");
    constexpr uint32_t pause = 100; // milliseconds
    const uint32_t now = pclClient->GetClock();
    // Unsigned subtraction survives the wrap of the clock: from 4294967290 to 20 it gives 26.
    if (now - lastUpdate <= pause)
        return;
    lastUpdate = now;
    Update();
}

const char16_t* cltClient::GetWeatherName(int32_t weather) const
{
    const std::u16string* const name = GetWeather().GetWeatherName(weather);
    return name ? name->c_str() : nullptr;
}
