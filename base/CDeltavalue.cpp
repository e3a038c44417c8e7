/*
 * Moves a number through a queue of timed targets. PushTarget queues a step and starts it if
 * nothing runs; Update reads the clock, computes the value and, at a step's end, has StartNext
 * take the next one. Between updates the value stands still.
 */
#include "base/CDeltavalue.h"

#include "platform/Clock.h"

#include <cmath>

void CDeltavalue::Reset() { *this = {}; }

void CDeltavalue::Stop()
{
    waiting.clear();
    active = false;
}

bool CDeltavalue::PushTarget(uint32_t milliseconds, double newTarget, int32_t newEasing)
{
    if (waiting.size() > queueLimit)
        waiting.pop_front();
    waiting.push_back({ milliseconds, newTarget, newEasing });
    if (!active)
        StartNext();
    return active;
}

void CDeltavalue::StartNext()
{
    if (waiting.empty())
        return;
    const Step step = waiting.front();
    waiting.pop_front();
    startTime = platform::Clock::Milliseconds();
    duration = step.duration;
    start = current;
    target = step.target;
    easing = step.easing;
    active = true;
}

double CDeltavalue::Update()
{
    if (!active)
        return current;
    // A duration of 0 counts as finished, which also avoids dividing by zero.
    const double progress = duration == 0 ? 1 : double(platform::Clock::Milliseconds() - startTime) / double(duration);
    if (progress >= 1)
    {
        current = target;
        active = false;
        // The next step starts at this update's time, from the exact target just reached.
        StartNext();
        return current;
    }
    // quarter runs from 0 to half of pi. At half time Square has gone 0.5 * 0.5 of the way: 2.5 on
    // a move from 0 to 10.
    const float t = float(progress), quarter = float(progress * 1.5707963267948966);
    const double way = target - start;
    switch (easing)
    {
        case Linear: current = start + way * t; break;
        case SlowEnd: current = start + way * std::sin(quarter); break;
        case SlowStart: current = start + way * (1 - std::cos(quarter)); break;
        case Square: current = start + way * (t * t); break;
        case Root: current = start + way * std::sqrt(t); break;
        default: break; // stays until the time is up
    }
    return current;
}
