/*
 * Gives the ground under a box as triangles, two for each cell, read from the meshes of the
 * attached blocks. It relies on the vertex layout of NTerrainMesh: four corners a cell, cells row
 * by row. Triangles are added to the caller's list, which is not cleared.
 */
#include "engine/scene/NTerrainDecalCreator.h"

#include "engine/scene/NTerrainBlock.h"
#include "engine/scene/NTerrainMesh.h"
#include "engine/world/NTerrainManager.h"

#include <algorithm>

void NTerrainDecalCreator::Collect(const Box& box, std::vector<DecalTriangle>& triangles)
{
    if (terrain.GetKind() != NTerrainManager::kBlockTerrain)
        return;
    const CellKey cells = terrain.GetCellsPerBlock(), blocks = terrain.GetBlockCounts();
    const CellKey last(blocks.x * cells.x - 1, blocks.y * cells.y - 1);
    const CellKey northWest = terrain.WorldToCell(box.left, box.top),
                  southEast = terrain.WorldToCell(box.right, box.bottom);
    static constexpr NiPoint3 kUp{ 0, 0, 1 };
    // Clipped to the terrain, so a box wholly outside runs through no cells.
    for (int32_t y = std::max<int32_t>(northWest.y, 0); y <= std::min(southEast.y, last.y); y++)
        for (int32_t x = std::max<int32_t>(northWest.x, 0); x <= std::min(southEast.x, last.x); x++)
        {
            const NTerrainBlock* block = terrain.GetBlock({ x / cells.x, y / cells.y });
            if (!block || !block->IsAttached() || !block->GetMesh())
                continue;
            const auto places = std::as_const(*block->GetMesh()).Read<NiPoint3>(NiSemantic::Position);
            // With blocks of 16 by 16, cell (18, 5) is cell 5 * 16 + 2 = 82 of block (1, 0) and
            // begins at vertex 328.
            const size_t first = size_t(y % cells.y * cells.x + x % cells.x) * 4;
            if (first + 4 > places.size())
                continue;
            const NiPoint3 corners[4] = { places[first], places[first + 1], places[first + 2], places[first + 3] };
            const auto [low, high] = std::minmax({ corners[0].z, corners[1].z, corners[2].z, corners[3].z });
            if (high < box.low || low > box.high) // the river bed below a bridge
                continue;
            // Both triangles share the diagonal from corner 1 to corner 2, as in the drawn mesh.
            triangles.push_back({ { corners[0], corners[1], corners[2] }, { kUp, kUp, kUp } });
            triangles.push_back({ { corners[2], corners[1], corners[3] }, { kUp, kUp, kUp } });
        }
}
