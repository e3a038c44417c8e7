#pragma once

#include <cstdint>

struct UseItemRecord
{
    int16_t position = 0;
    int32_t unique = 0;
    uint8_t place = 0;
    uint8_t targetPlace = 0;
    int32_t unused = 0;
};
static_assert(sizeof(UseItemRecord) == 16);
