// Pictures of the league of duels.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kDavBackArt{ u"DUI/Demo/League/Hall.tga", 512, 384, false }; // behind the choice
    inline constexpr Art kDavLogArt{ u"DUI/Demo/League/Log.tga", 78, 78 }; // beside it another for the folded one
    inline constexpr Art kDavCellArt{ u"DUI/Demo/League/Cell.tga", 51, 62, false };
    inline constexpr Art kDavPlaceArt{ u"DUI/Demo/League/Place.tga", 24, 24 };
    inline constexpr Art kDavSlotArt{ u"DUI/Demo/League/Slot.tga", 73, 89, false }; // of who is not picked yet
    inline constexpr Art kDavPlateArt{ u"DUI/Demo/League/Plate.tga", 24, 24 };      // light, for dark words
    inline constexpr Art kDavOwnArt{ u"DUI/Demo/League/Own.tga", 24, 24 };          // a light round what is on turn
    inline constexpr Art kDavOtherArt{ u"DUI/Demo/League/Other.tga", 24, 24 };
    inline constexpr Art kDavCoverArt{ u"DUI/Demo/League/Cover.tga", 24, 24 }; // over what scrolls away
    inline constexpr Art kDavMemberArt{ u"DUI/Demo/League/Member.tga", 352, 216,
        false }; // a button of 88 x 108, chosen
    inline constexpr Art kDavGroupArt{ u"dui/button/dav_mid_button_01_448x34.tga", 448, 25, false };
    inline constexpr Art kDavBarArt{ u"DUI/Demo/League/Bar.tga", 79, 8, false };
}
