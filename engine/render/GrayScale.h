// Takes the colour out of the picture.
#pragma once

class GrayScale
{
public:
    static void SetGrayBlend(float share); // 0 … 1
    static void SetEnabled(bool on);
};
