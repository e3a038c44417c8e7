/*
 * Groups meshes by key, so that those with the same key share one reflection, and draws each
 * reflection with the world's camera. The map by key holds the reflections, while the map by mesh
 * has plain pointers for quick removal.
 */
#include "engine/world/NReflectionManager.h"

#include "base/NProfiler.h"
#include "engine/render/NReflection.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NWorldManager.h"

NReflectionManager::NReflectionManager(NWorldManager& world) : world(world) {}
NReflectionManager::~NReflectionManager() = default;

bool NReflectionManager::AddTarget(uint32_t key, NiMesh* mesh, int32_t mapKind, int32_t slot)
{
    if (!mesh || mapKind > NReflection::kShaderMap)
        return false;
    NiPointer<NReflection>& reflection = reflections[key];
    if (!reflection)
        reflection = new NReflection;
    // If this fails, a reflection made just now stays without targets until the next Render drops
    // it.
    if (!reflection->AddTarget(*mesh, mapKind, slot))
        return false;
    byMesh[mesh] = reflection;
    return true;
}

void NReflectionManager::RemoveTarget(NiMesh* mesh)
{
    const auto found = byMesh.find(mesh);
    if (found == byMesh.end())
        return;
    found->second->RemoveTarget(*mesh);
    byMesh.erase(found);
}

void NReflectionManager::Render()
{
    PROFILE("NReflectionManager::Render");
    std::erase_if(reflections, [](const auto& entry) { return entry.second->GetTargetCount() == 0; });
    for (const auto& [key, reflection] : reflections)
        reflection->Render(
            *world.GetCamera().GetCamera(), [this](const NiCamera& view) { world.DrawReflectionScene(view); });
}
