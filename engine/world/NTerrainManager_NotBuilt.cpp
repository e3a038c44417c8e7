#include "core/NotBuilt.h"
#include "engine/world/NTerrainManager.h"
#include "scenegraph/NiPoint3.h"

NiPoint3 NTerrainManager::GetOrigin() const { return NOT_BUILT("NTerrainManager::GetOrigin"); }
NiPoint3 NTerrainManager::GetCellCenterPosition(CellKey) { return NOT_BUILT("NTerrainManager::GetCellCenterPosition"); }
NiPoint3 NTerrainManager::GetHalfCellCenterPosition(CellKey)
{
    return NOT_BUILT("NTerrainManager::GetHalfCellCenterPosition");
}
float NTerrainManager::GetPathGridHeight(float, float) { return NOT_BUILT("NTerrainManager::GetPathGridHeight"); }
CellKey NTerrainManager::WorldToCell(float, float) { return NOT_BUILT("NTerrainManager::WorldToCell"); }
CellKey NTerrainManager::WorldToHalfCell(float, float) { return NOT_BUILT("NTerrainManager::WorldToHalfCell"); }
CellKey NTerrainManager::WorldToQuarterCell(float, float) { return NOT_BUILT("NTerrainManager::WorldToQuarterCell"); }
float NTerrainManager::GetCellPlaneHeight(CellKey) { return NOT_BUILT("NTerrainManager::GetCellPlaneHeight"); }
float NTerrainManager::GetCellPlaneHeightAt(float, float) { return NOT_BUILT("NTerrainManager::GetCellPlaneHeightAt"); }
NiPoint3 NTerrainManager::SnapToGridMiddle(const NiPoint3&, int32_t, int32_t)
{
    return NOT_BUILT("NTerrainManager::SnapToGridMiddle");
}
NTerrainBlock* NTerrainManager::GetBlock(CellKey) { return NOT_BUILT("NTerrainManager::GetBlock"); }
CellKey NTerrainManager::SplitBlockIndex(int32_t) { return NOT_BUILT("NTerrainManager::SplitBlockIndex"); }
NiNode* NTerrainManager::GetTerrainRoot() { return NOT_BUILT("NTerrainManager::GetTerrainRoot"); }
NiNode* NTerrainManager::GetDoodadGroupRoot() { return NOT_BUILT("NTerrainManager::GetDoodadGroupRoot"); }
void NTerrainManager::SetGridRootVisible(bool) { NOT_BUILT("NTerrainManager::SetGridRootVisible"); }
void NTerrainManager::SetCellMeshVisible(bool) { NOT_BUILT("NTerrainManager::SetCellMeshVisible"); }
void NTerrainManager::SetHalfMeshVisible(bool) { NOT_BUILT("NTerrainManager::SetHalfMeshVisible"); }
NEffectTPlaneGroup* NTerrainManager::MakeTPlaneEffectGroup(const TPlaneEffectDesc&, NEffectManager*, int32_t)
{
    return NOT_BUILT("NTerrainManager::MakeTPlaneEffectGroup");
}
NTerrainCellIndicator* NTerrainManager::GetCellIndicator(int32_t)
{
    return NOT_BUILT("NTerrainManager::GetCellIndicator");
}
void NTerrainManager::SetShortcutCell(CellKey) { NOT_BUILT("NTerrainManager::SetShortcutCell"); }
