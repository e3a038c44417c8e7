// All that decides what a 3D character wears and holds, gathered before the shape manager writes its parts.
#pragma once

#include "engine/Char3DKey.h"

#include <cstdint>

class N3DCAppearanceInfo;
struct cltCharAppearance;

struct ShapeRequest
{
    Char3DKey character;
    N3DCAppearanceInfo* info = nullptr;
    const cltCharAppearance* appearance = nullptr;
    int32_t kind = 0;
    int32_t previousMotion = 0, motion = 0;
    uint32_t visibility = 0; // 0x4 … 0x80
    uint8_t weaponInHand = 0;
    int32_t mount = -1; // -1 none
};
