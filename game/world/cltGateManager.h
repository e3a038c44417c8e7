// The gates that lead from map to map, and the way to a place through them.
#pragma once

#include <cstdint>

struct Gate;

class cltGateManager
{
public:
    Gate* GetGate(int32_t index);
    bool NextGate(int32_t& index, Gate& out);
    bool AddGate(const Gate& gate);
    bool ReplaceGate(int32_t index, const Gate& gate);
    void ClearGate(int32_t index);
    bool GetTravelTarget(int32_t map, int32_t& x, int32_t& y, int32_t gateHint);
    bool FindDungeonEntranceTarget(int32_t dungeon, int32_t& map, int32_t& x, int32_t& y);
    bool FindDungeonEntrance(int32_t dungeon, int32_t& map, int32_t& x, int32_t& y);
    bool FindExitTo(int32_t map, int32_t& x, int32_t& y);
    void RegisterVillageGates();
    bool IsGateKind35(int32_t gate) const;
};
