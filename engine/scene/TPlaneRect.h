// A coloured rectangle on the ground.
#pragma once

#include <cstdint>

struct TPlaneRect
{
    // Bits to be or-ed into anchor: kCentreX | kMiddleY gives 0x22, and 0 sets none.
    enum Anchor : uint32_t
    {
        kCentreX = 0x02,
        kRightEdge = 0x04,
        kMiddleY = 0x20,
        kFarEdge = 0x40,
    };

    float x = 0, y = 0, width = 0, height = 0;
    float red = 1, green = 1, blue = 1, alpha = 1;
    uint32_t anchor = 0;
};
