// Colours of grounds, for terrain tiles and ground pieces. They repeat after one unit in u and v.
#pragma once

#include "demo/models/Paint.h"

namespace demo
{
    NiColor GrassColor(float u, float v);
    NiColor MeadowColor(float u, float v); // with flowers
    NiColor EarthColor(float u, float v);
    NiColor SandColor(float u, float v);
    NiColor CobbleColor(float u, float v);
    NiColor RockColor(const NiPoint3& place); // in the round, about one feature a unit
}
