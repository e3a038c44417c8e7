// Pictures of menus that drop down, and of what lies behind windows that want an answer.
#pragma once

#include "demo/interface/Art.h"
#include "demo/interface/LayoutWriter.h"
#include "ui/DuiConstants.h"

namespace demo
{
    inline constexpr Art kDropArt{ u"DUI/Demo/Drop.tga", 24, 24 };
    inline constexpr Art kSelectArt{ u"DUI/Demo/Select.tga", 24, 24 }; // the row under the mouse

    // A menu that opens where somebody clicks: it lies over the window that was clicked.
    constexpr WindowPlace PopUp(Size size) { return { size, {}, &kDropArt, DLG_OPTION_LASTDRAW }; }
}
