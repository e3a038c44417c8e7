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
    static constexpr int32_t kMaxLevel = 9;

    explicit NReflectionManager(NWorldManager& world);
    ~NReflectionManager();

    bool AddTarget(uint32_t key, NiMesh* mesh, int32_t level, int32_t value); // false: refused
    void RemoveTarget(NiMesh* mesh);
    void Render(); // before the world; what lost its last mesh goes

private:
    NWorldManager& world;
    std::map<uint32_t, NiPointer<NReflection>> reflections;
    std::unordered_map<const NiMesh*, NReflection*> byMesh;
};
