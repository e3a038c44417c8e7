// Brightness and contrast of the whole picture, neutral while the window is not in front.
#pragma once

class NColorCorrection
{
public:
    static void Create();
    static void Destroy();
    static NColorCorrection* GetInstance();

    void SetBrightness(float value);
    void SetContrast(float value);
    void GetBrightnessRange(float* low, float* high) const;
    void GetContrastRange(float* low, float* high) const;
    void Reset();
    void Suspend();
    void Resume();
};
