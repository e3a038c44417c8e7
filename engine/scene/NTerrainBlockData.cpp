/*
 * Keeps a block's heights in up to two row-by-row grids and turns grid indices into world
 * positions. Init sizes the grids, and an empty vector stands for a grid the block does not have.
 * Reads and writes share GetPoint, Interpolate and SetPoint, which learn from a Grid how many
 * intervals it has and how many quarter cells lie between its points. Setting a corner does not
 * touch the fine grid; DeriveDetailHeights has to be called for that.
 */
#include "engine/scene/NTerrainBlockData.h"

#include "core/Log.h"

#include <algorithm>

void NTerrainBlockData::Init(float x, float y, float defaultHeight, CellKey newCells, std::vector<float> corners,
    bool withCells, std::vector<float> detail, bool withDetail)
{
    Free();
    originX = x;
    originY = y;
    cells = newCells;
    // There is one more point than intervals each way: 16 by 16 cells have 17 * 17 = 289 corners
    // and 33 * 33 = 1089 detail points.
    const size_t cornerCount = size_t(cells.x + 1) * size_t(cells.y + 1);
    const size_t detailCount = size_t(2 * cells.x + 1) * size_t(2 * cells.y + 1);
    if (withCells)
    {
        cornerHeights = std::move(corners);
        // A list that is too short is filled up with the default height, one that is too long is
        // cut.
        cornerHeights.resize(cornerCount, defaultHeight);
    }
    if (withDetail)
    {
        // Has to be asked before the move, which takes the contents out of the argument.
        const bool derive = detail.size() != detailCount;
        detailHeights = std::move(detail);
        detailHeights.resize(detailCount, defaultHeight);
        if (derive && withCells)
            DeriveDetailHeights({ 0, 0 }, { cells.x - 1, cells.y - 1 });
    }
}

void NTerrainBlockData::Free()
{
    cornerHeights.clear();
    detailHeights.clear();
}

// Both cells are included, and the rectangle is clipped to the block.
void NTerrainBlockData::DeriveDetailHeights(CellKey first, CellKey last)
{
    if (!HasCellHeights() || !HasDetailHeights())
        return;
    const int32_t firstX = std::max<int32_t>(first.x, 0), firstY = std::max<int32_t>(first.y, 0);
    const int32_t lastX = std::min<int32_t>(last.x, cells.x - 1), lastY = std::min<int32_t>(last.y, cells.y - 1);
    // Cell c covers the detail points 2c to 2c + 2, so cell 3 writes 6, 7 and 8. The rim shared
    // with neighbouring cells is written too.
    for (int32_t y = 2 * firstY; y <= 2 * lastY + 2; y++)
        for (int32_t x = 2 * firstX; x <= 2 * lastX + 2; x++)
        {
            NiPoint3 point;
            // A detail point is two quarter cells wide: point 7 asks for quarter 14, halfway
            // between corners 3 and 4.
            Interpolate(GetCornerGrid(), { 2 * x, 2 * y }, point);
            detailHeights[size_t(y * (2 * cells.x + 1) + x)] = point.z;
        }
}

bool NTerrainBlockData::GetPoint(const Grid& grid, CellKey point, NiPoint3& out) const
{
    // The far limits are included, since across and down count intervals and not points.
    if (grid.heights.empty() || point.x < 0 || point.y < 0 || point.x > grid.across || point.y > grid.down)
        return false;
    const float size = kQuarterCellSize * float(grid.steps);
    out = { originX + float(point.x) * size, originY - float(point.y) * size,
        grid.heights[size_t(point.y * (grid.across + 1) + point.x)] };
    return true;
}

bool NTerrainBlockData::Interpolate(const Grid& grid, CellKey quarter, NiPoint3& out) const
{
    if (quarter.x < 0 || quarter.y < 0 || quarter.x > 4 * cells.x || quarter.y > 4 * cells.y)
        return false;
    // The place is filled in before the grid is looked at, so without heights the caller gets
    // false but still x, y and a height of 0.
    out = { originX + float(quarter.x) * kQuarterCellSize, originY - float(quarter.y) * kQuarterCellSize, 0 };
    if (grid.heights.empty())
        return false;

    // With 4 steps, quarter 6 falls in column 1 with a share of 0.5.
    const int32_t column = quarter.x / grid.steps, row = quarter.y / grid.steps;
    const float shareX = float(quarter.x % grid.steps) / float(grid.steps);
    const float shareY = float(quarter.y % grid.steps) / float(grid.steps);
    // On the far edge column + 1 would lie outside. It is held at the last point, and as the share
    // is 0 there the result stays exact.
    const auto height = [&](int32_t x, int32_t y)
    { return grid.heights[size_t(std::min(y, grid.down) * (grid.across + 1) + std::min(x, grid.across))]; };
    const float upper = std::lerp(height(column, row), height(column + 1, row), shareX);
    const float lower = std::lerp(height(column, row + 1), height(column + 1, row + 1), shareX);
    out.z = std::lerp(upper, lower, shareY);
    return true;
}

// Takes the heights separately, because a Grid refers to them as const.
bool NTerrainBlockData::SetPoint(std::vector<float>& heights, const Grid& grid, CellKey point, float height)
{
    if (heights.empty() || point.x < 0 || point.y < 0 || point.x > grid.across || point.y > grid.down)
        return false;
    heights[size_t(point.y * (grid.across + 1) + point.x)] = height;
    return true;
}

// Returns false so that it can stand as the other branch of the corner methods.
static bool HasNoCells()
{
    LogLine(LogLevel::Debug, "ERROR : 통맵에서는 CELL 정보가 없음");
    return false;
}

bool NTerrainBlockData::GetCellCorner(CellKey corner, NiPoint3& out) const
{
    return HasCellHeights() ? GetPoint(GetCornerGrid(), corner, out) : HasNoCells();
}

bool NTerrainBlockData::GetDetailCorner(CellKey halfCell, NiPoint3& out) const
{
    return GetPoint(GetDetailGrid(), halfCell, out);
}

bool NTerrainBlockData::GetPositionAtQuarterPoint(CellKey quarter, NiPoint3& out) const
{
    return Interpolate(GetCornerGrid(), quarter, out);
}

bool NTerrainBlockData::GetDetailPositionAtQuarterPoint(CellKey quarter, NiPoint3& out) const
{
    return Interpolate(GetDetailGrid(), quarter, out);
}

bool NTerrainBlockData::SetCellCornerHeight(CellKey corner, const NiPoint3& position)
{
    return HasCellHeights() ? SetPoint(cornerHeights, GetCornerGrid(), corner, position.z) : HasNoCells();
}

bool NTerrainBlockData::SetDetailHeight(CellKey halfCell, const NiPoint3& position)
{
    return SetPoint(detailHeights, GetDetailGrid(), halfCell, position.z);
}

bool NTerrainBlockData::SetHeightAtQuarterPoint(CellKey quarter, const NiPoint3& position)
{
    // Quarter 8 is corner 2, quarter 6 is refused. A negative multiple such as -4 passes the
    // remainder test, but SetPoint turns corner -1 down.
    return quarter.x % 4 == 0 && quarter.y % 4 == 0 && SetCellCornerHeight({ quarter.x / 4, quarter.y / 4 }, position);
}

bool NTerrainBlockData::SetDetailHeightAtQuarterPoint(CellKey quarter, const NiPoint3& position)
{
    return quarter.x % 2 == 0 && quarter.y % 2 == 0 && SetDetailHeight({ quarter.x / 2, quarter.y / 2 }, position);
}
