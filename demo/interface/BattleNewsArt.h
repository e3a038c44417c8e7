// Pictures of what battles bring: rows of booty, bubbles of spirits, the end of a battlefield, a village's defence.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kBootyRowArt{ u"DUI/Demo/BootyRow.tga", 360, 98, false }; // and chosen
    inline constexpr Art kBubbleArt{ u"DUI/Demo/Bubbles.tga", 64, 32, false };     // ours, theirs
    inline constexpr Art kBattleOverArt{ u"DUI/Demo/BattleOver.tga", 320, 80, false };
    inline constexpr Art kSpecialDayArt{ u"DUI/Demo/SpecialDay.tga", 320, 80, false };
    inline constexpr Art kPercentArt{ u"DUI/Demo/Percent.tga", 26, 32, false };
}
