// Effects over the finished picture.
#pragma once

class NPostProcessManager
{
public:
    static void OnRenderFrameStart(float time);
    static void OnRenderFrameEnd(float time);
    static void SetBrightPassThreshold(float value);
    static void SetBrightPassOffset(float value);
    static void SetBloomScale(float value);
};
