// Pictures of the squad's windows: switches of who fights, places of the hall, the keys of skills.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kSwitchArt{ u"DUI/Demo/SquadSwitches.tga", 112, 208, false }; // rows of 28 x 26, four looks
    inline constexpr Art kHallPlaceArt{ u"DUI/Demo/HallPlaces.tga", 284, 180,
        false };                                                              // over, chosen over, free, chosen
    inline constexpr Art kKeyArt{ u"DUI/Demo/SkillKeys.tga", 34, 17, false }; // known, not known
}
