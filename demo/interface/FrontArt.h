// Pictures of the way into the game: its name, cards of characters, plates and buttons.
#pragma once

#include "core/Geometry.h"
#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kLogoArt{ u"DUI/Demo/Logo.tga", 400, 120, false };
    inline constexpr Art kPlateArt{ u"DUI/Demo/Plate.tga", 48, 48 };
    inline constexpr Art kMainButtonArt{ u"DUI/Demo/MainButton.tga", 480, 40 }; // for what leads on
    inline constexpr Art kRibbonArt{ u"DUI/Demo/Ribbon.tga", 320, 40, false };
    inline constexpr Art kSlotArt{ u"DUI/Button/button_255X74_character_slot_01.tga", 1020, 666, false };
    inline constexpr Point kFrontFeet{ 840, 660 }; // of who stands beside the login, on a screen of 1024 x 768
}
