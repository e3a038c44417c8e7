// Weekly times at which buffs hold.
#pragma once

#include <cstdint>

struct BuffPeriodRow;

class cltBuffPeriodTable
{
public:
    bool IsInPeriod(int32_t kind, int32_t value) const;
    const BuffPeriodRow* GetRow(int32_t index) const;
    int32_t GetCount() const;
};
