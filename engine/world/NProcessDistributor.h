// Runs the steps of a frame under a time budget. A round is: all steps before drawing, one drawing, all steps after it;
// a round that takes longer than the budget goes on in the next passes of the main loop. Each pass:
//
//     distributor.SetFrameTime(clock.GetTime());
//     distributor.UpdateBeforeRender();
//     if (distributor.ShouldRender())
//         … draw …
//     distributor.UpdateAfterRender();
#pragma once

#include "engine/Forward.h"

#include <cstdint>
#include <memory>
#include <vector>

class NProcessUpdater
{
public:
    explicit NProcessUpdater(const char* name) : name(name) {}
    virtual ~NProcessUpdater() = default;
    virtual void Execute(NiMeshUpdateProcess& process) = 0; // the process carries the frame's time
    virtual void OnTimed(int64_t /*ticks*/) {}
    const char* GetName() const { return name; }

private:
    const char* name;
};

class NProcessDistributor
{
public:
    void AddBeforeRenderStep(std::unique_ptr<NProcessUpdater> step);
    void AddAfterRenderStep(std::unique_ptr<NProcessUpdater> step);
    // The same for a step that is one call: AddAfterRenderStep("UpdateSmoke", [](NiMeshUpdateProcess& process) { … });
    template <class F>
    void AddBeforeRenderStep(const char* name, F work)
    {
        AddBeforeRenderStep(MakeStep(name, work));
    }
    template <class F>
    void AddAfterRenderStep(const char* name, F work)
    {
        AddAfterRenderStep(MakeStep(name, work));
    }
    void RemoveAllSteps();

    void SetFrameTime(double seconds);
    double GetFrameTime() const { return frameTime; }
    float GetFrameDelta() const { return float(frameDelta); }
    void UpdateBeforeRender();
    void UpdateAfterRender();
    bool ShouldRender() const { return phase == Phase::AfterRender && next == 0; }

    void SetTimeBudget(float seconds); // 0.1 … 0.5
    void SetRoundRate(float roundsPerSecond) { SetRoundPeriod(1 / roundsPerSecond); }
    void SetRoundPeriod(float seconds) { roundPeriod = seconds; }
    bool IsTooEarly() const { return tooEarly; } // the round began less than a period after the last one in time

private:
    using Steps = std::vector<std::unique_ptr<NProcessUpdater>>;

    template <class F>
    static std::unique_ptr<NProcessUpdater> MakeStep(const char* name, F work)
    {
        struct Step : NProcessUpdater
        {
            Step(const char* name, F work) : NProcessUpdater(name), work(work) {}
            void Execute(NiMeshUpdateProcess& process) override { work(process); }
            F work;
        };
        return std::make_unique<Step>(name, work);
    }
    bool RunSteps(const Steps& steps); // true when the last one has run

    enum class Phase
    {
        Idle, // no step was ever added
        BeforeRender,
        AfterRender,
    };

    Steps beforeRender, afterRender;
    Phase phase = Phase::Idle;
    size_t next = 0; // the step that comes next in this phase
    double frameTime = 0, frameDelta = 0, roundStart = 0;
    float roundPeriod = 0;
    bool tooEarly = false;
    int64_t spent = 0;          // in steps, since the budget was last exceeded
    int64_t budget = 3'000'000; // of 100 ns
};

void CreateProcessDistributor();
void DestroyProcessDistributor();
NProcessDistributor* GetProcessDistributor(); // null before start-up
