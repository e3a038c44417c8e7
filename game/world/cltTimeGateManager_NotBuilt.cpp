#include "game/world/cltTimeGateManager.h"

#include "core/NotBuilt.h"

bool cltTimeGateManager::IsTimeGate(int32_t) const { return NOT_BUILT("is Time Gate"); }
int32_t cltTimeGateManager::GetTimeGateDestinationMap(int32_t) const
{
    return NOT_BUILT("get Time Gate Destination Map");
}
bool cltTimeGateManager::IsTimeGateOpen(int32_t) const { return NOT_BUILT("is Time Gate Open"); }
