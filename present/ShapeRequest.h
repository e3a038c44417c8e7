// All that decides what a 3D character wears and holds, gathered before the shape manager writes its parts.
#pragma once

#include "core/Idle.h"
#include "engine/Char3DKey.h"

#include <cstdint>

class N3DCAppearanceInfo;
struct cltCharAppearance;

// What the player lets be seen; callers set them, and the rules for hats and masks take some back.
enum ShapeVisibility : uint32_t
{
    kShowChosen = 0x1, // the player has said what others may see; without any bit that is all
    kShowHelmet = 0x4,
    kShowMask = 0x8,
    kShowBody = 0x10,
    kShowWeapons = 0x20,
    kShowHat = 0x40,
    kShowEquipment = 0x80,
    kShowMount = 0x100,
    kShowAll = 0x1FC,
};

struct ShapeRequest
{
    Char3DKey character;
    N3DCAppearanceInfo* info = nullptr;
    const cltCharAppearance* appearance = nullptr;
    int32_t kind = 0;
    int32_t previousMotion = 0, motion = 0;
    uint32_t visibility = 0;
    Idle<uint8_t> weaponInHand;
    int32_t mount = -1; // -1 none
};
