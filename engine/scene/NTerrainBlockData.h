// The heights of one terrain block: at the corners of its cells (1.6 units apart) and, finer, at half cells (0.8).
// Column c lies at x = origin + c steps, row r at y = origin - r steps.
#pragma once

#include "engine/world/GridUnits.h"

#include <vector>

class NTerrainBlockData
{
public:
    // Without heights of their own, cells get the default height, and the fine grid is made from the cells'.
    void Init(float originX, float originY, float defaultHeight, CellKey cells, std::vector<float> cornerHeights,
        bool withCells, std::vector<float> detailHeights, bool withDetail);
    void Free();

    CellKey GetCells() const { return cells; }
    bool HasCellHeights() const { return !cornerHeights.empty(); }
    bool HasDetailHeights() const { return !detailHeights.empty(); }

    // False outside the block, or without the grid that is asked.
    bool GetCellCorner(CellKey corner, NiPoint3& out) const;
    bool GetDetailCorner(CellKey halfCell, NiPoint3& out) const;
    bool GetPositionAtQuarterPoint(CellKey quarter, NiPoint3& out) const;
    bool GetDetailPositionAtQuarterPoint(CellKey quarter, NiPoint3& out) const;

    // Take the position's height. Quarter points that do not lie on the grid change nothing.
    bool SetCellCornerHeight(CellKey corner, const NiPoint3& position);
    bool SetDetailHeight(CellKey halfCell, const NiPoint3& position);
    bool SetHeightAtQuarterPoint(CellKey quarter, const NiPoint3& position);
    bool SetDetailHeightAtQuarterPoint(CellKey quarter, const NiPoint3& position);

    // The fine grid anew from the cells' corners, of a rectangle of cells.
    void DeriveDetailHeights(CellKey first, CellKey last);

private:
    // A grid of points: `steps` quarter cells apart.
    struct Grid
    {
        const std::vector<float>& heights;
        int32_t across, down; // intervals
        int32_t steps;
    };
    Grid GetCornerGrid() const { return { cornerHeights, cells.x, cells.y, 4 }; }
    Grid GetDetailGrid() const { return { detailHeights, 2 * cells.x, 2 * cells.y, 2 }; }
    bool GetPoint(const Grid& grid, CellKey point, NiPoint3& out) const;
    bool Interpolate(const Grid& grid, CellKey quarter, NiPoint3& out) const;
    static bool SetPoint(std::vector<float>& heights, const Grid& grid, CellKey point, float height);

    CellKey cells;
    float originX = 0, originY = 0;
    std::vector<float> cornerHeights, detailHeights; // row by row
};
