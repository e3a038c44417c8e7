#include "core/NotBuilt.h"
#include "engine/char3d/N3DCGESubSystem.h"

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
void DestroySharedCharacterData() { NOT_BUILT("DestroySharedCharacterData"); }
