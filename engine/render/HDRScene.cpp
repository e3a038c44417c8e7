/*
 * Adds a glow around the bright parts of the picture. RenderFrame shrinks the scene, keeps what is
 * bright, blurs it in several passes and lays the result over the untouched scene. The setters
 * limit their values and publish them as shader constants, which the constructor does once with
 * the starting values.
 */
#include "engine/render/HDRScene.h"

#include "base/NProfiler.h"
#include "scenegraph/NiShaderConstants.h"

#include <algorithm>

// What glows is a few hundredths bright at first: eight bits would show it in steps.
static constexpr platform::PixelFormat kFine = platform::PixelFormat::Rgba16F;

HDRScene::HDRScene()
    : scene(1), small(4), bright(4, kFine), smooth(4, kFine), bloom{ NScreenTarget(8, kFine), NScreenTarget(8, kFine) },
      quarter("HDRScene_DownScale4x4"), brightPass("HDRScene_BrightPassFilterNOTM"), blur("HDRScene_GaussBlur5x5"),
      half("HDRScene_DownScale2x2"), across("HDRScene_BloomHorizontal"), down("HDRScene_BloomVertical"),
      finish("HDRScene_FinalScenePassNOTM")
{
    SetBrightPassThreshold(0.6f);
    SetBrightPassOffset(40);
    SetBloomScale(6);
}

void HDRScene::SetBrightPassThreshold(float value)
{
    NiShaderConstants::Set("gfBrightPassThreshold", std::clamp(value, 0.f, 1.f));
}

void HDRScene::SetBrightPassOffset(float value)
{
    NiShaderConstants::Set("gfBrightPassOffset", std::clamp(value, 0.f, 100.f));
}

void HDRScene::SetBloomScale(float value)
{
    // Limited before it is kept, so 25 is stored and published as 20.
    bloomScale = std::clamp(value, 0.f, 20.f);
    NiShaderConstants::Set("gfBloomScale", bloomScale);
}

void HDRScene::RenderFrame(NiRenderer& renderer, NiRenderTargetGroup* target)
{
    PROFILE("HDRScene::RenderFrame");
    // The order is fixed, since each pass reads what the one before it drew.
    quarter.Draw(renderer, small.Get(), scene.GetTexture());
    brightPass.Draw(renderer, bright.Get(), small.GetTexture());
    blur.Draw(renderer, smooth.Get(), bright.GetTexture());
    half.Draw(renderer, bloom[0].Get(), smooth.GetTexture());
    // The two bloom targets take turns, because a pass can't read the texture that it is drawing
    // into. The last result ends up in bloom[1].
    blur.Draw(renderer, bloom[1].Get(), bloom[0].GetTexture());
    across.Draw(renderer, bloom[0].Get(), bloom[1].GetTexture());
    down.Draw(renderer, bloom[1].Get(), bloom[0].GetTexture());
    // The scene comes in at full size again; only the glow has gone through the small targets.
    finish.Draw(renderer, target, scene.GetTexture(), bloom[1].GetTexture());
}
