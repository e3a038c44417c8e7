// Engine time in seconds, and the limit of frames a second.
#pragma once

class FrameClock
{
public:
    bool Tick(); // false until a frame's time has passed
    float GetTime() const { return float(time); }
    float GetFrameDelta() const { return float(delta); }
    void SetFrameRateLimit(float framesPerSecond) { limit = framesPerSecond; }

private:
    double time = 0, delta = 0;
    float limit = 30;
};
