// What the great fish is caught with.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kFishMarkArt{ u"DUI/Demo/FishMark.tga", 170, 112, false };
    inline constexpr Art kHitZoneArt{ u"DUI/Demo/FishHitZones.tga", 58, 22, false }; // the usual one, in a fever
    inline constexpr Art kCatchBarArt{ u"DUI/Demo/FishCatchBar.tga", 20, 200, false };
    inline constexpr Art kCatchMarkArt{ u"DUI/Demo/FishCatchMark.tga", 26, 12, false };
}
