// What the mouse points at in the world.
#pragma once

#include "engine/Forward.h"

#include <cstdint>

enum PickKind : int32_t
{
    kPickMapDoodad = 10,
    kPickPlacedDoodad = 11,
    kPickCharacter = 13,
    kPickNone = 99,
};

struct PickRecord
{
    int32_t id = -1;
    int32_t kind = kPickNone;
    NiAVObject* node = nullptr;
    int32_t value = 0;
};
