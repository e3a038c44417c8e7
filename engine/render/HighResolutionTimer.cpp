/*
 * Keeps three tick marks and a state, and works out times only when asked. Pausing freezes the end
 * mark and resuming adds the gap to the paused sum. Stop, Pause and Resume do nothing in a state
 * that does not fit them.
 */
#include "engine/render/HighResolutionTimer.h"

#include "platform/Clock.h"

static constexpr double kTicksPerSecond = 1e7;

static float ToSeconds(int64_t ticks) { return float(double(ticks) / kTicksPerSecond); }

void HighResolutionTimer::Start()
{
    start = stop = platform::Clock::Ticks();
    paused = 0;
    state = State::Running;
}

void HighResolutionTimer::Stop()
{
    if (state != State::Running)
        return;
    stop = platform::Clock::Ticks();
    state = State::Stopped;
}

void HighResolutionTimer::Pause()
{
    if (state != State::Running)
        return;
    stop = platform::Clock::Ticks();
    state = State::Paused;
}

void HighResolutionTimer::Resume()
{
    if (state != State::Paused)
        return;
    paused += platform::Clock::Ticks() - stop;
    state = State::Running;
}

float HighResolutionTimer::ElapsedSeconds() const
{
    // Started at 0, paused at 100, resumed at 150 and read at 200: 200 - 0 - 50 = 150 ticks.
    const int64_t end = state == State::Running ? platform::Clock::Ticks() : stop;
    return ToSeconds(end - start - paused);
}

float HighResolutionTimer::PausedSeconds() const { return ToSeconds(paused); }

float HighResolutionTimer::NowSeconds() { return ToSeconds(platform::Clock::Ticks()); }
