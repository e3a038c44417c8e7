// A place on a map: a map index and a cell of 0.8.
#pragma once

#include <cstdint>

// As messages and item records carry it.
struct MapPosition
{
    int16_t map = -1, x = 0, y = 0;
};

// As the map-position table names it.
struct MapPosInfo
{
    int32_t map = -1, x = 0, y = 0;
};
