// Brightness and contrast of the whole picture, neutral while the window is not in front.
#pragma once

#include "platform/Gpu.h"

#include <memory>

class NColorCorrection
{
public:
    static void Create();
    static void Destroy();
    static NColorCorrection* GetInstance() { return instance.get(); }
    ~NColorCorrection();

    void SetBrightness(float value);
    void SetContrast(float value);
    void GetBrightnessRange(float* low, float* high) const;
    void GetContrastRange(float* low, float* high) const;
    void Reset();
    void Suspend(); // when the window loses the front
    void Resume();

    static platform::gpu::GammaRamp MakeRamp(float brightness, float contrast);

private:
    bool IsNeutral() const { return brightness == 1 && contrast == 1; }
    void Apply();

    static std::unique_ptr<NColorCorrection> instance;
    float brightness = 1, contrast = 1;
};
