// Leads new heroes through their first steps. A tutorial is a list of steps from a table: each waits for its trigger,
// then its action starts, and the next step's turn has come. The server keeps how far a hero is.
#pragma once

#include "present/TutorialStep.h"

#include <cstdint>
#include <map>
#include <vector>

class cltTutorialManager
{
public:
    cltTutorialManager(); // reads the tables

    int32_t CheckTrigger(int32_t type); // something happened: TutorialTrigger::Type
    void StartForUserChar();            // at the step that the server told
    void Start(int32_t tutorial, int32_t step);
    void Stop();
    bool IsRunning() const { return running; }
    int32_t GetCurrentStep() const { return currentStep; }
    void SetCameraLock(bool on) { cameraLock = on; }
    bool IsCameraLocked() const { return cameraLock; }
    void StopRunningAction(int32_t event);
    uint32_t GetFrameTime() const { return frameTime; } // ms
    void Action();
    void Draw();

private:
    static constexpr size_t kTutorials = 2;
    using Tutorial = std::map<int32_t, TutorialStep>;

    static bool LoadTutorial(int32_t number, Tutorial& tutorial);
    TutorialStep* FindCurrent();
    int32_t RunStep(TutorialStep& step);

    Tutorial tutorials[kTutorials];       // of heroes, and of those of the product line
    std::vector<TutorialAction*> actions; // that run, in the order of their starts
    size_t tutorial = 0;
    int32_t currentStep = 0;
    bool running = false, cameraLock = false;
    uint32_t frameTime = 0, lastTime = 0;
};
