// Pictures of the house's windows: rows that can be chosen, and digits.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kTraineeArt{ u"DUI/image/housesolhuntchange_302x71.tga", 302, 142, false };
    inline constexpr Art kStewardRowArt{ u"DUI/interface/steward_decostate_slot.tga", 302, 100, false };
    inline constexpr Art kHouseWareArt{ u"DUI/Image/PointReward_360X49_SlotBack.tga", 360, 98, false };
    inline constexpr Art kSupperDigitArt{ u"DUI/Demo/SupperDigits.tga", 220, 44, false }; // of minutes, of portions
}
