// The pages of the book of facts.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kLeftPageArt{ u"DUI/interface/monsterinfo_373x510_00_000_leftbg.tga", 373, 510, false };
    inline constexpr Art kCompletePageArt{ u"DUI/interface/monsterinfo_373x510_00_000_leftbg2.tga", 373, 510, false };
    inline constexpr Art kRightPageArt{ u"DUI/Demo/RightPage.tga", 373, 510, false };
    inline constexpr Art kFilledArt{ u"DUI/Demo/Filled.tga", 333, 8, false };
}
