#include "core/NotBuilt.h"
#include "engine/world/N3DCCharManager.h"

N3DCChar* N3DCCharManager::FindChar(int32_t) { return NOT_BUILT("N3DCCharManager::FindChar"); }
bool N3DCCharManager::RemoveChar(int32_t) { return NOT_BUILT("N3DCCharManager::RemoveChar"); }
void N3DCCharManager::RemoveAllChars() { NOT_BUILT("N3DCCharManager::RemoveAllChars"); }
N3DCChar* N3DCCharManager::CreateCharFromPreset(N3DCPresetData*, bool)
{
    return NOT_BUILT("N3DCCharManager::CreateCharFromPreset");
}
N3DCChar* N3DCCharManager::CreateCharFromActor(N3DCActorData*, bool)
{
    return NOT_BUILT("N3DCCharManager::CreateCharFromActor");
}
void N3DCCharManager::SetRouteMark(int32_t, std::span<const NiPoint3>, int32_t, float)
{
    NOT_BUILT("N3DCCharManager::SetRouteMark");
}
void N3DCCharManager::ClearRouteMark(int32_t) { NOT_BUILT("N3DCCharManager::ClearRouteMark"); }
bool N3DCCharManager::PickChars(N3DCChar*, N3DCChar*, NiPick&, const NiPoint3&, const NiPoint3&)
{
    return NOT_BUILT("N3DCCharManager::PickChars");
}
void N3DCCharManager::ManagedFullUpdate(NiMeshUpdateProcess&) { NOT_BUILT("N3DCCharManager::ManagedFullUpdate"); }
void N3DCCharManager::PreUpdate(NiMeshUpdateProcess&) { NOT_BUILT("N3DCCharManager::PreUpdate"); }
void N3DCCharManager::Update(NiMeshUpdateProcess&) { NOT_BUILT("N3DCCharManager::Update"); }
void N3DCCharManager::PostUpdate(NiMeshUpdateProcess&) { NOT_BUILT("N3DCCharManager::PostUpdate"); }
