// Where something stands on the screen, in pixels.
#pragma once

#include <cstdint>

struct ScreenRect
{
    int32_t left = 0, right = 0, top = 0, bottom = 0;
    bool operator==(const ScreenRect&) const = default;
};
