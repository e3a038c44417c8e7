// What the player's character shows of himself.
#pragma once

#include <cstdint>

struct EmoticonRequest
{
    int16_t charId = 0, unused2 = 0;
    int16_t emoticon = 0;
    uint8_t on = 0, unused7 = 0;
};
static_assert(sizeof(EmoticonRequest) == 8);

struct StateRequest
{
    int16_t charId = 0, unused2 = 0;
    int32_t state = 0;
};
static_assert(sizeof(StateRequest) == 8);
