// What the player's character shows of himself.
#pragma once

#include "core/WhoIds.h"

#include <cstdint>

struct EmoticonRequest
{
    ShortCharId charId;
    // Without it emoticon would slide from offset 4 to 2.
    int16_t unused2 = 0;
    int16_t emoticon = 0;
    uint8_t on = 0, unused7 = 0;
};
static_assert(sizeof(EmoticonRequest) == 8);

struct StateRequest
{
    ShortCharId charId;
    // Zeroes the two bytes that aligning state would leave unset.
    int16_t unused2 = 0;
    int32_t state = 0;
};
static_assert(sizeof(StateRequest) == 8);
