// A number that moves to a target over a given time, along one of five curves; further targets wait and follow without
// a gap. Driven by its owner's frame update.
#pragma once

#include <cstddef>
#include <cstdint>
#include <deque>

class CDeltavalue
{
public:
    enum Easing : int32_t
    {
        Linear,
        SlowEnd,   // a quarter of a sine
        SlowStart, // the same of a cosine
        Square,
        Root,
    };

    void Reset();                                                          // to 0, and nothing waits
    bool PushTarget(uint32_t milliseconds, double target, int32_t easing); // 0 ms: at the next update
    void StartNext();
    double Update(); // answers the value of this moment
    void Stop();     // stays where it is
    void SetQueueLimit(int32_t limit) { queueLimit = size_t(limit > 0 ? limit : 0); } // targets that may wait

    double GetCurrent() const { return current; }
    double GetTarget() const { return target; }
    bool IsActive() const { return active; }

private:
    struct Step
    {
        uint32_t duration;
        double target;
        int32_t easing;
    };

    std::deque<Step> waiting;
    uint32_t startTime = 0, duration = 0;
    double start = 0, current = 0, target = 0;
    int32_t easing = Linear;
    bool active = false;
    size_t queueLimit = 20;
};
