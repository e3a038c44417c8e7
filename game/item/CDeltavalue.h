// A number that moves to its target over time, along a curve; further targets wait in a queue. The camera and parts of
// the interface move by it.
#pragma once

#include <cstddef>
#include <cstdint>
#include <deque>

class CDeltavalue
{
public:
    enum Easing : int32_t
    {
        Linear = 0,
        SlowEnd = 1,
        SlowStart = 2,
        Square = 3,
        Root = 4,
    };
    static constexpr size_t kQueueLimit = 20;

    void Reset() { *this = CDeltavalue(); }
    bool PushTarget(uint32_t milliseconds, double newTarget, int32_t newEasing);
    double Update(); // once a frame
    void StartNext();
    double GetCurrent() const { return current; }
    double GetTarget() const { return target; }
    bool IsActive() const { return active; }
    void SetQueueLimit(int32_t limit) { queueLimit = size_t(limit > 0 ? limit : 0); }
    void Stop() { active = false; } // where it is; the next target waits for a push

private:
    struct Waiting
    {
        uint32_t duration;
        double target;
        int32_t easing;
    };
    uint32_t startTime = 0, duration = 0;
    double start = 0, current = 0, target = 0;
    int32_t easing = Linear;
    bool active = false;
    std::deque<Waiting> queue;
    size_t queueLimit = kQueueLimit;
};
