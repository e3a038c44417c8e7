/*
 * Adds up engine time from platform ticks and lets a frame begin once 1/limit seconds have passed
 * since the last accepted tick; delta and the rates are set along with it.
 */
#include "engine/world/FrameClock.h"

#include "platform/Clock.h"

#include <algorithm>

static constexpr double kTicksPerSecond = 10'000'000;
static constexpr double kFirstFrameTime = 0.01; // frames before it do not count

FrameClock& GetFrameClock()
{
    static FrameClock clock;
    return clock;
}

double FrameClock::GetWaitingTime() const
{
    if (lastTicks < 0)
        return 0;
    return std::max(0.0, 1.0 / double(limit) - double(platform::Clock::Ticks() - lastTicks) / kTicksPerSecond);
}

bool FrameClock::Tick()
{
    const int64_t now = platform::Clock::Ticks();
    if (lastTicks < 0)
        lastTicks = now;
    const double elapsed = double(now - lastTicks) / kTicksPerSecond;
    // lastTicks stays, so short waits add up.
    if (elapsed < 1.0 / double(limit))
        return false;
    lastTicks = now;
    time += elapsed;
    // lastFrameTime stays: at limit 250, steps of 4 ms give a first delta of 12 ms.
    if (time < kFirstFrameTime)
        return false;

    delta = time - lastFrameTime;
    lastFrameTime = time;
    rate = float(1 / delta);
    highestRate = std::max(highestRate, rate);
    lowestRate = std::min(lowestRate, rate);
    return true;
}
