// The cells that a shot crosses on its way from one cell to another.
#pragma once

#include "core/Geometry.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <span>

class cltBFCellCollision
{
public:
    // Both ends among them; false when the way is longer than the list.
    bool CalcIntersectingCells(Point from, Point to);
    std::span<const Point> GetCells() const { return { cells.data(), size_t(count) }; }

private:
    bool CalcIntersectingCells_ByOther(Point from, Point to, bool transposed);
    bool Add(Point cell);

    std::array<Point, 30> cells;
    int32_t count = 0;
};
