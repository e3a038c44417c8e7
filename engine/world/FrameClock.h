// Engine time: how long the game has run, when the next frame is due, how fast frames come.
#pragma once

#include <cstdint>

class FrameClock
{
public:
    // True when a frame is due; it then begins. Else sleep for GetWaitingTime.
    bool Tick();
    double GetWaitingTime() const; // seconds until Tick will be true

    double GetTime() const { return time; } // seconds; what animation reads
    float GetFrameDelta() const { return float(delta); }
    float GetFrameRate() const { return rate; }
    float GetHighestRate() const { return highestRate; }

    void SetFrameRateLimit(float framesPerSecond) { limit = framesPerSecond; }

    // How long parts of the last frame took, in microseconds: the overlay for developers plots them.
    struct Durations
    {
        float cull = 0, render = 0, update = 0, logicUpdate = 0, characterUpdate = 0;
    };
    Durations durations;

private:
    int64_t lastTicks = -1;
    double time = 0, delta = 0, lastFrameTime = 0;
    float rate = 0, highestRate = 0, lowestRate = 1000, limit = 30;
};

FrameClock& GetFrameClock();
