// Runs the steps of a frame under a time budget: what must have happened before drawing, and what follows it.
#pragma once

#include "engine/Forward.h"

class NProcessUpdater
{
public:
    virtual ~NProcessUpdater() = default;
    virtual void Execute(NiMeshUpdateProcess& process) = 0;
};

// Once a pass: SetFrameTime, UpdateBeforeRender, and when ShouldRender, drawing and UpdateAfterRender.
class NProcessDistributor
{
public:
    static void AddBeforeRenderStep(NProcessUpdater* step);
    static void AddAfterRenderStep(NProcessUpdater* step);
    static void SetFrameTime(float time);
    static void UpdateBeforeRender();
    static void UpdateAfterRender();
    static bool IsTooEarly();
    static bool ShouldRender();
    static void SetRoundRate(float roundsPerSecond);
    static void SetRoundPeriod(float seconds);
};

void CreateProcessDistributor();
void DestroyProcessDistributor();
