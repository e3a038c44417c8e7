/*
 * Gives the gate manager's lookups, edits and travel searches bodies that do no work of their own.
 * Each hands a short label to NOT_BUILT and, unless it is void, returns what that yields. The
 * parameters are unnamed, so no argument is read and no out parameter is written here: a caller's
 * map and coordinates keep the values they had before the call.
 */
#include "game/world/cltGateManager.h"

#include "core/NotBuilt.h"

Gate* cltGateManager::GetGate(int32_t) { return NOT_BUILT("get Gate"); }
bool cltGateManager::NextGate(int32_t&, Gate&) { return NOT_BUILT("next Gate"); }
bool cltGateManager::AddGate(const Gate&) { return NOT_BUILT("add Gate"); }
bool cltGateManager::ReplaceGate(int32_t, const Gate&) { return NOT_BUILT("replace Gate"); }
void cltGateManager::ClearGate(int32_t) { NOT_BUILT("clear Gate"); }
bool cltGateManager::GetTravelTarget(int32_t, int32_t&, int32_t&, int32_t) { return NOT_BUILT("get Travel Target"); }
bool cltGateManager::FindDungeonEntranceTarget(int32_t, int32_t&, int32_t&, int32_t&)
{
    return NOT_BUILT("find Dungeon Entrance Target");
}
bool cltGateManager::FindDungeonEntrance(int32_t, int32_t&, int32_t&, int32_t&)
{
    return NOT_BUILT("find Dungeon Entrance");
}
bool cltGateManager::FindExitTo(int32_t, int32_t&, int32_t&) { return NOT_BUILT("find Exit To"); }
void cltGateManager::RegisterVillageGates() { NOT_BUILT("register Village Gates"); }
bool cltGateManager::IsGateKind35(int32_t) const { return NOT_BUILT("is Gate Kind35"); }
