// What still water mirrors: one reflection a plane of water, shown by all meshes of that plane.
#pragma once

#include "scenegraph/NiMesh.h"
#include "scenegraph/NiPointer.h"

#include <cstdint>
#include <map>
#include <unordered_map>

class NReflection;
class NWorldManager;

class NReflectionManager
{
public:
    explicit NReflectionManager(NWorldManager& world);
    ~NReflectionManager();

    // The mesh shows the picture as the given map (NReflection::MapKind). False: no mesh, no such map, or known
    // already.
    bool AddTarget(uint32_t key, NiMesh* mesh, int32_t mapKind, int32_t slot);
    void RemoveTarget(NiMesh* mesh);
    void Render(); // before the world; what lost its last mesh goes

private:
    NWorldManager& world;
    std::map<uint32_t, NiPointer<NReflection>> reflections;
    std::unordered_map<const NiMesh*, NReflection*> byMesh;
};
