/*
 * Keeps a process-wide map from name to material: the constructor enters the object and
 * GetMaterial looks it up, both under one lock. A second material of the same name takes the entry
 * over.
 */
#include "scenegraph/NiMaterial.h"

#include <mutex>
#include <unordered_map>

// Loader threads ask for materials by name, too.
static std::mutex registryLock;
static std::unordered_map<NiFixedString, NiPointer<NiMaterial>>& Registry()
{
    // Built at the first call, so a material made during static initialization finds the map
    // ready.
    static std::unordered_map<NiFixedString, NiPointer<NiMaterial>> materials;
    return materials;
}

NiMaterial::NiMaterial(const NiFixedString& name) : name(name)
{
    std::lock_guard guard(registryLock);
    Registry()[name] = this;
}

NiMaterial* NiMaterial::GetMaterial(const NiFixedString& name)
{
    std::lock_guard guard(registryLock);
    const auto found = Registry().find(name);
    return found == Registry().end() ? nullptr : found->second.Get();
}
