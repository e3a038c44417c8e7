// Leads new players through their first steps: triggers start tutorials, whose steps are actions.
#pragma once

#include <cstdint>
#include <memory>

// Forward declarations are enough, because the functions below only name these types inside a
// shared_ptr.
class cltTutorialAction;
class cltTutorialTrigger;

class cltTutorialManager
{
public:
    int32_t CheckTrigger(int32_t type);
    void StartForUserChar();
    void Start(int32_t tutorial, int32_t step);
    void Stop();
    bool IsRunning() const { return running; }
    void SetCameraLock(bool on) { cameraLock = on; }
    bool IsCameraLocked() const { return cameraLock; }
    void StopRunningAction(int32_t event);
    int32_t GetFrameTime() const { return frameTime; } // ms
    void Action();
    void Draw();

private:
    // Both start false; the camera lock is kept apart from the running state, and SetCameraLock
    // changes it without looking at that.
    bool running = false, cameraLock = false;
    int32_t frameTime = 0;
};

std::shared_ptr<cltTutorialTrigger> CreateTutorialTrigger(const char16_t* keyword);
std::shared_ptr<cltTutorialAction> CreateTutorialAction(const char16_t* keyword);
