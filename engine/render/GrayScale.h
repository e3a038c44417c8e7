// Takes the colour out of the picture.
#pragma once

#include "engine/render/PostProcessEffect.h"

class GrayScale final : public PostProcessEffect
{
public:
    GrayScale() : scene(1), pass("GrayScale") {}
    void SetGrayBlend(float share); // 0 … 1

    // False at a share of 0, which is also the initial value.
    bool OnFrameStart(float) override { return blend > 0; }
    // RenderFrame reads this target's texture, so the scene must be drawn into it first.
    NiRenderTargetGroup* GetRenderTargetGroup() override { return scene.Get(); }
    void RenderFrame(NiRenderer& renderer, NiRenderTargetGroup* target) override;

private:
    float blend = 0;
    NScreenTarget scene;
    NScreenPass pass;
};
