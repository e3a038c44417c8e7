// Pictures for the making of heroes: weapons, the places that they strike, faces and hair.
#pragma once

#include "demo/interface/Art.h"
#include "demo/models/Figure.h"

namespace demo
{
    inline constexpr Art kJobArt{ u"DUI/Demo/JobButton.tga", 288, 648, false }; // rows of 72 in the jobs' order
    inline constexpr Art kWeaponArt{ u"DUI/Demo/Weapons.tga", 720, 360, false };
    inline constexpr Art kWeaponMarkArt{ u"DUI/Image/BFJopIcon_20X15.TGA", 180, 15, false }; // in lists, too
    inline constexpr Art kPatternArt{ u"DUI/Demo/Patterns.tga", 576, 288, false };
    inline constexpr Art kKindPlateArt{ u"DUI/Demo/KindPlate.tga", 320, 560, false };
    inline constexpr Art kTurnArt{ u"DUI/Demo/Turn.tga", 160, 160, false }; // left, right, nearer, away

    // What heroes of a trade carry; mirrored, it crosses another.
    void DrawTradeWeapon(platform::Image& picture, Rect area, FigureLook::Weapon weapon, bool mirrored = false);
}
