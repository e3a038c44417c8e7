/*
 * Turns brightness and contrast into a gamma ramp and hands it to the graphics layer. The setters
 * clamp their value, store it and call Apply, which builds the ramp anew. Suspend hands over null
 * but keeps both values, so Resume can bring the same picture back.
 */
#include "present/NColorCorrection.h"

#include <algorithm>

namespace
{
    constexpr float kDarkest = 0.4f, kBrightest = 1.6f, kFlattest = 0.3f, kHardest = 1.8f;
}

std::unique_ptr<NColorCorrection> NColorCorrection::instance;

void NColorCorrection::Create()
{
    if (!instance)
        instance = std::make_unique<NColorCorrection>();
}

void NColorCorrection::Destroy() { instance.reset(); }

NColorCorrection::~NColorCorrection() { platform::gpu::SetGamma(nullptr); }

void NColorCorrection::SetBrightness(float value)
{
    brightness = std::clamp(value, kDarkest, kBrightest);
    Apply();
}

void NColorCorrection::SetContrast(float value)
{
    contrast = std::clamp(value, kFlattest, kHardest);
    Apply();
}

void NColorCorrection::GetBrightnessRange(float* low, float* high) const
{
    *low = kDarkest;
    *high = kBrightest;
}

void NColorCorrection::GetContrastRange(float* low, float* high) const
{
    *low = kFlattest;
    *high = kHardest;
}

void NColorCorrection::Reset()
{
    brightness = contrast = 1;
    Apply();
}

void NColorCorrection::Suspend() { platform::gpu::SetGamma(nullptr); }
void NColorCorrection::Resume() { Apply(); }

void NColorCorrection::Apply()
{
    const auto ramp = MakeRamp(brightness, contrast);
    platform::gpu::SetGamma(IsNeutral() ? nullptr : &ramp);
}

platform::gpu::GammaRamp NColorCorrection::MakeRamp(float b, float c)
{
    // The contrast turns the line about the middle, where 0.5 stays 0.5. Its slope is 5 at 1.8 and
    // would divide by zero at 2, so kHardest must stay below that.
    const float offset = 1 - b, centreShift = (c - 1) / 2, slope = 1 / (2 - c);
    // Brightness shifts the whole line: 1.2 lifts black to 0.2, while 0.4 lowers white to 0.4.
    const float low = std::clamp(b - 1, 0.0f, 1.0f), high = std::clamp(b, 0.0f, 1.0f);
    platform::gpu::GammaRamp ramp;
    for (size_t i = 0; i < 256; i++)
    {
        const float value = std::clamp((float(i) / 255 - centreShift) * slope - offset, low, high);
        ramp[0][i] = ramp[1][i] = ramp[2][i] = uint8_t(value * 255 + 0.5f);
    }
    return ramp;
}
