/*
 * Limits the gray share to 0 … 1, publishes it as a shader constant, and draws the scene's texture
 * into the target in one pass.
 */
#include "engine/render/GrayScale.h"

#include "base/NProfiler.h"
#include "scenegraph/NiShaderConstants.h"

#include <algorithm>

void GrayScale::SetGrayBlend(float share)
{
    blend = std::clamp(share, 0.f, 1.f);
    NiShaderConstants::Set("GrayBlendingValue", blend);
}

void GrayScale::RenderFrame(NiRenderer& renderer, NiRenderTargetGroup* target)
{
    PROFILE("GrayScale::RenderFrame");
    pass.Draw(renderer, target, scene.GetTexture());
}
