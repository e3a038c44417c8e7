/*
 * Defines reflection manager calls and the library registration as bodies that do nothing but pass
 * their own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "engine/world/NReflectionManager.h"

bool NReflectionManager::AddTarget(uint32_t, NiMesh*, int32_t, int32_t)
{
    return NOT_BUILT("NReflectionManager::AddTarget");
}
void NReflectionManager::RemoveTarget(NiMesh*) { NOT_BUILT("NReflectionManager::RemoveTarget"); }
void NReflectionManager::SetTargetsFlag(int32_t) { NOT_BUILT("NReflectionManager::SetTargetsFlag"); }
void NReflectionManager::Render(NiRenderer*) { NOT_BUILT("NReflectionManager::Render"); }
void RegisterReflectionLibrary() { NOT_BUILT("RegisterReflectionLibrary"); }
