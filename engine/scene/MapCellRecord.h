// A cell of a map's terrain, as the file stores it.
#pragma once

#include <cstddef>
#include <cstdint>

struct MapCellRecord
{
    struct Layer
    {
        uint8_t tile = 0;     // low half: the tile; high half: the variant of the mask
        uint8_t coverage = 0; // 1 … 14 a mask over the cell, from 15 on the whole cell, 0 nothing
    };
    Layer layers[4];
    uint8_t hasWater = 0, unused[3] = {};
    float waterHeight = 0;
    uint16_t waterPlane = 0, unused2 = 0; // version 116 on
};
static_assert(sizeof(MapCellRecord) == 20);
inline constexpr size_t kOldMapCellSize = 16; // before version 116: without the plane
