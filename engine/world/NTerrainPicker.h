// Finds the point of the ground under a point of the screen.
#pragma once

#include "engine/CellKey.h"
#include "engine/Forward.h"

#include <cstdint>

class NTerrainPicker
{
public:
    bool PerformPick(NiCamera* camera, int32_t x, int32_t y);
    bool PerformColorPick(NiCamera* camera, int32_t x, int32_t y);
    NiPoint3 PickPoint(const NiPoint3& origin, const NiPoint3& direction);

    // Of the last hit.
    NiPoint3 GetPoint() const;
    CellKey GetBlock() const { return block; }
    CellKey GetCell() const { return cell; }
    CellKey GetHalfCell() const { return halfCell; }
    CellKey GetQuarterCell() const { return quarterCell; }

private:
    float x = 0, y = 0, z = 0;
    CellKey block, cell, halfCell, quarterCell;
};
