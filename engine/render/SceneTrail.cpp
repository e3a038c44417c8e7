/*
 * Keeps two pictures that change roles with each frame drawn: one takes the new scene, the other
 * still holds the last result. OnFrameStart works out how much of the old one is left; RenderFrame
 * then lays it over the new scene, copies the sum to the target and swaps the two.
 */
#include "engine/render/SceneTrail.h"

#include "base/NProfiler.h"
#include "scenegraph/NiShaderConstants.h"

#include <algorithm>
#include <cmath>

static constexpr float kMin = 0.04f; // that can be seen
static constexpr float kDecaySeconds = 0.5f, kFadeSeconds = 0.5f;

SceneTrail::SceneTrail()
    : buffers{ NScreenTarget(1), NScreenTarget(1) }, back("SceneTrailBack", true), front("SceneTrailFront")
{
}

bool SceneTrail::OnFrameStart(float time)
{
    const float passed = lastTime < 0 ? 0 : time - lastTime;
    lastTime = time;
    strength = std::clamp(strength + (trailOn ? passed : -passed) / kFadeSeconds, 0.f, 1.f);
    // At full strength 0.1 seconds leave 0.04^0.2, about 0.53, and 0.5 seconds leave 0.04, which
    // ends the trail.
    decayRate = std::pow(kMin, passed / kDecaySeconds) * strength;
    NiShaderConstants::Set("SceneTrail_DecayRate", decayRate);
    if (decayRate <= kMin)
        hasLast = false; // what was seen before the effect rested is not of this trail
    return decayRate > kMin;
}

void SceneTrail::RenderFrame(NiRenderer& renderer, NiRenderTargetGroup* target)
{
    PROFILE("SceneTrail::RenderFrame");
    if (hasLast)
        back.Draw(renderer, buffers[current].Get(), buffers[1 - current].GetTexture());
    hasLast = true;
    front.Draw(renderer, target, buffers[current].GetTexture());
    // Swapped last, as both passes above go by current.
    current = 1 - current;
}
