// Short camera turns that the game starts by number, and the flags by which mouse and keys steer the view. While a turn
// runs, the player's own view waits.
#pragma once

#include "core/Geometry.h"
#include "scenegraph/NiPointer.h"

#include <climits>
#include <cstdint>
#include <map>

class NiAVObject;
class NiCamera;

class NCameraworkManager
{
public:
    NCameraworkManager();
    ~NCameraworkManager();

    static constexpr int32_t kWorks = 30;

    enum State : int32_t
    {
        kIdle = 0,
        kStarted = 1,
        kRunning = 3,
        kFinishing = 4,
    };

    enum Flag : int32_t
    {
        kTurnLeft = 0x40,
        kFacedTarget = 0x8000,
        kKept = 0x3F00000, // these stay set from frame to frame
        kCameraLocked = 0x100000,
        kDropMessages = 0x2000000,
    };

    // 0 turns to the attack target, 1 only passes through the states, 5 turns by a fixed angle beside another work.
    // The others look through the camera of a model, which moves, and are refused without it.
    void Start(int32_t work, int32_t cellX, int32_t cellY); // the path cell round which the camera moves
    void Stop();
    int32_t Action();             // once a frame; the state, or -1 when nothing runs
    void Reset(int32_t channels); // flags and state
    bool CanUseHeroView() const;  // asked each frame before the drawing

    void SetFlags(int32_t bits); // 0 clears all, INT32_MIN all but the kept ones
    void ClearFlags(int32_t bits) { flags &= ~bits; }
    int32_t GetFlags() const { return flags; }
    int32_t GetState() const { return state; }
    void SetState(int32_t value) { state = value; }
    int32_t GetHoldFrames() const { return holdFrames; } // frames without a step
    void SetHoldFrames(int32_t frames) { holdFrames = frames; }

    bool FaceTarget(); // turns the camera to the attack target at once
    bool TurnOwnCharacterToTarget();
    int32_t DrainMessages(); // drops waiting window messages; answers how many

private:
    enum class Kind
    {
        None,
        Pass,
        FaceTarget,
        Turn,
        Path,
    };
    static Kind KindOf(int32_t work);

    struct Path
    {
        NiPointer<NiAVObject> model;
        NiCamera* camera = nullptr;
        float seconds = 0;
    };
    static Path LoadPath(int32_t work);
    bool StartPath();
    int32_t StepPath(float now);

    int32_t StepFaceTarget(float now);
    void StepTurn(float seconds);

    int32_t flags = 0, state = kIdle, holdFrames = 0;
    int32_t work = -1;
    float angle = 0, endAngle = 0, speed = 0; // radians, a frame
    float turnLeft = 0, turnSpeed = 0;        // degrees still to go, and in a frame
    float startTime = 0, lastTime = 0;
    uint32_t lastReport = 0;
    std::map<int32_t, Path> paths; // by work, from their first use on
    Point cell;
    float endTime = 0;
};
