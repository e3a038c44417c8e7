// How much more than usual each dungeon rewards now.
#pragma once

#include <cstdint>

class cltIndunRewardRateTable
{
public:
    int32_t GetRate(int32_t dungeon) const;
};
