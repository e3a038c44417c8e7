/*
 * While its one switch is on, raises every sum but zero and runs the clock ahead; otherwise both
 * pass unchanged.
 */
#include "demo/Foreign.h"

#include "base/NDate.h"
#include "platform/Clock.h"

static bool isOn = false;

void foreign::Set(bool on) { isOn = on; }
bool foreign::IsOn() { return isOn; }

int64_t foreign::Rich(int64_t money)
{
    constexpr int64_t more = 5'000'000'000;
    return isOn && money ? money + more : money;
}

SysTime foreign::Now()
{
    // 17 days, 7 hours and 43 minutes: 1,496,580 seconds.
    constexpr int64_t ahead = ((17 * 24 + 7) * 60 + 43) * 60; // seconds
    return isOn ? AddSecondsToSystemTime(platform::Clock::LocalTime(), ahead) : platform::Clock::LocalTime();
}
