#pragma once

#include <cstdint>

// How much each bonus counts in each kind of fight, in ten-thousandths.
class cltPvPBalanceInfo
{
public:
    static constexpr int32_t kGroups = 5, kColumns = 6;

    static int16_t GetValue(int32_t group, int32_t column);
    static bool Load();
};
