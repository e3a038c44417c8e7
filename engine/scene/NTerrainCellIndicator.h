// Marks cells on the ground: where a house may stand, where a battle's characters may go. The terrain of a world has
// eight of them.
//
//     NTerrainCellIndicator& marks = *terrain.GetCellIndicator(0);
//     marks.Reset();
//     marks.AddCell(cell);
//     marks.BuildPlain("NTexture\\Mark.tga", 0.1f, false);
#pragma once

#include "engine/CellKey.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiNode.h"

#include <array>
#include <span>
#include <vector>

class NTerrainManager;
class NDecalCreator;
class NiMesh;

class NTerrainCellIndicator
{
public:
    using Values = std::array<int32_t, 4>; // the caller's own
    struct Cell
    {
        CellKey cell;
        Values values;
    };

    NTerrainCellIndicator(const NTerrainManager& terrain, const std::vector<NDecalCreator*>& surfaces)
        : terrain(terrain), surfaces(surfaces)
    {
    }
    ~NTerrainCellIndicator() { Reset(); }

    void Reset(); // no cells, nothing to see, white
    void ClearCells() { cells.clear(); }
    void AddCell(CellKey cell, const Values& values = {}) { cells.push_back({ cell, values }); }
    const Cell* GetCell(int32_t index) const; // null outside
    int32_t GetCellCount() const { return int32_t(cells.size()); }

    // One quad a cell, raised by the height. As decals the quads also lie on the floors of models.
    void BuildPlain(const char* texture, float height, bool asDecal);
    // A texture of its own for each cell, by number; from the last number on they begin again. The turn, 0 … 3, is that
    // of all pictures, a quarter each.
    void BuildTextured(std::span<const int32_t> textureOfCell, std::span<const char* const> textures, float height,
        int32_t turn, bool asDecal);

    void SetColour(const NiColorA& value);
    void SetQuadColour(int32_t quad, const NiColorA& value);
    void Show(bool on);

private:
    struct Quad // of one cell
    {
        NiMesh* mesh;
        size_t first, count; // corners in the mesh
    };
    using Pictures =
        std::array<NiPoint2, 4>; // at the north-western, south-western, north-eastern, south-eastern corner

    template <class F>
    void Build(const char* name, float height, const Pictures& pictures, bool asDecal, F textureOf);
    void Paint(const Quad& quad, const NiColorA& value);

    const NTerrainManager& terrain;
    const std::vector<NDecalCreator*>& surfaces;
    std::vector<Cell> cells;
    std::vector<Quad> quads;
    NiPointer<NiNode> root;
    NiColorA colour = NiColorA(1, 1, 1, 1);
};
