// Equal pictures in rows, as dialogs with item slots put behind their icons. The dialog makes them itself: its layout
// file does not have them.
#pragma once

#include "core/Geometry.h"

#include <cstdint>
#include <vector>

class CDUIControl;
class CDUIDialog;
class CDUIImageStatic;

struct PictureGrid
{
    int32_t id, count, columns;
    Point start, step;
    Size size;
    const char16_t* picture;

    Point PlaceOf(int32_t index) const
    {
        return { start.x + index % columns * step.x, start.y + index / columns * step.y };
    }
};

// Without `front` they lie on top.
std::vector<CDUIImageStatic*> AddPictures(
    CDUIDialog& dialog, const PictureGrid& grid, const CDUIControl* front = nullptr);
