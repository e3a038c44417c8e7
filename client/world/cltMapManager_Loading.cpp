// From a map's number to a loaded map: its world in the engine, its cells, the gates that stand on it.
#include "base/NRoadPointSystem.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NMapFile.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/Texts.h"
#include "game/world/MapTypes.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapClient.h"
#include "game/world/cltMapManager.h"
#include "patcher/NPatch.h"
#include "platform/Prompt.h"
#include "present/NCameraworkManager.h"
#include "ui/CDUIComboBox.h"

#include <cstring>

static constexpr float kUsualView = 80;

// Only notes the number and loads nothing. CreateLoadedMap relies on it to spare the map on which
// the player stands.
bool cltMapManager::SetCurrentMap(int32_t map)
{
    if (!IsIn(map, kMaps))
        return false;
    currentMap = map;
    return true;
}

// Gives 0 for a map that is not loaded, even if the map belongs to a village.
int32_t cltMapManager::GetLoadedMapVillage(int32_t map) const
{
    const cltMapCommon* object = GetMap(map);
    return object ? object->GetVillage() : 0;
}

bool cltMapManager::IsLoadedDungeonMap(int32_t map) const { return GetMap(map) && GetIndunKind(map) > 0; }

bool cltMapManager::IsBusy() const
{
    const NWorldManager* world = GetCurrentWorldManager();
    return world && world->IsBusy();
}

bool cltMapManager::DestroyMap(int32_t map)
{
    // GetMap also guards the index into loaded below.
    if (!GetMap(map))
        return false;
    loaded[map].reset();
    return true;
}

void cltMapManager::DestroyAllMaps()
{
    for (auto& map : loaded)
        map.reset();
}

bool cltMapManager::ClearMapCells(int32_t map)
{
    cltMapCommon* object = GetMap(map);
    if (object)
        object->ClearCellIds();
    return object;
}

// Reads the map file, so the world has to be loaded before. The battlefield's 50 wins over the 55
// of a whole map.
static float BattleFieldOfView(const NWorldManager& world, int32_t worldKind)
{
    const bool isWhole = world.GetMapFile().GetMapTypeValue() == kWholeMap;
    return worldKind == kBattlefieldWorld ? 50 : isWhole ? 55 : kUsualView;
}

// Wide views for two kinds of halls whose walls stand close.
static float FieldOfView(int32_t type)
{
    const auto index = [](const char16_t* key) { return FindMapTypeIndexByKey(key); };
    // The halls are taken as one run of type indexes, so GOGH1 to GOGH6 have to stand together in
    // the type table. With indexes 40 to 45, type 43 gets 110 degrees.
    const int32_t first = index(u"MAP_TYPE_GOGH1"), last = index(u"MAP_TYPE_GOGH6");
    if (first > 0 && type >= first && type <= last)
        return 110;
    const int32_t undergold = index(u"MAP_TYPE_Grimreaper_02_undergold_in");
    return undergold > 0 && type == undergold ? 100 : kUsualView;
}

// Without the map nobody gets on: it is waited for anew, however long other files have taken.
static bool LoadWorldOf(NWorldManager& world, const char* type)
{
    if (NPatch* const patcher = GetPatcher())
        patcher->SetPatience();
    // A type named abc is read from nmap\abc\abc.Map.
    return world.LoadWorld(Format("nmap\\%s\\%s.Map", type, type).c_str());
}

// Loads a map into the field world and puts its gates on it. A bad type or map number is refused
// before anything changes. After a failed LoadWorld the former world is already gone, while the
// map objects in loaded are still the old ones.
bool cltMapManager::LoadMap(cltClient* client, int32_t type, int32_t map, int32_t village)
{
    const char* name = GetMapTypeName(type);
    if (!name || !IsIn(map, kMaps))
        return false;

    // Has to come first: GetCurrentWorldManager here and in CreateLoadedMap refers to the world
    // chosen by this call.
    SetCurrentWorld(kFieldWorld);
    NWorldManager* world = GetCurrentWorldManager();
    if (!world)
        return false;
    world->UnloadWorld();
    if (!LoadWorldOf(*world, name))
    {
        platform::ShowPrompt(u"cltMapManager::LoadMap", Format(u"LoadWorld ErrorServer MapIndex : %d", map));
        return false;
    }
    world->SetShowFog(GetClientConfig().showFog, false);
    world->GetCamera().SetFovDegrees(FieldOfView(type));
    if (NCameraworkManager* cameraWork = client ? &client->GetCameraWork() : nullptr)
        cameraWork->Reset(8);

    if (!CreateLoadedMap(type, map, village, name, kFieldWorld))
        return false;
    // Clears before the gates are put, since clearing afterwards could take their ids off the
    // cells again.
    ClearMapCells(map);
    PutGateObjects(map);
    return true;
}

