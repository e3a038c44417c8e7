#pragma once

#include <cstdint>

struct TimedBuff
{
    int16_t type = -1;
    int16_t kind = -1; // -1: free
    int16_t value1 = 0, value2 = 0;
    uint32_t start = 0, end = 0;
    uint8_t endless = 0;
    int16_t value18 = -1;
};
static_assert(sizeof(TimedBuff) == 20);
