// Camera turns by a script of work numbers, and the flags by which mouse and keys steer the view.
#pragma once

#include <cstdint>

class NCameraworkManager
{
public:
    static constexpr int32_t kWorks = 30;

    enum State : int32_t
    {
        kIdle = 0,
        kStarted = 1,
        kRunning = 3,
        kFinishing = 4,
    };

    void Start(int32_t work, int32_t cellX, int32_t cellY);
    void Stop();
    int32_t Action(); // the state
    void Reset(int32_t channels);
    bool CanUseHeroView(); // asked each frame before the drawing

    void SetFlags(int32_t bits); // 0 clears all, INT32_MIN all but 0x3F00000
    void ClearFlags(int32_t bits);
    int32_t GetFlags() const { return flags; }
    int32_t GetState() const { return state; }
    void SetState(int32_t value) { state = value; }
    int32_t GetHoldFrames() const { return holdFrames; } // frames without a step
    void SetHoldFrames(int32_t frames) { holdFrames = frames; }

    bool FaceTarget(); // turns the camera to the attack target
    bool TurnOwnCharacterToTarget();
    int32_t DrainMessages(); // drops waiting window messages

private:
    int32_t flags = 0, state = kIdle, holdFrames = 0;
};
