/*
 * Collects the cells from one cell to another in order, both ends included; Add fails once 30 are
 * held. Straight and evenly diagonal ways are stepped directly, since each step lands on a whole
 * cell. The rest follow the line between the middles of the two cells.
 */
#include "game/battlefield/cltBFCellCollision.h"

#include "base/NProfiler.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

static int32_t Sign(int32_t value) { return (value > 0) - (value < 0); }

bool cltBFCellCollision::Add(Point cell)
{
    if (size_t(count) == cells.size())
        return false;
    cells[size_t(count++)] = cell;
    return true;
}

bool cltBFCellCollision::CalcIntersectingCells(Point from, Point to)
{
    PROFILE("cltBFCellCollision::CalcIntersectingCells");
    count = 0;
    const int32_t columns = to.x - from.x, rows = to.y - from.y;
    if (columns && rows && std::abs(columns) != std::abs(rows))
        return CalcIntersectingCells_ByOther(from, to, false);
    for (int32_t i = 0; i <= std::max(std::abs(columns), std::abs(rows)); i++)
        if (!Add({ from.x + i * Sign(columns), from.y + i * Sign(rows) }))
            return false;
    return true;
}

// Column by column: from where the line enters a column to where it leaves it. A cell is ten units wide.
bool cltBFCellCollision::CalcIntersectingCells_ByOther(Point from, Point to, bool transposed)
{
    PROFILE("cltBFCellCollision::CalcIntersectingCells_ByOther");
    // Swapping x and y makes the rows the longer way, and Add gets the cells swapped back. The
    // divisor below cannot be zero, as only ways that change both column and row come here.
    if (std::abs(to.x - from.x) > std::abs(to.y - from.y))
        return CalcIntersectingCells_ByOther({ from.y, from.x }, { to.y, to.x }, true);
    constexpr float kCell = 10, kMiddle = 5;
    const float slope = float(to.y - from.y) / float(to.x - from.x);
    const int32_t right = Sign(to.x - from.x), down = Sign(to.y - from.y);
    // From (0,0) to (1,2) y begins at 15, so column 0 gives rows 0 and 1, and column 1 gives rows
    // 1 and 2.
    float y = float(from.y) * kCell + kMiddle + slope * kMiddle * float(right);
    int32_t row = from.y;
    for (int32_t column = from.x;; column += right)
    {
        const int32_t leaves = column == to.x ? to.y : int32_t(y / kCell);
        const int32_t last = down > 0 ? std::min(leaves, to.y) : std::max(leaves, to.y);
        for (;; row += down)
        {
            if (!Add(transposed ? Point{ row, column } : Point{ column, row }))
                return false;
            if (row == last)
                break;
        }
        if (column == to.x)
            return true;
        y += std::abs(slope) * kCell * float(down);
    }
}
