// The gates that lead from map to map, and the ways that follow from them: a dungeon's entrance, the exit of a map, the
// way to a place. A gate may start or end at every map of a dungeon kind (1..299) in place of one map.
#pragma once

#include "core/Idle.h"
#include "game/world/cltTimeGateManager.h"

#include <cstdint>
#include <vector>

class cltMapManager;
class cltVillageManager;

struct Gate
{
    enum Mode : int32_t // in which editions its model stands on the map
    {
        kNowhere = 0,
        kEverywhere = 1,
        kOwnServer = 2,
        kInterServer = 3,
    };
    enum Role : int32_t
    {
        kVillageEntrance = 2,
    };

    struct End
    {
        int32_t map = 0, dungeon = 0, x = 0, y = 0;

        // The first map of the dungeon kind, or the map.
        int32_t ResolveMap(const cltMapManager& maps) const;
    };

    bool IsUsed() const { return fieldObject != 0; }
    bool IsStanding() const; // on the maps of this server

    int32_t id = 0;
    char16_t name[128] = {};
    int32_t fieldObject = 0; // the model's kind; 0: no gate
    End source, destination;
    float angle = 0;
    int32_t role = 0;
    Idle<int32_t> buffKind = 215; // none
    Mode mode = kNowhere;
    int32_t requiredItem = 0, requiredStep = 0; // to pass; the step is a quest's, by its unique. 0: none
    Idle<int32_t> endKeyword;                   // "DST" 1, "TRUE" 2, "SRC" 3
    int32_t direction = 0;
    bool isClosed = false; // the likeliest of the unnamed flags
    int32_t column23 = 0;
    Idle<bool> column15, column18, column24;
};

class cltGateManager
{
public:
    static constexpr int32_t kGates = 2500;

    explicit cltGateManager(const cltMapManager& maps);
    void Load();

    const std::vector<Gate>& GetGates() const { return gates; } // unused ones too

    Gate* GetGate(int32_t id) { return uint32_t(id) < gates.size() ? &gates[id] : nullptr; }
    bool NextGate(int32_t& index, Gate& out) const; // the first used one from there on
    bool AddGate(const Gate& gate);                 // false when its place is taken
    void ReplaceGate(const Gate& gate);             // nothing when there is none
    bool ClearGate(int32_t id);
    bool IsGateKind35(int32_t id) const;
    bool IsTimeGate(int32_t map) const { return timeGates.IsTimeGate(map); }

    bool GetTravelTarget(int32_t mapOrTimeGate, int32_t& x, int32_t& y, int32_t gateHint) const;
    bool FindDungeonEntrance(int32_t dungeon, int32_t& map, int32_t& x, int32_t& y) const;
    bool FindDungeonEntranceTarget(int32_t dungeon, int32_t& map, int32_t& x, int32_t& y) const;
    bool FindExitTo(int32_t fromMap, int32_t& map, int32_t& x, int32_t& y) const; // to a return point
    void RegisterVillageGates(cltVillageManager& villages) const;

private:
    struct Row;
    void ReadGates(const char16_t* path, const char* caption, const char* text, bool ofLanguage);

    const cltMapManager& maps;
    std::vector<Gate> gates;
    cltTimeGateManager timeGates;
};
