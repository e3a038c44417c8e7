// What all drawing over the whole screen shares: its size, the scale from the 1024 x 768 screen that data and code give
// places for, and when nothing is to be drawn.
#pragma once

#include "core/Geometry.h"

#include <algorithm>
#include <cstdint>

class cltD3DFontManager;

Size GetScreenSize();
int32_t ScaleToScreenX(int32_t x); // whole pixels, halves upwards
int32_t ScaleToScreenY(int32_t y);

uint32_t GetPresentClock(); // milliseconds, the same for a whole frame
bool IsLoadingScreenShown();
bool IsCameraCloseUp();
cltD3DFontManager& GetScreenFonts();

inline Color WithAlpha(Color rgb, float alpha)
{
    return (rgb & 0xFFFFFF) | Color(std::clamp(alpha, 0.0f, 1.0f) * 255) << 24;
}
inline Color AlphaWhite(float alpha) { return WithAlpha(0xFFFFFF, alpha); }
