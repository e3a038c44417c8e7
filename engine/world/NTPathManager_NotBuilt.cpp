/*
 * Answers calls to NTPathManager by handing the member's own name to NOT_BUILT, without reading an
 * argument or touching the object's state. Members with a result return what NOT_BUILT yields, so
 * that value must convert to bool, whole numbers, CellKey and NiPoint3 alike. No call depends on
 * an earlier one.
 */
#include "core/NotBuilt.h"
#include "engine/world/NTPathManager.h"
#include "scenegraph/NiPoint3.h"

// The name is a plain string here and below, so renaming a member means changing its string by
// hand as well.
uint16_t NTPathManager::GetCellAttribute(CellKey) { return NOT_BUILT("NTPathManager::GetCellAttribute"); }
void NTPathManager::SetCellAttribute(CellKey, uint16_t, PathWrite) { NOT_BUILT("NTPathManager::SetCellAttribute"); }
void NTPathManager::ApplyAttributeGrid(const SplitCell&, NTPathCellGrid&, PathWrite)
{
    NOT_BUILT("NTPathManager::ApplyAttributeGrid");
}
uint32_t NTPathManager::GetDoodadIdAt(CellKey) { return NOT_BUILT("NTPathManager::GetDoodadIdAt"); }
void NTPathManager::SetDoodadIdAt(CellKey, uint32_t) { NOT_BUILT("NTPathManager::SetDoodadIdAt"); }
uint16_t NTPathManager::GetSecondValue(CellKey) { return NOT_BUILT("NTPathManager::GetSecondValue"); }
void NTPathManager::SetSecondValueRect(CellKey, CellKey, uint16_t) { NOT_BUILT("NTPathManager::SetSecondValueRect"); }
CellKey NTPathManager::WorldToPathCell(const NiPoint3&) { return NOT_BUILT("NTPathManager::WorldToPathCell"); }
NiPoint3 NTPathManager::GetPathCellCenter(CellKey) { return NOT_BUILT("NTPathManager::GetPathCellCenter"); }
NiPoint3 NTPathManager::GetPathCellCorner(CellKey) { return NOT_BUILT("NTPathManager::GetPathCellCorner"); }
void NTPathManager::LoadBlock(CellKey) { NOT_BUILT("NTPathManager::LoadBlock"); }
void NTPathManager::ReleaseBlock(CellKey) { NOT_BUILT("NTPathManager::ReleaseBlock"); }
bool NTPathManager::InitFromMapFile(NMapFile*) { return NOT_BUILT("NTPathManager::InitFromMapFile"); }
void NTPathManager::Reset() { NOT_BUILT("NTPathManager::Reset"); }
void NTPathManager::SetViewMode(int32_t) { NOT_BUILT("NTPathManager::SetViewMode"); }
void NTPathManager::SetPathDisplay(float, bool) { NOT_BUILT("NTPathManager::SetPathDisplay"); }
