// What the mouse points at in the world.
#pragma once

#include "scenegraph/NiAVObject.h"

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
    NiPointer<NiAVObject> node; // the named one
    int32_t value = 0;

    bool IsSame(const PickRecord& other) const { return id == other.id && kind == other.kind && node == other.node; }
};
