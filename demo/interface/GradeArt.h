// Stars that tell the grade of a mercenary of the corps: one after the other, and all that he has in a row.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kGradeStarArt{ u"DUI/Image/image_28x27_YS_00.tga", 28, 27, false };
    inline constexpr Art kGradeRowArt{ u"DUI/Image/image_69x13_YS_01.tga", 345, 13, false }; // one star … five
}
