#pragma once

#include <cstdint>

struct PriceRecord
{
    int16_t unique = 0;
    int16_t count = 0;
    int64_t price = 0;
    float average = 0;
    int32_t values[2] = {};
};
static_assert(sizeof(PriceRecord) == 32);
