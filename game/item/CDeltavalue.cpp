/*
 * Moves a value through a queue of targets, each with its own duration and easing. PushTarget
 * starts a target at once when nothing is under way; otherwise it waits until Update finishes the
 * one before. The value changes only inside Update, which reads the clock itself.
 */
#include "game/item/CDeltavalue.h"

#include "game/common/cltCommonLogic.h"

#include <cmath>

static uint32_t Now() { return pclLogic ? pclLogic->GetClock() : 0; }

bool CDeltavalue::PushTarget(uint32_t milliseconds, double newTarget, int32_t newEasing)
{
    // The oldest waiting target is given up. The one under way has already left the queue and runs
    // on.
    if (queue.size() > kQueueLimit)
        queue.pop_front();
    queue.push_back({ milliseconds, newTarget, newEasing });
    if (!active)
        StartNext();
    return active;
}

void CDeltavalue::StartNext()
{
    if (queue.empty())
        return;
    const Waiting next = queue.front();
    queue.pop_front();
    start = current;
    startTime = Now();
    duration = next.duration;
    target = next.target;
    easing = next.easing;
    active = true;
}

double CDeltavalue::Update()
{
    if (!active)
        return current;
    // A duration of 0 counts as finished, which also keeps the division from zero.
    const double progress = duration == 0 ? 1 : double(Now() - startTime) / duration;
    if (progress >= 1)
    {
        // The target is taken over exactly before StartNext runs, since that uses current as the
        // next start.
        current = target;
        active = false;
        StartNext();
        return current;
    }

    constexpr double quarter = 1.5707963267948966;
    const auto t = float(progress);
    const auto angle = float(t * quarter);
    const double way = target - start;
    switch (easing)
    {
        case Linear: current = start + way * t; break;
        case SlowEnd: current = start + way * std::sin(angle); break;
        case SlowStart: current = start + way * (1 - std::cos(angle)); break;
        case Square: current = start + way * (t * t); break;
        case Root: current = start + way * std::sqrt(t); break;
        default: break;
    }
    return current;
}
