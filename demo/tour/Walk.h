// The tour's player on his way over a map.
#pragma once

#include "demo/tour/Script.h"
#include "demo/world/Barrow.h"

namespace demo
{
    int32_t OwnMap();
    Script WalkTo(int32_t x, int32_t y); // a tile; until he is there, in a fight, or on another map
    Script WalkInto(const BarrowDoor& gate);
    Script BeginNear(int16_t x, int16_t y);
}
