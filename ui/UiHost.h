// What the widgets ask of the running client.
#pragma once

#include "core/Geometry.h"

#include <cstdint>
#include <string>

namespace ui
{
    Size ScreenSize();
    int32_t ServiceArea();
    uint32_t Clock(); // milliseconds of the client's loop
    void PlayEffectSound(int16_t id);

    // Where a thing of that size stands on the screen; `present` for SC_NONE.
    Point AnchorPlace(int32_t anchor, Size size, Point present);

    // d below 0: red a, green b, blue c; else alpha a, red b, green c, blue d.
    Color PackColor(int32_t a, int32_t b, int32_t c, int32_t d);

    // The edition's file of a picture; empty for a path of 8 characters or fewer, which layouts write for "none".
    std::u16string TexturePath(const char16_t* path);
}
