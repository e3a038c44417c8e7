#include "core/NotBuilt.h"
#include "engine/world/NWorldManager.h"

void NWorldManager::SetCharSubsystemOption(uint8_t) { NOT_BUILT("quality of the characters"); }
void NWorldManager::SetHouseMode(bool) { NOT_BUILT("the look of a house's inside"); }
void NWorldManager::OnNodeShown(NiAVObject*, bool) { NOT_BUILT("a node that comes or goes"); }
bool NWorldManager::CullTerrainQuadTree() { return NOT_BUILT("the terrain's quad tree"); }
void NWorldManager::SetHideIgnoredDoodads(bool) { NOT_BUILT("the list of hidden doodads"); }
