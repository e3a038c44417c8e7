// The water on a terrain. Cells are marked with a water and its height; the cells of one water in one block become one
// mesh, a plane.
#pragma once

#include "engine/CellKey.h"
#include "engine/Forward.h"
#include "scenegraph/NiMesh.h"

#include <cstdint>
#include <functional>
#include <map>
#include <vector>

class NTerrainManager;

class NTWaterPlaneManager
{
public:
    explicit NTWaterPlaneManager(NTerrainManager& terrain) : terrain(terrain) {}

    struct Plane
    {
        NiPointer<NiMesh> mesh;     // null until it is built
        std::vector<CellKey> cells; // waiting to be built
    };
    using Group = std::map<int32_t, Plane>; // by block

    void AddCell(uint16_t water, int32_t block, CellKey cell); // water 0 is none
    void BuildDirtyPlanes();
    void RemoveBlock(int32_t block);
    void Clear();

    const Group* FindGroup(uint16_t water) const; // null: unknown
    const Plane* FindPlane(uint16_t water, int32_t block) const;

    // Told with the plane's mesh.
    std::function<void(uint16_t water, int32_t block, NiMesh&mesh)> onPlaneBuilt, onPlaneRemoved;

private:
    bool BuildPlane(uint16_t water, int32_t block, Plane& plane);
    void RemovePlane(uint16_t water, int32_t block, Plane& plane);

    NTerrainManager& terrain;
    std::map<uint16_t, Group> groups;
};
