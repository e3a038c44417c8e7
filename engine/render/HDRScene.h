// Bright parts of the picture glow.
#pragma once

#include "engine/render/PostProcessEffect.h"

class HDRScene final : public PostProcessEffect
{
public:
    HDRScene();

    // What is brighter than the threshold (0 … 1) glows; the larger the offset (0 … 100), the less. The scale (0 … 20)
    // says how strongly; without any the effect rests.
    void SetBrightPassThreshold(float value);
    void SetBrightPassOffset(float value);
    void SetBloomScale(float value);
    float GetBloomScale() const { return bloomScale; }

    bool OnFrameStart(float) override { return bloomScale > 0; }
    NiRenderTargetGroup* GetRenderTargetGroup() override { return scene.Get(); }
    void RenderFrame(NiRenderer& renderer, NiRenderTargetGroup* target) override;

private:
    float bloomScale = 0;
    NScreenTarget scene, small, bright, smooth, bloom[2];
    NScreenPass quarter, brightPass, blur, half, across, down, finish;
};
