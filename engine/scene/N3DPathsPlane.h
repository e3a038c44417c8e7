// A flat grid that shows which cells are free where furniture is placed.
#pragma once

#include "engine/scene/NTPathCellGrid.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"

class N3DPathsPlane
{
public:
    bool Create(int32_t width, int32_t height, float cellSize);         // false when there is one already
    void RecolourPlane(int32_t x0, int32_t y0, int32_t x1, int32_t y1); // after changes of the grid
    void Clear();

    NTPathCellGrid& GetGrid() { return grid; }
    NiNode* GetRoot() const { return root; } // null before Create

private:
    NTPathCellGrid grid;
    NiPointer<NiNode> root;
    NiPointer<NiMesh> mesh;
};
