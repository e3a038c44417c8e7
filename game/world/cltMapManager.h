// What is known of the world's 4,200 maps, and the owner of all that hangs off a map's number: gates, event maps, hunt
// maps and the maps loaded now. One for the whole run, made by the common logic. Outside 0..4199 every question gets
// its neutral answer.
#pragma once

#include "core/Owned.h"
#include "engine/world/MapRoute.h"
#include "game/world/MapRecord.h"

#include <array>
#include <memory>
#include <vector>

class CDUIComboBox;
class cltClient;
class cltEventMapManagerClient;
class cltGateManager;
class cltMapCommon;
class cltVillageManager;
class NRoadPointSystem;
struct WarpRecord;

// A raised maximum of a group of maps; written by the server's buff messages.
struct MapGroupValue
{
    int32_t words[3] = {};

    int32_t GetMaximumPercent() const { return words[1] & 0xFFFF; }
    bool IsActive() const { return words[2] > 0; }
};

class cltMapManager
{
public:
    static constexpr int32_t kMaps = 4200;
    static constexpr int32_t kIndunKinds = 300;
    static constexpr int32_t kHuntMaps = 150;
    static constexpr int32_t kMapGroups = 100;

    explicit cltMapManager(const cltVillageManager* villages);
    ~cltMapManager();

    void Init(); // gates and every table; a table that fails shows its own box

    cltEventMapManagerClient& GetEventMapManager() const { return *eventMaps; }
    cltGateManager& GetGateManager() const { return *gates; }
    MapRoute& GetRoute() { return route; }
    MapGroupValue* GetMapGroupValue(int32_t group) { return IsIn(group, kMapGroups) ? &groupValues[group] : nullptr; }
    int32_t GetWorldMapStep() const { return worldMapStep; } // transparency that the world maps keep, 0..4
    void SetWorldMapStep(int32_t step) { worldMapStep = step; }

    // --- What the tables say -----------------------------------------------------------------------------------------

    MapRecord* GetMapRecord(int32_t map) { return IsIn(map, kMaps) ? &records[map] : nullptr; }
    const MapRecord* GetMapRecord(int32_t map) const { return IsIn(map, kMaps) ? &records[map] : nullptr; }
    const char16_t* GetMapName(int32_t map) const; // null outside
    // At most 100 characters. With a village the number is the village's. The template adds the levels.
    bool MakeMapTitle(int32_t map, char16_t* out, bool village, bool withTemplate) const;

    int32_t GetLevelLimit(int32_t map) const { return Get(map, &MapRecord::levelLimit, 0); }
    int32_t GetRecommendedLevel(int32_t map) const { return Get(map, &MapRecord::recommendedLevel, 0); }
    int32_t GetMapExtraValue(int32_t map) const { return Get(map, &MapRecord::column13, -1); }
    int32_t GetMapType(int32_t map) const { return Get(map, &MapRecord::type, 0); }
    int32_t GetMapVillage(int32_t map) const { return Get(map, &MapRecord::village, -1); }
    int32_t GetParentMap(int32_t map) const { return Get(map, &MapRecord::parentMap, 0); }
    int32_t GetIndunKind(int32_t map) const { return Get(map, &MapRecord::indunKind, -1); }
    int32_t GetAccessKind(int32_t map) const { return Get(map, &MapRecord::accessKind, 0); }
    int32_t GetMapGroup(int32_t map) const { return Get<int32_t>(map, &MapRecord::group, 255); }
    int32_t GetContinent(int32_t map) const { return Get<int32_t>(map, &MapRecord::continent, -1); }
    int32_t GetMapBuffKind(int32_t map) const { return Get(map, &MapRecord::buffKind, 215); }
    int32_t GetBuffEventKey(int32_t map) const { return Get(map, &MapRecord::column39, 0); }
    int32_t GetMusicSet(int32_t map) const { return Get(map, &MapRecord::musicSet, -1); } // -1: the first
    int32_t GetBattleMusicSet(int32_t map) const { return Get(map, &MapRecord::battleMusicSet, 0); }
    MapPosition GetStartPoint(int32_t map) const { return Get(map, &MapRecord::startPoint, MapPosition()); }
    const char* GetAtmosphere(int32_t map) const; // a preset's name, "NULL" for none
    bool IsReturnPoint(int32_t map) const { return Get(map, &MapRecord::isReturnPoint, false); }
    bool IsMapOpen(int32_t map) const { return Get(map, &MapRecord::isOpen, false); }
    bool IsRestrictedMap(int32_t map) const { return Get(map, &MapRecord::isRestricted, false); }
    bool IsColosseumMap(int32_t map) const { return Get(map, &MapRecord::isColosseum, false); }
    bool IsDefinedMap(int32_t map) const { return Get(map, &MapRecord::isDefined, false); }
    bool HasMapFlag(int32_t map, MapFlag bits) const { return HasAny(Get(map, &MapRecord::flags, MapFlag()), bits); }
    int32_t GetStayTime(int32_t map) const { return Get(map, &MapRecord::stayTime, 0); } // seconds; 0: no limit
    bool HasWaves(int32_t map) const { return Get(map, &MapRecord::hasWaves, false); }
    // No reader names the columns of these five; they are the likeliest of the unnamed ones.
    int32_t GetMapMarkBit(int32_t map) const { return Get(map, &MapRecord::column30, -1); } // -1: cannot be found
    bool CanWarpTo(int32_t map) const { return Get(map, &MapRecord::column42, false); }
    bool HasHousingButton(int32_t map) const { return !Get(map, &MapRecord::column35, true); }
    bool CanEnterHouse(int32_t map) const { return Get(map, &MapRecord::column36, false); }
    bool IsSmallMap3(int32_t map) const { return Get(map, &MapRecord::column37, false); }

