/*
 * Defines the subsystem's methods, and one free function, as stubs that pass their own names to
 * NOT_BUILT. None of them looks up a handle, loads data or reads its arguments, except that the
 * constructor stores the world. Where a value is returned it is whatever NOT_BUILT yields, which
 * therefore has to convert to bool, int32_t, std::string and pointers alike.
 */
#include "core/NotBuilt.h"
#include "engine/char3d/N3DCGESubSystem.h"

// The world is stored before the body runs, so it is already set when NOT_BUILT is reached.
N3DCGESubSystem::N3DCGESubSystem(NWorldManager* world) : world(world) { NOT_BUILT("N3DCGESubSystem"); }
void N3DCGESubSystem::Init() { NOT_BUILT("N3DCGESubSystem::Init"); }
bool N3DCGESubSystem::SetDataPath(const char*) { return NOT_BUILT("N3DCGESubSystem::SetDataPath"); }
int32_t N3DCGESubSystem::CreateChar(const char*, int32_t, bool) { return NOT_BUILT("N3DCGESubSystem::CreateChar"); }
void N3DCGESubSystem::Update(NiMeshUpdateProcess&) { NOT_BUILT("N3DCGESubSystem::Update"); }
N3DCCharManager* N3DCGESubSystem::GetCharManager() { return NOT_BUILT("N3DCGESubSystem::GetCharManager"); }
NiNode* N3DCGESubSystem::GetCharManagerRoot() { return NOT_BUILT("N3DCGESubSystem::GetCharManagerRoot"); }
bool N3DCGESubSystem::LoadEffectData(const char*, int32_t) { return NOT_BUILT("N3DCGESubSystem::LoadEffectData"); }
bool N3DCGESubSystem::IsEffectDataLoaded(const char*) { return NOT_BUILT("N3DCGESubSystem::IsEffectDataLoaded"); }
std::string N3DCGESubSystem::ResolveModelName(const char*) { return NOT_BUILT("N3DCGESubSystem::ResolveModelName"); }
int32_t N3DCGESubSystem::GetCharState(int32_t) { return NOT_BUILT("N3DCGESubSystem::GetCharState"); }
NiNode* N3DCGESubSystem::GetCharRootNode(int32_t) { return NOT_BUILT("N3DCGESubSystem::GetCharRootNode"); }
bool N3DCGESubSystem::HasCharPart(int32_t, const char*, const char*)
{
    return NOT_BUILT("N3DCGESubSystem::HasCharPart");
}
bool N3DCGESubSystem::HasCharNode(int32_t, const char*) { return NOT_BUILT("N3DCGESubSystem::HasCharNode"); }
// The point is not written here, so the caller's variable keeps what it held.
bool N3DCGESubSystem::GetCharNodePosition(int32_t, const char*, NiPoint3&)
{
    return NOT_BUILT("N3DCGESubSystem::GetCharNodePosition");
}
// Neither corner is written, whatever the result.
bool N3DCGESubSystem::GetCharBounds(int32_t, NiPoint3&, NiPoint3&)
{
    return NOT_BUILT("N3DCGESubSystem::GetCharBounds");
}
bool N3DCGESubSystem::SetTargetAnimation(int32_t, int32_t, float)
{
    return NOT_BUILT("N3DCGESubSystem::SetTargetAnimation");
}
void N3DCGESubSystem::SetCharYaw(int32_t, float, bool) { NOT_BUILT("N3DCGESubSystem::SetCharYaw"); }
void N3DCGESubSystem::SetAlpha(int32_t, float) { NOT_BUILT("N3DCGESubSystem::SetAlpha"); }
void N3DCGESubSystem::UpdateAppearanceInfo(int32_t, N3DCAppearanceInfo*)
{
    NOT_BUILT("N3DCGESubSystem::UpdateAppearanceInfo");
}
// Belongs to no class, so the name it reports has no class in front.
void DestroySharedCharacterData() { NOT_BUILT("DestroySharedCharacterData"); }
