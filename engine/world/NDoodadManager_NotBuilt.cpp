#include "core/NotBuilt.h"
#include "engine/world/NDoodadManager.h"

NDoodadInstObject* NDoodadManager::CreateObjectAtCell(uint32_t, CellKey, int16_t)
{
    return NOT_BUILT("NDoodadManager::CreateObjectAtCell");
}
NDoodadInstObject* NDoodadManager::PlaceObject(const DoodadDesc&, bool)
{
    return NOT_BUILT("NDoodadManager::PlaceObject");
}
NDoodadInstObject* NDoodadManager::FindDoodad(uint32_t) { return NOT_BUILT("NDoodadManager::FindDoodad"); }
NDoodadInstObject* NDoodadManager::FindMapDoodad(uint32_t) { return NOT_BUILT("NDoodadManager::FindMapDoodad"); }
int32_t NDoodadManager::RemoveObject(NDoodadInstObject*) { return NOT_BUILT("NDoodadManager::RemoveObject"); }
int32_t NDoodadManager::RemoveObjectById(uint32_t) { return NOT_BUILT("NDoodadManager::RemoveObjectById"); }
int32_t NDoodadManager::RemoveDoodadAtCell(CellKey) { return NOT_BUILT("NDoodadManager::RemoveDoodadAtCell"); }
bool NDoodadManager::LoadManager(const char*) { return NOT_BUILT("NDoodadManager::LoadManager"); }
NiNode* NDoodadManager::GetRootNode() { return NOT_BUILT("NDoodadManager::GetRootNode"); }
NIgnoreDoodadList* NDoodadManager::GetIgnoreList() { return NOT_BUILT("NDoodadManager::GetIgnoreList"); }
bool NDoodadManager::ChangeDoodadTeamColor(NDoodadInstObject*, int32_t)
{
    return NOT_BUILT("NDoodadManager::ChangeDoodadTeamColor");
}
bool NDoodadManager::CheckTPathData(const DoodadDesc&, uint16_t) { return NOT_BUILT("NDoodadManager::CheckTPathData"); }
void NDoodadManager::ApplyLibrarySettings() { NOT_BUILT("NDoodadManager::ApplyLibrarySettings"); }
void NDoodadManager::SetInstanceValue(uint32_t, uint32_t) { NOT_BUILT("NDoodadManager::SetInstanceValue"); }
uint32_t NDoodadManager::GetInstanceValue(uint32_t) { return NOT_BUILT("NDoodadManager::GetInstanceValue"); }
bool NDoodadManager::CreateBrush() { return NOT_BUILT("NDoodadManager::CreateBrush"); }
void NDoodadManager::DestroyBrush() { NOT_BUILT("NDoodadManager::DestroyBrush"); }
