// The grids of a map: terrain cells, half cells (which are the path cells) and quarter cells. x grows to the east, y to
// the north; rows are counted from the north-west corner, the grid's origin.
#pragma once

#include "engine/CellKey.h"
#include "scenegraph/NiPoint3.h"

#include <algorithm>

inline constexpr float kCellSize = 1.6f, kHalfCellSize = 0.8f, kQuarterCellSize = 0.4f;
inline constexpr float kModelScale = 0.025f; // models are built 40 times as large as the world

inline CellKey GridCellAt(const NiPoint3& origin, float x, float y, float cellSize)
{
    const auto index = [](float value) { return value == value ? int32_t(std::clamp(value, -32768.f, 32767.f)) : -1; };
    return { index(std::floor((x - origin.x) / cellSize)), index(-std::ceil((y - origin.y) / cellSize)) };
}

inline NiPoint3 GridCellCenter(const NiPoint3& origin, CellKey cell, float cellSize)
{
    return { origin.x + (float(cell.x) + 0.5f) * cellSize, origin.y - (float(cell.y) + 0.5f) * cellSize, 0 };
}
