/*
 * Each member passes a short description of its feature to NOT_BUILT and ignores its arguments;
 * the two with a result return what that yields, so it must convert to both pointer types.
 */
#include "core/NotBuilt.h"
#include "engine/world/NTerrainManager.h"

void NTerrainManager::SetCellMeshVisible(bool) { NOT_BUILT("the terrain's cell grid"); }
void NTerrainManager::SetHalfMeshVisible(bool) { NOT_BUILT("the terrain's path grid"); }
NEffectTPlaneGroup* NTerrainManager::MakeTPlaneEffectGroup(const TPlaneEffectDesc&, NEffectManager*, int32_t)
{
    return NOT_BUILT("marks on the ground");
}
NTerrainCellIndicator* NTerrainManager::GetCellIndicator(int32_t) { return NOT_BUILT("marked cells"); }
void NTerrainManager::SetShortcutCell(CellKey) { NOT_BUILT("the short cut of a path"); }
