// Notes pinned to places of the screen.
#pragma once

#include <cstdint>

class cltHelpManager
{
public:
    bool ShowAt(const char16_t* text, int32_t x, int32_t y);
    void HideAll();
    void Draw3D();
};
