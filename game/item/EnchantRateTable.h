#pragma once

#include <cstdint>

class EnchantRateTable
{
public:
    int32_t GetRate(int32_t group, int32_t step, int32_t filter) const; // -1 none
};
