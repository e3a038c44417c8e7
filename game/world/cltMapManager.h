// What is known of the world's 4,200 maps, and the owner of all that hangs off a map index: gates, event maps, hunt
// maps and the maps loaded now. One for the whole run, made by the common logic. Outside 0..4199 every query gives its
// neutral answer.
#pragma once

#include "game/world/MapPosition.h"

#include <cstdint>
#include <vector>

class CDUIComboBox;
class NRoadPointSystem;
class cltClient;
class cltEventMapManagerClient;
class cltGateManager;
class cltMapCommon;
class cltVillageManager;
struct HuntMap;
struct MapRecord;
struct WarpRecord;

class cltMapManager
{
public:
    cltMapCommon* GetMap(int32_t map);
    const char16_t* GetMapName(int32_t map) const;
    bool MakeMapTitle(int32_t map, char16_t* out, bool village, bool asTemplate) const;
    cltMapCommon* GetCurrentMap() const;
    int32_t GetCurrentMapIndex() const;
    bool SetCurrentMap(int32_t map);
    MapRecord* GetMapRecord(int32_t map);
    int32_t FindMapByVillage(int32_t village) const;
    int32_t FindMapByName(const char16_t* name) const;
    int32_t FindMapByTitle(const char16_t* title) const;
    int32_t FindMapByBattleMap(int32_t number) const;
    int32_t FindContinent(const char16_t* name) const;
    bool ResolveLinkedMap(int32_t& map) const;
    void ListMapsWithParent(int32_t parent, std::vector<int32_t>& list) const;
    bool IsSpecialMap(int32_t map) const;
    int32_t GetFirstMapOfIndunKind(int32_t dungeon) const;
    int32_t GetIndunKindOfDungeon(int32_t dungeon) const;
    bool FindReturnPosition(int32_t map, int32_t value, int32_t& outMap, int32_t& x, int32_t& y) const;
    bool FindGateCellBetween(int32_t from, int32_t to, int32_t& x, int32_t& y) const;
    bool MakeReturnWarp(int32_t gate, WarpRecord& out) const;
    bool LoadMap(cltClient* client, int32_t type, int32_t map, int32_t village);
    bool LoadMapByIndex(cltClient* client, int32_t map, int32_t type);
    bool LoadBattleWorldMap(cltClient* client, int32_t type, int32_t map, int32_t village, int32_t worldKind);
    int32_t EnsureMapLoaded(int32_t map, int32_t worldKind);
    void DestroyMap(int32_t map);
    void DestroyAllMaps();
    void ClearMapCells(int32_t map);
    void PutGateObjects(int32_t map);
    void BuildMapLinks();
    void LoadAllMaps();
    void CheckRoadPoints(NRoadPointSystem* points);
    int32_t GetLoadedMapVillage(int32_t map) const;
    bool IsLoadedDungeonMap(int32_t map) const;
    cltEventMapManagerClient* GetEventMapManager() const;
    cltGateManager* GetGateManager() const;
    bool IsBusy() const;
    int32_t GetWorldMapStep() const;
    void SetWorldMapStep(int32_t step);
    HuntMap* GetHuntMap(int32_t index) const;
    HuntMap* FindHuntMapByMap(int32_t parentMap) const;
    bool IsHuntMapOpen(int32_t map) const;
    void SetHuntMapState(int32_t map, int32_t value, bool on);
    void FillHuntMapList(CDUIComboBox* combo, int32_t kind) const;
    int32_t GetLevelLimit(int32_t map) const;
    int32_t GetRecommendedLevel(int32_t map) const;
    int32_t GetMapExtraValue(int32_t map) const;
    bool IsReturnPoint(int32_t map) const;
    int32_t GetMapType(int32_t map) const;
    int32_t GetMapVillage(int32_t map) const;
    int32_t GetParentMap(int32_t map) const;
    const char* GetAtmosphere(int32_t map) const;
    int32_t GetBattleMapNumber(int32_t map) const;
    bool IsMapOpen(int32_t map) const;
    int32_t GetIndunKind(int32_t map) const;
    int32_t GetAccessKind(int32_t map) const;
    bool IsRestrictedMap(int32_t map) const;
    bool IsColosseumMap(int32_t map) const;
    bool IsDefinedMap(int32_t map) const;
    int32_t GetMapGroup(int32_t map) const;
    int32_t GetContinent(int32_t map) const;
    MapPosition GetStartPoint(int32_t map) const;
    int32_t GetMapBuffKind(int32_t map) const;
    int32_t GetBattleMusicSet(int32_t map) const;
    bool HasMapFlag(int32_t map, uint32_t bits) const;
    bool CanWarpTo(int32_t mapOrVillage) const;
    bool HasHousingButton(int32_t map) const;
    bool CanEnterHouse(int32_t map) const;
    bool IsSmallMap3(int32_t map) const;
};

const char* GetMapTypeName(int32_t type);
int32_t FindMapTypeIndexByKey(const char16_t* key);
int32_t FindMapTypeIndexByName(const char* name);
