// Pictures of menus that drop down, and of what lies behind windows that want an answer.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kDropArt{ u"DUI/Demo/Drop.tga", 24, 24 };
    inline constexpr Art kSelectArt{ u"DUI/Demo/Select.tga", 24, 24 }; // the row under the mouse
}
