/*
 * Keeps the one distributor and moves its rounds forward. SetFrameTime comes first in a pass, as
 * the steps get their time from it; RunSteps then resumes the current phase at the step where the
 * last pass stopped.
 */
#include "engine/world/NProcessDistributor.h"

#include "engine/char3d/NMeshUpdateProcessPool.h"
#include "platform/Clock.h"
#include "scenegraph/NiMeshUpdateProcess.h"

#include <algorithm>

static std::unique_ptr<NProcessDistributor> distributor;

void CreateProcessDistributor()
{
    if (!distributor)
        distributor = std::make_unique<NProcessDistributor>();
}

void DestroyProcessDistributor() { distributor.reset(); }

NProcessDistributor* GetProcessDistributor() { return distributor.get(); }

void NProcessDistributor::AddBeforeRenderStep(std::unique_ptr<NProcessUpdater> step)
{
    beforeRender.push_back(std::move(step));
    // The first of these steps starts the rounds. With only after-render steps the phase stays
    // Idle and nothing runs.
    if (beforeRender.size() == 1)
    {
        phase = Phase::BeforeRender;
        next = 0;
    }
}

void NProcessDistributor::AddAfterRenderStep(std::unique_ptr<NProcessUpdater> step)
{
    afterRender.push_back(std::move(step));
}

void NProcessDistributor::RemoveAllSteps()
{
    beforeRender.clear();
    afterRender.clear();
    phase = Phase::Idle;
    next = 0;
}

void NProcessDistributor::SetTimeBudget(float seconds)
{
    // Seconds to units of 100 ns: 0.3 gives 3'000'000, while 0.05 is first raised to 0.1.
    budget = int64_t(double(std::clamp(seconds, 0.1f, 0.5f)) * 10'000'000);
}

void NProcessDistributor::SetFrameTime(double seconds)
{
    frameDelta = seconds - frameTime;
    frameTime = seconds;
    // Judge the time only at the start of a round; one under way keeps its answer.
    if (phase == Phase::AfterRender || next != 0)
        return;
    tooEarly = roundPeriod > frameTime - roundStart;
    if (!tooEarly)
        roundStart = frameTime;
}

void NProcessDistributor::UpdateBeforeRender()
{
    if (phase == Phase::BeforeRender && RunSteps(beforeRender))
    {
        phase = Phase::AfterRender;
        next = 0;
    }
}

void NProcessDistributor::UpdateAfterRender()
{
    if (phase == Phase::AfterRender && RunSteps(afterRender))
    {
        phase = Phase::BeforeRender;
        next = 0;
    }
}

bool NProcessDistributor::RunSteps(const Steps& steps)
{
    NMeshUpdateProcessPool& pool = GetMeshUpdateProcessPool();
    NiMeshUpdateProcess& process = pool.GetProcess();
    process.SetTime(float(frameTime));

    int64_t before = platform::Clock::Ticks();
    while (next < steps.size())
    {
        // Advance before running, so that a pass cut short resumes with the following step.
        NProcessUpdater& step = *steps[next++];
        step.Execute(process);
        const int64_t after = platform::Clock::Ticks();
        step.OnTimed(after - before);
        spent += after - before;
        before = after;
        // Checked after the step, so each pass with steps left runs at least one. The sum carries
        // over: 2'500'000 spent earlier plus 600'000 now exceeds 3'000'000 and ends the pass.
        if (spent > budget)
        {
            spent = 0;
            break;
        }
    }
    pool.FinishDeferred();
    return next >= steps.size();
}
