#pragma once

#include <cstdint>

// A period with an absolute end, or with relative counts.
struct cltPeriodInfo
{
    bool HasAbsoluteEnd() const { return end > 0 && counts[0] <= 0 && counts[1] <= 0; }
    bool HasRelativeCounts() const { return end == 0 && counts[0] > 0 && counts[1] > 0; }
    bool HasLimit() const { return HasAbsoluteEnd() || HasRelativeCounts(); }
    bool HasSecondValue() const { return second > 0; }

    int64_t second = 0;
    int64_t end = 0;
    int16_t counts[2] = {};
};
