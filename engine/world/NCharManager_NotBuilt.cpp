#include "core/NotBuilt.h"
#include "engine/world/NCharManager.h"
#include "scenegraph/NiPoint3.h"

Char3DKey NCharManager::CreateChar(const char*, float, float, int32_t, bool)
{
    return NOT_BUILT("NCharManager::CreateChar");
}
Char3DKey NCharManager::CreateCharAtGridCell(const char*, CellKey, int32_t, bool)
{
    return NOT_BUILT("NCharManager::CreateCharAtGridCell");
}
Char3DKey NCharManager::CreateCharAtCell(const char*, CellKey, int32_t, bool)
{
    return NOT_BUILT("NCharManager::CreateCharAtCell");
}
bool NCharManager::DeleteChar(Char3DKey) { return NOT_BUILT("NCharManager::DeleteChar"); }
int32_t NCharManager::GetCharState(Char3DKey) { return NOT_BUILT("NCharManager::GetCharState"); }
N3DCGESubSystem* NCharManager::GetCharSubSystem() { return NOT_BUILT("NCharManager::GetCharSubSystem"); }
NiNode* NCharManager::GetCharSceneRoot() { return NOT_BUILT("NCharManager::GetCharSceneRoot"); }
void NCharManager::SetPlayerChar(Char3DKey) { NOT_BUILT("NCharManager::SetPlayerChar"); }
void NCharManager::ClearCharList() { NOT_BUILT("NCharManager::ClearCharList"); }
int32_t NCharManager::AddManagedChar(Char3DKey) { return NOT_BUILT("NCharManager::AddManagedChar"); }
bool NCharManager::RemoveManagedChar(Char3DKey) { return NOT_BUILT("NCharManager::RemoveManagedChar"); }
void NCharManager::SetCharPositionOnTerrain(Char3DKey, float, float)
{
    NOT_BUILT("NCharManager::SetCharPositionOnTerrain");
}
void NCharManager::SetCharPosition(Char3DKey, const NiPoint3&) { NOT_BUILT("NCharManager::SetCharPosition"); }
NiPoint3 NCharManager::GetCharPosition(Char3DKey) { return NOT_BUILT("NCharManager::GetCharPosition"); }
NiPoint3 NCharManager::GetCharPosition2D(Char3DKey) { return NOT_BUILT("NCharManager::GetCharPosition2D"); }
NiPoint3 NCharManager::GetCharCenterPosition(Char3DKey, bool)
{
    return NOT_BUILT("NCharManager::GetCharCenterPosition");
}
void NCharManager::SetCharYaw(Char3DKey, float, bool) { NOT_BUILT("NCharManager::SetCharYaw"); }
void NCharManager::AddCharYaw(Char3DKey, float, bool) { NOT_BUILT("NCharManager::AddCharYaw"); }
float NCharManager::GetCharYaw(Char3DKey) { return NOT_BUILT("NCharManager::GetCharYaw"); }
float NCharManager::GetYawToPoint(Char3DKey, const NiPoint3&) { return NOT_BUILT("NCharManager::GetYawToPoint"); }
float NCharManager::GetDistanceToChar(Char3DKey, const NiPoint3&)
{
    return NOT_BUILT("NCharManager::GetDistanceToChar");
}
NiPoint3 NCharManager::LocalToWorld(Char3DKey, const NiPoint3&, float, bool)
{
    return NOT_BUILT("NCharManager::LocalToWorld");
}
bool NCharManager::MoveTowardPoint(Char3DKey, const NiPoint3&, float, NiPoint3&)
{
    return NOT_BUILT("NCharManager::MoveTowardPoint");
}
NiPoint3 NCharManager::GetPointBetweenCells(Char3DKey, CellKey, CellKey, int32_t)
{
    return NOT_BUILT("NCharManager::GetPointBetweenCells");
}
void NCharManager::SetHover(Char3DKey, float, float) { NOT_BUILT("NCharManager::SetHover"); }
void NCharManager::SetNoTerrainSnap(Char3DKey, bool) { NOT_BUILT("NCharManager::SetNoTerrainSnap"); }
void NCharManager::SetCharHidden(Char3DKey, bool) { NOT_BUILT("NCharManager::SetCharHidden"); }
bool NCharManager::IsCharHidden(Char3DKey) { return NOT_BUILT("NCharManager::IsCharHidden"); }
void NCharManager::SetAlpha(Char3DKey, float) { NOT_BUILT("NCharManager::SetAlpha"); }
float NCharManager::GetCharAlpha(Char3DKey) { return NOT_BUILT("NCharManager::GetCharAlpha"); }
void NCharManager::SetCharTransparency(Char3DKey, bool) { NOT_BUILT("NCharManager::SetCharTransparency"); }
void NCharManager::SetCharFading(Char3DKey, bool) { NOT_BUILT("NCharManager::SetCharFading"); }
void NCharManager::SetCharBrightening(Char3DKey, bool, float) { NOT_BUILT("NCharManager::SetCharBrightening"); }
void NCharManager::SetOutline(Char3DKey, const NiColor&, bool) { NOT_BUILT("NCharManager::SetOutline"); }
void NCharManager::SetCharOption(Char3DKey, bool) { NOT_BUILT("NCharManager::SetCharOption"); }
void NCharManager::SetAutoSequence(Char3DKey, bool) { NOT_BUILT("NCharManager::SetAutoSequence"); }
void NCharManager::SetCharSwitchIndex(Char3DKey, int32_t) { NOT_BUILT("NCharManager::SetCharSwitchIndex"); }
ScreenRect NCharManager::GetCharScreenRect(Char3DKey) { return NOT_BUILT("NCharManager::GetCharScreenRect"); }
bool NCharManager::GetCharBounds(Char3DKey, NiPoint3&, NiPoint3&) { return NOT_BUILT("NCharManager::GetCharBounds"); }
bool NCharManager::IsCharPickable(Char3DKey) { return NOT_BUILT("NCharManager::IsCharPickable"); }
void NCharManager::CollectAppearanceInfo(Char3DKey, N3DCAppearanceInfo*)
{
    NOT_BUILT("NCharManager::CollectAppearanceInfo");
}
void NCharManager::UpdateAppearanceInfo(Char3DKey, N3DCAppearanceInfo*)
{
    NOT_BUILT("NCharManager::UpdateAppearanceInfo");
}
bool NCharManager::SetTargetAnimation(Char3DKey, int32_t, float)
{
    return NOT_BUILT("NCharManager::SetTargetAnimation");
}
bool NCharManager::SetTargetAnimationByName(Char3DKey, const char*, float)
{
    return NOT_BUILT("NCharManager::SetTargetAnimationByName");
}
void NCharManager::SetCharAnimationFrame(Char3DKey, int32_t) { NOT_BUILT("NCharManager::SetCharAnimationFrame"); }
void NCharManager::SetCharAnimationSpeed(Char3DKey, float) { NOT_BUILT("NCharManager::SetCharAnimationSpeed"); }
NiNode* NCharManager::GetCharRootNode(Char3DKey) { return NOT_BUILT("NCharManager::GetCharRootNode"); }
bool NCharManager::GetCharNodePosition(Char3DKey, const char*, NiPoint3&)
{
    return NOT_BUILT("NCharManager::GetCharNodePosition");
}
NiAVObject* NCharManager::FindCharNode(Char3DKey, const char*) { return NOT_BUILT("NCharManager::FindCharNode"); }
bool NCharManager::HasCharNode(Char3DKey, const char*) { return NOT_BUILT("NCharManager::HasCharNode"); }
bool NCharManager::HasCharPart(Char3DKey, const char*, const char*) { return NOT_BUILT("NCharManager::HasCharPart"); }
bool NCharManager::AttachToNamedNode(Char3DKey, const char*, NiAVObject*)
{
    return NOT_BUILT("NCharManager::AttachToNamedNode");
}
bool NCharManager::DetachFromNamedNode(Char3DKey, const char*, NiAVObject*)
{
    return NOT_BUILT("NCharManager::DetachFromNamedNode");
}
void NCharManager::NotifyNodeAttached(Char3DKey, NiAVObject*) { NOT_BUILT("NCharManager::NotifyNodeAttached"); }
void NCharManager::AttachToIcon(Char3DKey, NiAVObject*) { NOT_BUILT("NCharManager::AttachToIcon"); }
void NCharManager::MountChar(Char3DKey, const char*, Char3DKey, const char*, bool)
{
    NOT_BUILT("NCharManager::MountChar");
}
void NCharManager::DismountChar(Char3DKey) { NOT_BUILT("NCharManager::DismountChar"); }
std::span<const Char3DKey> NCharManager::GetRiders(Char3DKey) { return NOT_BUILT("NCharManager::GetRiders"); }
void NCharManager::SetNamedPartValue(Char3DKey, const char*, int32_t, int32_t)
{
    NOT_BUILT("NCharManager::SetNamedPartValue");
}
void NCharManager::SetCharIntegerExtraData(Char3DKey, NiIntegerExtraData*)
{
    NOT_BUILT("NCharManager::SetCharIntegerExtraData");
}
void NCharManager::SetEffectIndex(N3DCEffectIndex*) { NOT_BUILT("NCharManager::SetEffectIndex"); }
bool NCharManager::AttachIndexedEffect(Char3DKey, const char*, int32_t, int32_t)
{
    return NOT_BUILT("NCharManager::AttachIndexedEffect");
}
void NCharManager::DetachIndexedEffect(Char3DKey, const char*, int32_t)
{
    NOT_BUILT("NCharManager::DetachIndexedEffect");
}
bool NCharManager::RegisterCharEffect(int32_t, const char*, const NiPoint3&, uint32_t)
{
    return NOT_BUILT("NCharManager::RegisterCharEffect");
}
void NCharManager::UnregisterCharEffect(int32_t) { NOT_BUILT("NCharManager::UnregisterCharEffect"); }
void NCharManager::SetCharEffectParams(int32_t, float, float) { NOT_BUILT("NCharManager::SetCharEffectParams"); }
bool NCharManager::RegisterCharModel(int32_t, const char*, const NiPoint3&, uint32_t)
{
    return NOT_BUILT("NCharManager::RegisterCharModel");
}
void NCharManager::ShowIndicator(Char3DKey, int32_t, bool) { NOT_BUILT("NCharManager::ShowIndicator"); }
void NCharManager::ShowIndicatorAtNode(Char3DKey, int32_t, const char*, bool)
{
    NOT_BUILT("NCharManager::ShowIndicatorAtNode");
}
void NCharManager::SetIndicatorPosition(Char3DKey, int32_t, const NiPoint3&)
{
    NOT_BUILT("NCharManager::SetIndicatorPosition");
}
void NCharManager::SetIndicatorScale(Char3DKey, int32_t, float) { NOT_BUILT("NCharManager::SetIndicatorScale"); }
void NCharManager::SetIndicatorRotation(Char3DKey, int32_t, float, const NiPoint3&)
{
    NOT_BUILT("NCharManager::SetIndicatorRotation");
}
void NCharManager::RemoveAllIndicators(Char3DKey) { NOT_BUILT("NCharManager::RemoveAllIndicators"); }
void NCharManager::ShowFreeObject(Char3DKey, int32_t, bool) { NOT_BUILT("NCharManager::ShowFreeObject"); }
void NCharManager::ShowFreeObjectAtNode(Char3DKey, int32_t, const char*, bool)
{
    NOT_BUILT("NCharManager::ShowFreeObjectAtNode");
}
void NCharManager::RemoveAllFreeObjects(Char3DKey) { NOT_BUILT("NCharManager::RemoveAllFreeObjects"); }
NModelBirthAndDeath* NCharManager::SpawnEffectAt(const NiPoint3&, int32_t)
{
    return NOT_BUILT("NCharManager::SpawnEffectAt");
}
bool NCharManager::RemoveWorldModel(NModelBirthAndDeath*) { return NOT_BUILT("NCharManager::RemoveWorldModel"); }
void NCharManager::SetCharManagerScale(float) { NOT_BUILT("NCharManager::SetCharManagerScale"); }
float NCharManager::GetCharManagerScale() { return NOT_BUILT("NCharManager::GetCharManagerScale"); }
void NCharManager::SetCharManagerFlag(bool) { NOT_BUILT("NCharManager::SetCharManagerFlag"); }
bool NCharManager::GetCharManagerFlag() { return NOT_BUILT("NCharManager::GetCharManagerFlag"); }
void NCharManager::SetCharUpdateMode(int32_t) { NOT_BUILT("NCharManager::SetCharUpdateMode"); }
void NCharManager::SetBlobShadowSize(Char3DKey, float) { NOT_BUILT("NCharManager::SetBlobShadowSize"); }
void NCharManager::Update(NiMeshUpdateProcess&) { NOT_BUILT("NCharManager::Update"); }
void NCharManager::Reset() { NOT_BUILT("NCharManager::Reset"); }
void NCharManager::ClearFocus() { NOT_BUILT("NCharManager::ClearFocus"); }
void NCharManager::ClearCharCollision() { NOT_BUILT("NCharManager::ClearCharCollision"); }
float WrapAngle(float) { return NOT_BUILT("WrapAngle"); }
bool TurnYawToward(float, float, float, float&) { return NOT_BUILT("TurnYawToward"); }
float Point3Distance(const NiPoint3&, const NiPoint3&) { return NOT_BUILT("Point3Distance"); }
bool NCharManager::GetCameraTarget(NiPoint3&) { return NOT_BUILT("NCharManager::GetCameraTarget"); }
bool NCharManager::PickTest(NiPick&, const NiPoint3&, const NiPoint3&, N3DSelector::PickFlags)
{
    return NOT_BUILT("NCharManager::PickTest");
}
