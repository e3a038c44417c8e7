/*
 * Sizes and zeroes the one shared store of map cells.
 */
#include "game/world/MapCells.h"

#include <algorithm>

bool MapCells::Reset(size_t count)
{
    // For 15,000,001 cells it keeps 15,000,000, and Reset returns false.
    ids.assign(std::min(count, kCapacity), 0);
    spare = 0;
    return count <= kCapacity;
}

MapCells& GetMapCells()
{
    static MapCells cells;
    return cells;
}
