/*
 * Sizes of whole sheets: shots have three cells of 26, aims two of 76.
 */
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kShotsArt{ u"DUI/Demo/Shots.tga", 78, 26, false };
    inline constexpr Art kAimArt{ u"DUI/Demo/Aims.tga", 152, 76, false }; // and lit
    inline constexpr Art kPenaltyArt{ u"DUI/Image/image_524X348_Worldcup_07.tga", 524, 540, false };
}
