// Where and how a doodad stands: as the map's doodad file stores it.
#pragma once

#include "engine/CellKey.h"

#include <cfloat>
#include <cstdint>

class NiAVObject;

struct DoodadDesc
{
    uint32_t id = 0;
    uint32_t kind = 0;
    float x = FLT_MAX, y = FLT_MAX, z = FLT_MAX;
    CellKey cell;
    uint32_t carried = 0; // kept, not read
    int16_t carried2 = 0, spare = 0;
    float scale = 1;
    float rotation[3] = {};
    CellKey firstBlock{ -1, -1 }, lastBlock{ -1, -1 }; // covered by it

    void ApplyTo(NiAVObject& model) const;
};
static_assert(sizeof(DoodadDesc) == 56);
