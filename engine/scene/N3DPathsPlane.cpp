/*
 * Builds a flat mesh with one coloured square for each cell of a path grid, and keeps the two in
 * step on request. Create makes mesh, node and grid together; whoever then changes the grid must
 * call RecolourPlane for the changed cells, as the mesh does not follow by itself. After Clear,
 * Create can be called again.
 */
#include "engine/scene/N3DPathsPlane.h"

#include "engine/scene/PathCellMesh.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiStencilProperty.h"

static constexpr float kEdge = 0.0125f, kAlpha = 0.4f;

bool N3DPathsPlane::Create(int32_t width, int32_t height, float cellSize)
{
    // Written as !(cellSize > 0), the test refuses NaN too.
    if (root || width < 1 || height < 1 || !(cellSize > 0) || width > INT16_MAX || height > INT16_MAX)
        return false;
    mesh = MakeCellMesh({ width, height },
        [&](CellKey corner) {
            // Rows run towards negative y, and all is shifted by the edge: with cells of 0.5 the
            // corner (2, 3) lies at (0.9875, -1.5125).
            return NiPoint3{ float(corner.x) * cellSize - kEdge, -float(corner.y) * cellSize - kEdge, 0 };
        });
    mesh->SetName("N3DPathsPlane_Mesh");
    mesh->GetProperty<NiAlphaProperty>()->SetNoSorter(true);
    auto* faces = new NiStencilProperty;
    faces->SetDrawMode(NiStencilProperty::DrawMode::Both);
    mesh->AttachProperty(faces);

    root = new NiNode;
    root->SetName("N3DPathsPlane");
    root->AttachChild(mesh);
    // Must come before the colouring, which takes its limits and flags from the grid.
    grid.Create({ width, height }, true, true);
    RecolourPlane(0, 0, width - 1, height - 1);
    return true;
}

void N3DPathsPlane::RecolourPlane(int32_t x0, int32_t y0, int32_t x1, int32_t y1)
{
    const CellKey size = grid.GetSize();
    if (!mesh)
        return;
    // Both ends belong to the range; what lies outside the grid is cut off.
    for (int32_t y = std::max(y0, 0); y <= std::min<int32_t>(y1, size.y - 1); y++)
        for (int32_t x = std::max(x0, 0); x <= std::min<int32_t>(x1, size.x - 1); x++)
        {
            const uint16_t flags = grid.GetFlags({ x, y });
            const float alpha = HasOwnPathColour(flags) ? 0 : kAlpha; // these words are not shown
            SetCellMeshColour(*mesh, size, { x, y }, NiColorA(GetPathCellColour(flags), alpha));
        }
    root->Update(0);
}

void N3DPathsPlane::Clear()
{
    // The parent holds the node too and would go on showing it.
    if (root && root->GetParent())
        root->GetParent()->DetachChild(root);
    root = nullptr;
    mesh = nullptr;
    grid.Release();
}
