#include "core/NotBuilt.h"
#include "engine/world/NWorldManager.h"

bool NWorldManager::LoadWorld(const char*) { return NOT_BUILT("NWorldManager::LoadWorld"); }
void NWorldManager::UnloadWorld() { NOT_BUILT("NWorldManager::UnloadWorld"); }
void NWorldManager::DrawActiveWorld() { NOT_BUILT("NWorldManager::DrawActiveWorld"); }
void NWorldManager::DrawWorld(NiCamera*) { NOT_BUILT("NWorldManager::DrawWorld"); }
void NWorldManager::PartialRender(NiCamera*, NiAVObject*, NiCullingProcess&)
{
    NOT_BUILT("NWorldManager::PartialRender");
}
bool NWorldManager::CaptureBackBuffer() { return NOT_BUILT("NWorldManager::CaptureBackBuffer"); }
void NWorldManager::SetShowFog(bool, bool) { NOT_BUILT("NWorldManager::SetShowFog"); }
void NWorldManager::SetFarDistance(float) { NOT_BUILT("NWorldManager::SetFarDistance"); }
bool NWorldManager::SetFogRange(float, float) { return NOT_BUILT("NWorldManager::SetFogRange"); }
void NWorldManager::SetFogColour(const NiColor&) { NOT_BUILT("NWorldManager::SetFogColour"); }
void NWorldManager::SetDayNight(bool) { NOT_BUILT("NWorldManager::SetDayNight"); }
void NWorldManager::SetWarFog(bool) { NOT_BUILT("NWorldManager::SetWarFog"); }
void NWorldManager::SetCharSubsystemOption(uint8_t) { NOT_BUILT("NWorldManager::SetCharSubsystemOption"); }
void NWorldManager::SetHouseMode(bool) { NOT_BUILT("NWorldManager::SetHouseMode"); }
void NWorldManager::OnNodeShown(NiAVObject*, bool) { NOT_BUILT("NWorldManager::OnNodeShown"); }
bool NWorldManager::AddFogRevealer(Char3DKey, float) { return NOT_BUILT("NWorldManager::AddFogRevealer"); }
bool NWorldManager::RemoveFogRevealer(Char3DKey) { return NOT_BUILT("NWorldManager::RemoveFogRevealer"); }
bool NWorldManager::AddFogRevealerObject(OBJSYS::NObject*, float)
{
    return NOT_BUILT("NWorldManager::AddFogRevealerObject");
}
bool NWorldManager::RemoveFogRevealerObject(OBJSYS::NObject*)
{
    return NOT_BUILT("NWorldManager::RemoveFogRevealerObject");
}
bool NWorldManager::AddFogRevealPoint(const NiPoint3&, float) { return NOT_BUILT("NWorldManager::AddFogRevealPoint"); }
bool NWorldManager::RemoveFogRevealPoint(int32_t) { return NOT_BUILT("NWorldManager::RemoveFogRevealPoint"); }
void NWorldManager::AttachLights(NiNode*) { NOT_BUILT("NWorldManager::AttachLights"); }
void NWorldManager::AddDecalCreator(NDecalCreator*) { NOT_BUILT("NWorldManager::AddDecalCreator"); }
void NWorldManager::RemoveDecalCreator(NDecalCreator*) { NOT_BUILT("NWorldManager::RemoveDecalCreator"); }
void NWorldManager::SetViewPoint(float, float) { NOT_BUILT("NWorldManager::SetViewPoint"); }
bool NWorldManager::WorldToScreen(const NiPoint3&, int32_t&, int32_t&)
{
    return NOT_BUILT("NWorldManager::WorldToScreen");
}
bool NWorldManager::VisitCharacterNodes(NiAVObject*, int32_t, int32_t, int32_t)
{
    return NOT_BUILT("NWorldManager::VisitCharacterNodes");
}
bool NWorldManager::CheckCharacterNodes(NiAVObject*) { return NOT_BUILT("NWorldManager::CheckCharacterNodes"); }
CellKey NWorldManager::MapSizeInPathCells() { return NOT_BUILT("NWorldManager::MapSizeInPathCells"); }
CellKey NWorldManager::MapFileSizeInPathCells(const char*)
{
    return NOT_BUILT("NWorldManager::MapFileSizeInPathCells");
}
CellKey NWorldManager::MapFileBlocks(const char*) { return NOT_BUILT("NWorldManager::MapFileBlocks"); }
CellKey NWorldManager::MapFileSize(const char*) { return NOT_BUILT("NWorldManager::MapFileSize"); }
bool NWorldManager::CreateWorldScene() { return NOT_BUILT("NWorldManager::CreateWorldScene"); }
void NWorldManager::ReleaseContent() { NOT_BUILT("NWorldManager::ReleaseContent"); }
bool NWorldManager::CullTerrainQuadTree() { return NOT_BUILT("NWorldManager::CullTerrainQuadTree"); }
void NWorldManager::RegisterUpdater() { NOT_BUILT("NWorldManager::RegisterUpdater"); }
bool NWorldManager::DumpSceneGraph() { return NOT_BUILT("NWorldManager::DumpSceneGraph"); }
bool NWorldManager::LoadTerrainBlock(int32_t, bool, bool) { return NOT_BUILT("NWorldManager::LoadTerrainBlock"); }
void NWorldManager::UnloadTerrainBlock(int32_t, bool) { NOT_BUILT("NWorldManager::UnloadTerrainBlock"); }
bool NWorldManager::OnTerrainBlockReady(int32_t) { return NOT_BUILT("NWorldManager::OnTerrainBlockReady"); }
void NWorldManager::OnTerrainBlockRemoved(int32_t) { NOT_BUILT("NWorldManager::OnTerrainBlockRemoved"); }
void NWorldManager::SetShowParticles(bool) { NOT_BUILT("NWorldManager::SetShowParticles"); }
void NWorldManager::SetHideIgnoredDoodads(bool) { NOT_BUILT("NWorldManager::SetHideIgnoredDoodads"); }