    int32_t FindMapByVillage(int32_t village) const; // -1 when there is none, as for the next three
    int32_t FindMapByName(const char16_t* name) const;
    int32_t FindMapByTitle(const char16_t* title) const;
    int32_t FindMapByBattleMap(int32_t number) const;
    int32_t FindContinent(const char16_t* name) const; // 0..9, -1
    int32_t GetContinentChatLevel(int32_t map) const;  // from it on people speak to all of its continent
    bool ResolveLinkedMap(int32_t& map) const;         // the map that stands for this one
    void ListMapsWithParent(int32_t parent, std::vector<int32_t>& list) const;
    bool IsSpecialMap(int32_t map) const;
    int32_t GetFirstMapOfIndunKind(int32_t dungeon) const
    {
        return IsIn(dungeon, kIndunKinds) ? firstMapOfIndun[dungeon] : -1;
    }
    // A dungeon has a map for each company in it, all alike: ways, people and quests know the first. Others stand for
    // themselves.
    int32_t GetFirstAlike(int32_t map) const;
    bool AreAlike(int32_t map, int32_t other) const;      // a place on the one is the same place on the other
    int32_t GetIndunKindOfDungeon(int32_t dungeon) const; // who may enter: MapAccess, -1

    HuntMap* GetHuntMap(int32_t index) const;
    HuntMap* FindHuntMapByMap(int32_t parentMap) const;
    bool IsHuntMapOpen(int32_t parentMap) const;
    void SetHuntMapState(int32_t parentMap, int32_t huntMap, bool on); // huntMap -1: the parent as a whole
    void FillHuntMapList(CDUIComboBox* combo, int32_t kind) const;

    // --- Ways through gates ------------------------------------------------------------------------------------------

    bool FindReturnPosition(int32_t map, int32_t value, int32_t& outMap, int32_t& x, int32_t& y) const;
    bool FindGateCellBetween(int32_t from, int32_t to, int32_t& x, int32_t& y) const;
    bool MakeReturnWarp(int32_t gate, WarpRecord& out) const;

    // --- Maps that are loaded ----------------------------------------------------------------------------------------

    cltMapCommon* GetMap(int32_t map) const { return IsIn(map, kMaps) ? loaded[map].get() : nullptr; }
    cltMapCommon* GetCurrentMap() const { return GetMap(currentMap); }
    int32_t GetCurrentMapIndex() const { return currentMap; } // -1: none
    bool SetCurrentMap(int32_t map);
    void LeaveCurrentMap() { currentMap = -1; }
    int32_t GetLoadedMapVillage(int32_t map) const;
    bool IsLoadedDungeonMap(int32_t map) const;
    bool IsBusy() const; // a map is being loaded

    bool LoadMap(cltClient* client, int32_t type, int32_t map, int32_t village);
    bool LoadMapByIndex(cltClient* client, int32_t map, int32_t type); // type 0: the map's own
    bool LoadBattleWorldMap(cltClient* client, int32_t type, int32_t map, int32_t village, int32_t worldKind);
    int32_t EnsureMapLoaded(int32_t map, int32_t worldKind);
    void LoadAllMaps();
    bool DestroyMap(int32_t map);
    void DestroyAllMaps();
    bool ClearMapCells(int32_t map);
    void PutGateObjects(int32_t map);
    void BuildMapLinks(); // when all managers stand, and when the server has told which gates do
    void CheckRoadPoints(NRoadPointSystem* points);
    bool HasRoadPointError() const { return roadPointError; }

private:
    struct MapRow;
    struct BuffGroup
    {
        int32_t id = 0; // 0: free
        int32_t slots[4][8] = {};
    };
    struct Continent
    {
        std::u16string name;
        int32_t chatLevel = 0;
    };

    static bool IsIn(int32_t index, int32_t count) { return uint32_t(index) < uint32_t(count); }
    template <class T, class M>
    T Get(int32_t map, M MapRecord::*member, T outside) const
    {
        return IsIn(map, kMaps) ? T(records[map].*member) : outside;
    }
    template <class M>
    M Get(int32_t map, M MapRecord::*member, M outside) const
    {
        return IsIn(map, kMaps) ? records[map].*member : outside;
    }

    void LoadContinents();
    void LoadMapName();
    void AddMapNationInfo();
    void LoadHuntMaps();
    void LoadMapBuffs();
    bool ApplyMapRow(const MapRow& row, bool ofLanguage);
    void SetMapBasicInfo(MapRecord& record, const MapRow& row, int32_t type, MapFlag flags);

    bool CreateLoadedMap(int32_t type, int32_t map, int32_t village, const char* name, int32_t worldKind);

    const cltVillageManager* villages;
    Owned<cltGateManager> gates;
    Owned<cltEventMapManagerClient> eventMaps;
    std::vector<MapRecord> records;
    std::vector<Owned<cltMapCommon>> loaded;
    std::vector<std::unique_ptr<HuntMap>> huntMaps;
    std::array<int32_t, kIndunKinds> firstMapOfIndun;
    std::array<MapGroupValue, kMapGroups> groupValues;
    std::array<BuffGroup, 10> buffGroups;
    std::vector<Continent> continents;
    MapRoute route;
    int32_t currentMap = -1;
    int32_t worldMapStep = 4;
    bool roadPointError = false;
};
