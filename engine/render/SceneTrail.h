// Lets the last pictures linger: each is drawn over the next one, the fainter the more time has passed. Comes and goes
// softly.
#pragma once

#include "engine/render/PostProcessEffect.h"

class SceneTrail final : public PostProcessEffect
{
public:
    SceneTrail();
    void SetTrailOn(bool on) { trailOn = on; }

    bool OnFrameStart(float time) override;
    NiRenderTargetGroup* GetRenderTargetGroup() override { return buffers[current].Get(); }
    void RenderFrame(NiRenderer& renderer, NiRenderTargetGroup* target) override;

private:
    NScreenTarget buffers[2];
    NScreenPass back, front;
    size_t current = 0;
    bool trailOn = false, hasLast = false; // a picture that can linger
    float lastTime = -1, strength = 0, decayRate = 0;
};
