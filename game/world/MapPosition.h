// A place on a map as messages and item records carry it: a map's number and a cell of 0.8.
#pragma once

#include <cstdint>

struct MapPosition
{
    int16_t map = -1, x = 0, y = 0;
};
