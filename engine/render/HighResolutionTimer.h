// Measures elapsed time, with pauses.
#pragma once

#include <cstdint>

class HighResolutionTimer
{
public:
    void Start();
    void Stop();
    void Pause();
    void Resume();
    float ElapsedSeconds() const;
    float PausedSeconds() const;
    static float NowSeconds(); // since some moment in the past

private:
    enum class State
    {
        Stopped,
        Running,
        Paused,
    };
    int64_t start = 0, stop = 0, paused = 0; // in ticks of the platform's clock
    State state = State::Stopped;
};
