// What a day of attendance brings.
#pragma once

#include <cstdint>

struct AttendReward
{
    int32_t day = 0;
    int32_t kind = 0;
    uint8_t item[16] = {}; // unique, count and serial
};
static_assert(sizeof(AttendReward) == 24);
