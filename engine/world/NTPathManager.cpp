/*
 * Puts the path grid on the terrain and draws it as one coloured mesh per block under a common
 * root node. The base class holds the cells; the overrides here let it change them first and then
 * recolour the meshes concerned. The view mode decides whether meshes exist at all and how
 * GetColour turns a cell's flags or area into a colour. A block can be shown only when both its
 * path grid and its ground are there.
 */
#include "engine/world/NTPathManager.h"

#include "core/Format.h"
#include "engine/scene/NTerrainBlock.h"
#include "engine/scene/PathAreaList.h"
#include "engine/scene/PathCellMesh.h"
#include "engine/world/NTerrainManager.h"

NTPathManager::NTPathManager(NTerrainManager& terrain) : terrain(terrain), picker(terrain), root(new NiNode)
{
    root->SetName("PathGeomRoot");
    root->SetCulled(true);
}

NTPathManager::~NTPathManager() = default;

NiPoint3 NTPathManager::GetPathCellCorner(CellKey cell) const
{
    NiPoint3 corner;
    // Where the terrain has no grid point, the base class gives the same corner at height 0.
    return terrain.GetPathGridPoint(cell, corner) ? corner : NTPathManagerBase::GetPathCellCorner(cell);
}

NiPoint3 NTPathManager::GetPathCellCenter(CellKey cell) const
{
    NiPoint3 center = GetPathCellCenterXY(cell);
    center.z = terrain.GetPathGridHeight(center.x, center.y);
    return center;
}

void NTPathManager::SetGridSize(CellKey blocks, CellKey cells)
{
    NTPathManagerBase::SetGridSize(blocks, cells);
    // One empty slot per block, row by row. InitGrid calls Reset beforehand, which has already
    // detached the old meshes.
    meshes.assign(size_t(blocks.x) * size_t(blocks.y), nullptr);
    viewMode = kPathHidden;
    root->SetCulled(true);
}

void NTPathManager::Reset()
{
    root->DetachAllChildren();
    meshes.clear();
    NTPathManagerBase::Reset();
}

void NTPathManager::OnBlockAttached(CellKey block)
{
    if (viewMode != kPathHidden)
        ShowBlock(block);
}

void NTPathManager::ReleaseBlock(CellKey block)
{
    HideBlock(block);
    NTPathManagerBase::ReleaseBlock(block);
}

void NTPathManager::HideBlock(CellKey block)
{
    if (!GetBlockRecord(block))
        return;
    // Row-major index: with four blocks in a row, block 1,2 is slot 2 * 4 + 1 = 9.
    NiPointer<NiMesh>& mesh = meshes[size_t(block.y * GetBlockCounts().x + block.x)];
    if (mesh)
        root->DetachChild(mesh);
    mesh = nullptr;
}

void NTPathManager::ShowBlock(CellKey block)
{
    static constexpr float kLift = 0.05f;
    NTPathBlockRecord* record = GetBlockRecord(block);
    NTPathCellGrid* grid = record ? record->GetGrid() : nullptr;
    const NTerrainBlock* ground = terrain.GetBlock(block);
    // A block without ground is passed over here; OnBlockAttached shows it later if a view is on.
    if (!grid || !ground)
        return;
    HideBlock(block);
    const CellKey size = grid->GetSize();
    NiPointer<NiMesh> mesh = MakeCellMesh(size,
        [&](CellKey corner)
        {
            NiPoint3 place;
            ground->GetDetailCorner(corner, place);
            // Raised a little, so that the mesh does not coincide with the ground whose corners it
            // copies.
            place.z += kLift;
            return place;
        });
    mesh->SetName(Format("PathBlock[%02d,%02d]", block.x, block.y).c_str());
    // Store the mesh before recolouring: RecolourRect finds it through this list and would
    // otherwise skip the block.
    meshes[size_t(block.y * GetBlockCounts().x + block.x)] = mesh;
    root->AttachChild(mesh, true);
    RecolourRect(JoinPathCell({ block, { 0, 0 } }), size);
    root->UpdateProperties();
    root->Update(0);
}

NiColorA NTPathManager::GetColour(const NTPathCellGrid& grid, CellKey cell) const
{
    const uint16_t flags = grid.GetFlags(cell);
    const NiColorA nothing(0, 0, 0, 0);
    switch (viewMode)
    {
        case 2:
        case 3:
        case 4:
        case 5: return flags ? NiColorA(GetPathCellColour(flags), alpha) : nothing;
        case kPathSelectedFlag:
            // All bits of the selection must be set: with selection 6, a cell with flags 4 stays
            // clear. A selection of 0 matches every cell.
            return (flags & selectedFlag) == selectedFlag ? NiColorA(NiColor::Black(), alpha) : nothing;
        case kPathAreaColours:
        {
            const PathArea* area = PathAreaList::FindArea(grid.GetArea(cell));
            return area && area->id != 0 ? NiColorA(area->colour, alpha) : nothing;
        }
        case kPathFreeForBuilding:
            return (flags & kPathForBuilding) && !(flags & kPathNoBuilding)
                       ? NiColorA(GetPathCellColour(kPathForBuilding), alpha)
                       : nothing;
        default: return nothing;
    }
}

void NTPathManager::RecolourRect(CellKey start, CellKey size)
{
    SplitCell split;
    if (viewMode == kPathHidden || !SplitPathCell(start, split))
        return;
    ForEachPart(split, size,
        [&](NTPathBlockRecord& record, CellKey first, CellKey, CellKey part)
        {
            const CellKey block = record.GetKey();
            // Blocks that are not shown have no mesh and need no colour; ShowBlock colours them in
            // full later.
            NiMesh* mesh = meshes[size_t(block.y * GetBlockCounts().x + block.x)];
            if (!mesh)
                return;
            for (int32_t y = first.y; y < first.y + part.y; y++)
                for (int32_t x = first.x; x < first.x + part.x; x++)
                    SetCellMeshColour(*mesh, GetCellsPerBlock(), { x, y }, GetColour(*record.GetGrid(), { x, y }));
        });
}

void NTPathManager::SetViewMode(int32_t mode)
{
    // Set before the loop, because ShowBlock colours through GetColour, which reads the mode. A
    // change from one view to another rebuilds the meshes.
    viewMode = mode;
    root->SetCulled(mode == kPathHidden);
    for (int32_t y = 0; y < GetBlockCounts().y; y++)
        for (int32_t x = 0; x < GetBlockCounts().x; x++)
            if (mode == kPathHidden)
                HideBlock({ x, y });
            else
                ShowBlock({ x, y });
}

void NTPathManager::SetPathDisplay(float newAlpha, bool on)
{
    // The alpha goes in first, since SetViewMode colours the cells with it.
    alpha = newAlpha;
    SetViewMode(on ? kPathFreeForBuilding : kPathHidden);
}

void NTPathManager::ApplyAttributeGrid(const SplitCell& start, const NTPathCellGrid& grid, PathWrite mode)
{
    // Write first, then recolour: the colours are read back from the stored cells, not from the
    // given grid.
    NTPathManagerBase::ApplyAttributeGrid(start, grid, mode);
    RecolourRect(JoinPathCell(start), grid.GetSize());
}

void NTPathManager::SetSecondValueRect(CellKey start, CellKey size, uint16_t value)
{
    NTPathManagerBase::SetSecondValueRect(start, size, value);
    RecolourRect(start, size);
}
