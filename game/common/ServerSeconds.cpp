#include "game/common/ServerSeconds.h"

#include "base/NDate.h"
#include "game/common/cltCommonLogic.h"
#include "platform/Clock.h"

#include <cmath>

// Zones differ by whole quarters of an hour; the rest is how wrong this machine's clock is.
int64_t GetServerSeconds()
{
    constexpr int64_t quarter = 15 * 60, farthest = 14 * 3600, k1970 = 11'644'473'600;
    const SysTime& calendar = pclLogic->GetServerTime();
    const auto there = int64_t(platform::FromUtcTime(calendar) / platform::kFileTimePerSecond);
    const auto here = int64_t(platform::Clock::Now() / platform::kFileTimePerSecond);
    const int64_t zone = std::llround(double(there - here) / double(quarter)) * quarter;
    if (std::abs(zone) > farthest) // one of the clocks is set wrong
        return DateToTime(calendar);
    return there - zone - k1970;
}