// Like LoadMap, but for a world chosen by worldKind, without clearing cells or putting gates. The
// cast to unsigned turns a negative worldKind into a huge number, so one comparison refuses both
// ends of the range.
bool cltMapManager::LoadBattleWorldMap(cltClient*, int32_t type, int32_t map, int32_t village, int32_t worldKind)
{
    const char* name = GetMapTypeName(type);
    if (!name || !IsIn(map, kMaps) || uint32_t(worldKind) > kBattlefieldWorld)
        return false;

    SetCurrentWorld(worldKind);
    NWorldManager* world = GetCurrentWorldManager();
    if (!world)
        return false;
    world->UnloadWorld();
    if (!LoadWorldOf(*world, name))
    {
        platform::ShowPrompt(u"cltMapManager::LoadBattleWorldMap", Format(u"LoadWorld Error MapIndex : %d", map));
        return false;
    }
    world->SetShowFog(GetClientConfig().showFog, false);
    world->GetCamera().SetFovDegrees(BattleFieldOfView(*world, worldKind));
    return CreateLoadedMap(type, map, village, name, worldKind);
}

// Needs the world to be loaded already, because the size of the new map object is taken from it.
// An object already held for this map is replaced, except when a world other than the field loads
// the player's current map.
bool cltMapManager::CreateLoadedMap(int32_t type, int32_t map, int32_t village, const char* name, int32_t worldKind)
{
    if (worldKind != kFieldWorld && map == currentMap)
        return true; // the player stands on the same one, which has to stay
    // Characters stand on path cells, two to a terrain cell.
    const CellKey size = GetCurrentWorldManager()->MapSizeInPathCells();
    loaded[map].reset(); // first: the new one takes over the cells
    loaded[map] = MakeOwned<cltMapClient>(map, type, size.x, size.y);
    loaded[map]->SetWorld(uint32_t(worldKind));
    if (worldKind != kBattleWorld)
        loaded[map]->OnMapLoaded(Format("nmap\\%s\\%s", name, name).c_str(), worldKind);
    loaded[map]->SetVillage(village);
    return true;
}

// A type of 0 means the map's own type; another one loads the map with a different look. The map
// itself must have a type in either case, or it counts as missing.
bool cltMapManager::LoadMapByIndex(cltClient* client, int32_t map, int32_t type)
{
    if (GetMapType(map) == 0)
    {
        platform::ShowPrompt(u"cltMapManager::LoadMap", Format(u"There is no map %d", map));
        return false;
    }
    return LoadMap(client, type ? type : GetMapType(map), map, GetMapVillage(map));
}

// Returns 1 when a load was started, whether or not it succeeded, and 0 when the map has no type
// or already stands in the field world. For other worlds it loads anew at each call.
int32_t cltMapManager::EnsureMapLoaded(int32_t map, int32_t worldKind)
{
    const int32_t type = GetMapType(map);
    if (type == 0)
        return 0;
    if (worldKind != kFieldWorld)
    {
        LoadBattleWorldMap(pclClient, type, map, GetMapVillage(map), worldKind);
        return 1;
    }
    if (GetMap(map))
        return 0;
    LoadMap(pclClient, type, map, GetMapVillage(map));
    return 1;
}

// One of two modes is hidden depending on the server: with the several-servers attribute gates of
// mode kOwnServer are left out, without it those of kInterServer.
bool Gate::IsStanding() const
{
    const Mode hidden = pclClient->HasServerAttribute(kServerSeveralServers) ? kOwnServer : kInterServer;
    return IsUsed() && mode != kNowhere && mode != hidden;
}

void cltMapManager::PutGateObjects(int32_t map)
{
    cltMapCommon* object = GetMap(map);
    if (!object || !gates)
        return;
    const int32_t dungeon = GetIndunKind(map);
    for (const Gate& gate : gates->GetGates())
    {
        // In a dungeon the gate's dungeon number decides and its map is ignored, so maps of the
        // same dungeon kind get the same gates. Elsewhere the map number has to match.
        const bool standsHere = dungeon ? gate.source.dungeon == dungeon : gate.source.map == map;
        if (standsHere && gate.IsStanding())
            object->PutFieldObject(gate.source.x, gate.source.y, gate.fieldObject, gate.id);
    }
}

void cltMapManager::BuildMapLinks()
{
    // Cleared before the test for gates, so a manager without gates ends up with no links instead
    // of old ones.
    route.ClearLinks();
    if (!gates)
        return;
    for (const Gate& gate : gates->GetGates())
    {
        // Each gate links one way only; the way back needs a gate of its own.
        if (gate.IsStanding() && gate.id > 0) // maps that are closed by now have their links, too
            route.AddLink(gate.source.ResolveMap(*this), gate.destination.ResolveMap(*this), MapRoute::kOneWay);
    }
}

// Points count from 1, and gaps in the numbering are skipped. One blocked point sets
// roadPointError, and nothing here resets it.
void cltMapManager::CheckRoadPoints(NRoadPointSystem* points)
{
    for (int32_t i = 1; i <= points->GetHighest(); ++i)
        if (const RoadPoint* point = points->GetRoadPoint(i))
            if (cltMapCommon::IsBlockedCell(point->x, point->y, point->map, true))
                roadPointError = true;
}

void cltMapManager::FillHuntMapList(CDUIComboBox* combo, int32_t kind) const
{
    combo->RemoveAllItems();
    // kAll lists closed regions as well; a single kind lists only its open ones. The item's value
    // is the parent map, not the region's index.
    for (const auto& hunt : huntMaps)
        if (hunt && (kind == HuntMap::kAll || (hunt->kind == kind && hunt->isOpen)))
            combo->AddTextItem(GetText_Gate(hunt->nameText), hunt->parentMap);
}
