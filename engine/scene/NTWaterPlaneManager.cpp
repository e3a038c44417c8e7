/*
 * Collects water cells by water and block, and turns the cells of such a pair into one flat mesh
 * under the terrain's water root. AddCell only queues; BuildDirtyPlanes makes the meshes and
 * empties the queues. The terrain block must be loaded by then, because heights are read from its
 * records and corners. RemoveBlock and Clear take the meshes out again, and listeners hear of
 * planes built and removed.
 */
#include "engine/scene/NTWaterPlaneManager.h"

#include "core/Format.h"
#include "core/Log.h"
#include "engine/scene/NTerrainBlock.h"
#include "engine/scene/NWaterManager.h"
#include "engine/world/NTerrainManager.h"
#include "scenegraph/NiNode.h"

// Repeated cells are not filtered out: a cell queued twice before a build gets two quads in the
// same place.
void NTWaterPlaneManager::AddCell(uint16_t water, int32_t block, CellKey cell)
{
    if (water != 0 && block >= 0)
        groups[water][block].cells.push_back(cell);
}

const NTWaterPlaneManager::Group* NTWaterPlaneManager::FindGroup(uint16_t water) const
{
    const auto found = groups.find(water);
    return found == groups.end() ? nullptr : &found->second;
}

// The test for a null group must come first, since the iterator means nothing without a group. A
// plane that is found may still have a null mesh.
const NTWaterPlaneManager::Plane* NTWaterPlaneManager::FindPlane(uint16_t water, int32_t block) const
{
    const Group* group = FindGroup(water);
    const auto found = group ? group->find(block) : Group::const_iterator();
    return !group || found == group->end() ? nullptr : &found->second;
}

void NTWaterPlaneManager::BuildDirtyPlanes()
{
    for (auto& [water, group] : groups)
        for (auto& [block, plane] : group)
            if (!plane.cells.empty())
            {
                if (BuildPlane(water, block, plane) && onPlaneBuilt)
                    onPlaneBuilt(water, block, *plane.mesh);
                // The queue is emptied even when the build failed, so such a plane is tried again
                // only after its cells are added anew.
                plane.cells.clear();
            }
}

// Makes the mesh from the queued cells alone, so a rebuild replaces the former mesh instead of
// adding to it. To keep earlier cells, queue them again.
bool NTWaterPlaneManager::BuildPlane(uint16_t water, int32_t blockIndex, Plane& plane)
{
    const NTerrainBlock* block = terrain.GetBlockAt(blockIndex);
    NiNode* root = terrain.GetWaterRoot();
    if (!block || !block->IsLoaded() || !root)
    {
        LogWarning("the water of terrain block %d cannot be made", blockIndex);
        return false;
    }

    const CellKey size = terrain.GetCellsPerBlock(), blockPlace = terrain.SplitBlockIndex(blockIndex);
    std::vector<NiPoint3> positions;
    std::vector<NiPoint2> surface, depths; // places in the waves; how deep the water is
    std::vector<uint16_t> indices;
    for (const CellKey cell : plane.cells)
    {
        const MapCellRecord* record = block->GetCell(cell);
        if (!record || !record->hasWater)
            continue;
        // Cells without water are skipped, so the first vertex cannot be worked out from the
        // cell's number.
        const size_t first = positions.size();
        for (const CellKey corner : { CellKey(0, 0), CellKey(0, 1), CellKey(1, 0), CellKey(1, 1) })
        {
            NiPoint3 ground;
            block->GetCellCorner({ cell.x + corner.x, cell.y + corner.y }, ground);
            const float depth = record->waterHeight - ground.z;
            positions.push_back({ ground.x, ground.y, record->waterHeight });
            // Measured in blocks, so that the waves run on across block borders: with 16 cells to
            // a block, cell 8 of block 3 starts at 3.5, and the last corner of block 3 and the
            // first of block 4 are both 4.
            surface.push_back({ float(blockPlace.x) + float(cell.x + corner.x) / float(size.x),
                float(blockPlace.y) + float(cell.y + corner.y) / float(size.y) });
            // Rises from 0 at the shore towards 1: a depth of 25 gives 1 - 10^-1 = 0.9, and 50
            // gives 0.99. Ground above the water would give a negative number and is held at 0.
            depths.push_back({ std::max(0.f, 1 - std::pow(10.f, -0.04f * depth)), 0 });
        }
        // Two triangles that share the edge between corners 1 and 2 and turn the same way round.
        for (size_t corner : { 0, 1, 2, 2, 1, 3 })
            indices.push_back(uint16_t(first + corner));
    }
    if (positions.empty())
        return false;

    NiPointer<NiMesh> mesh = new NiMesh;
    const uint32_t count = uint32_t(positions.size());
    mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, count);
    mesh->SetStream(NiSemantic::Normal, NiDataFormat::Float3, count);
    mesh->SetStream(NiSemantic::Color, NiDataFormat::Float4, count);
    mesh->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, count, NiDataStream::kStaticAccess, 0);
    mesh->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, count, NiDataStream::kStaticAccess, 1);
    const auto places = mesh->Write<NiPoint3>(NiSemantic::Position),
               normals = mesh->Write<NiPoint3>(NiSemantic::Normal);
    const auto colours = mesh->Write<NiColorA>(NiSemantic::Color);
    const auto first = mesh->Write<NiPoint2>(NiSemantic::TexCoord, 0),
               second = mesh->Write<NiPoint2>(NiSemantic::TexCoord, 1);
    for (size_t i = 0; i < count; i++)
    {
        places[i] = positions[i];
        normals[i] = { 0, 0, 1 };
        colours[i] = NiColorA(0.1f, 0.1f, 0.9f, 0.5f);
        first[i] = surface[i];
        second[i] = depths[i];
    }
    mesh->SetIndices(indices);
    mesh->RecomputeBound();
    mesh->SetName(Format("WaterPlane[%04d]_Block[%04d]", water, blockIndex).c_str());
    terrain.GetWaterManager().CreateWater(*mesh, terrain.GetWaterTexture());

    // The old mesh goes only now, when the new one is complete, so every failure above leaves the
    // old water in place.
    if (plane.mesh)
        RemovePlane(water, blockIndex, plane);
    plane.mesh = mesh;
    root->AttachChild(mesh, true);
    mesh->UpdateProperties();
    mesh->UpdateEffects();
    root->Update(0);
    return true;
}

void NTWaterPlaneManager::RemovePlane(uint16_t water, int32_t block, Plane& plane)
{
    if (!plane.mesh)
        return;
    // Listeners are told while the mesh is still in the scene and still held by the plane.
    if (onPlaneRemoved)
        onPlaneRemoved(water, block, *plane.mesh);
    if (NiNode* parent = plane.mesh->GetParent())
        parent->DetachChild(plane.mesh);
    plane.mesh = nullptr;
}

void NTWaterPlaneManager::RemoveBlock(int32_t block)
{
    for (auto& [water, group] : groups)
        if (const auto plane = group.find(block); plane != group.end())
        {
            RemovePlane(water, block, plane->second);
            group.erase(plane);
        }
    // Empty groups are erased after the loop, because erasing them inside it would break the
    // iteration over groups.
    std::erase_if(groups, [](const auto& entry) { return entry.second.empty(); });
}

void NTWaterPlaneManager::Clear()
{
    for (auto& [water, group] : groups)
        for (auto& [block, plane] : group)
            RemovePlane(water, block, plane);
    groups.clear();
}
