/*
 * Sorts owner ids into ranges and measures cells against each other and against blocks of cells,
 * without any state.
 */
#include "game/battlefield/BFTypes.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

bool bf::IsBattleFieldId(int32_t id) { return id == 99'999 || (id >= 1 && id < 23'500); }
bool bf::IsServerUnit(int32_t id) { return id == 99'999 || (id >= 3'500 && id < 22'000); }

int32_t CellDistance(Point a, Point b) { return std::abs(a.x - b.x) + std::abs(a.y - b.y); }

// A size below 1 counts as 1, because clamp needs a lower bound that is not above the upper one.
Point NearestCellOf(Point corner, Size size, Point to)
{
    return { std::clamp(to.x, corner.x, corner.x + std::max(size.width, 1) - 1),
        std::clamp(to.y, corner.y, corner.y + std::max(size.height, 1) - 1) };
}

bool IsInCellBand(Point corner, Point cell, Size size)
{
    return (cell.x >= corner.x && cell.x < corner.x + size.width) ||
           (cell.y >= corner.y && cell.y < corner.y + size.height);
}

// The diagonals start at all four corner cells: for a 2 by 2 block at (0, 0), cell (4, 3) counts,
// being 3 aside and 3 down from corner (1, 0).
bool IsInCellLine(Point corner, Point cell, Size size)
{
    const int32_t left = std::abs(cell.x - corner.x), right = std::abs(cell.x - (corner.x + size.width - 1));
    const int32_t top = std::abs(cell.y - corner.y), bottom = std::abs(cell.y - (corner.y + size.height - 1));
    return IsInCellBand(corner, cell, size) || left == top || right == top || right == bottom || left == bottom;
}
