/*
 * Gives methods of N3DCChar and a few free functions bodies that do no work of their own: each one
 * only hands its own name to NOT_BUILT. Where a value must be returned, it is whatever NOT_BUILT
 * yields, so it says nothing about a real character. The parameters have no names because nothing
 * reads them. Some of these, such as N3DCChar::Update and SetCharLodEnabled, have working
 * definitions with the same signature in N3DCChar_Update.cpp, and a program may link only one
 * definition of each.
 */
#include "core/NotBuilt.h"
#include "engine/world/N3DCChar.h"
#include "scenegraph/NiMatrix3.h"
#include "scenegraph/NiPoint3.h"

void N3DCChar::SetPosition(const NiPoint3&) { NOT_BUILT("N3DCChar::SetPosition"); }
void N3DCChar::SetRotation(float, const NiPoint3&) { NOT_BUILT("N3DCChar::SetRotation"); }
void N3DCChar::SetScale(float) { NOT_BUILT("N3DCChar::SetScale"); }
// The same kind of expression is returned here as a point and further down as a matrix, a float, a
// bool and a pointer, so the result of NOT_BUILT must convert to each of them. A stub with another
// return type compiles only if that conversion exists as well.
NiPoint3 N3DCChar::GetPosition() { return NOT_BUILT("N3DCChar::GetPosition"); }
NiMatrix3 N3DCChar::GetRotation() { return NOT_BUILT("N3DCChar::GetRotation"); }
float N3DCChar::GetScale() { return NOT_BUILT("N3DCChar::GetScale"); }
void N3DCChar::SetLocks(uint8_t) { NOT_BUILT("N3DCChar::SetLocks"); }
bool N3DCChar::BuildFromPreset(bool) { return NOT_BUILT("N3DCChar::BuildFromPreset"); }
bool N3DCChar::BuildFromActor() { return NOT_BUILT("N3DCChar::BuildFromActor"); }
void N3DCChar::OnCreated() { NOT_BUILT("N3DCChar::OnCreated"); }
void N3DCChar::OnDestroyed() { NOT_BUILT("N3DCChar::OnDestroyed"); }
void N3DCChar::OnNodeAttached(NiAVObject*) { NOT_BUILT("N3DCChar::OnNodeAttached"); }
void N3DCChar::Update(NiMeshUpdateProcess&) { NOT_BUILT("N3DCChar::Update"); }
void N3DCChar::UpdateTransforms(NiMeshUpdateProcess&) { NOT_BUILT("N3DCChar::UpdateTransforms"); }
void N3DCChar::PostUpdate(NiMeshUpdateProcess&) { NOT_BUILT("N3DCChar::PostUpdate"); }
void N3DCChar::FullUpdate(NiMeshUpdateProcess&, NiCullingProcess*) { NOT_BUILT("N3DCChar::FullUpdate"); }
bool N3DCChar::ProcessCommands(float) { return NOT_BUILT("N3DCChar::ProcessCommands"); }
void N3DCChar::Do_UpdateAppearanceInfo(N3DCAppearanceInfo*) { NOT_BUILT("N3DCChar::Do_UpdateAppearanceInfo"); }
void N3DCChar::AttachItem(N3DCItemData*, const char*, const char*) { NOT_BUILT("N3DCChar::AttachItem"); }
void N3DCChar::DetachItem(const char*) { NOT_BUILT("N3DCChar::DetachItem"); }
void N3DCChar::SetItemScale(const char*, float) { NOT_BUILT("N3DCChar::SetItemScale"); }
void N3DCChar::ApplyPartTexture(N3DCTexturingData*, const char*) { NOT_BUILT("N3DCChar::ApplyPartTexture"); }
void N3DCChar::RemovePartTexture(const char*) { NOT_BUILT("N3DCChar::RemovePartTexture"); }
void N3DCChar::ChangePartModel(const char*, const char*) { NOT_BUILT("N3DCChar::ChangePartModel"); }
bool N3DCChar::AttachEffect(N3DCEffectData*, const char*, const char*, int32_t)
{
    return NOT_BUILT("N3DCChar::AttachEffect");
}
void N3DCChar::DetachEffect(const char*, bool, bool) { NOT_BUILT("N3DCChar::DetachEffect"); }
bool N3DCChar::RegisterAnimCallback(int32_t, int32_t, const char*)
{
    return NOT_BUILT("N3DCChar::RegisterAnimCallback");
}
N3DCActorInstance* N3DCChar::GetActor() { return NOT_BUILT("N3DCChar::GetActor"); }
void N3DCChar::SetDecoration(int32_t) { NOT_BUILT("N3DCChar::SetDecoration"); }
void N3DCChar::DropDecoration() { NOT_BUILT("N3DCChar::DropDecoration"); }
// These are free functions, so the name handed on has no class before it.
void DestroyAllChars() { NOT_BUILT("DestroyAllChars"); }
void SetCharLodEnabled(bool) { NOT_BUILT("SetCharLodEnabled"); }
void SetCharLodDistance(int32_t, float) { NOT_BUILT("SetCharLodDistance"); }
void SetCharLodReference(NiAVObject*) { NOT_BUILT("SetCharLodReference"); }
