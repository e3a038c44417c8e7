// Pictures of the battlefield's windows.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kResultArt{ u"DUI/Interface/BFLoseBG1_512X512.tga", 512, 64, false }; // and its like
    inline constexpr Art kTalkSkipArt{ u"DUI/Demo/FieldTalkSkip.tga", 152, 128, false };       // can be pressed, was
    inline constexpr Art kRewardTalkArt{ u"DUI/Demo/FieldRewardTalk.tga", 84, 168, false };    // smaller, larger
    inline constexpr Art kDiceArt{ u"DUI/Demo/FieldDice.tga", 400, 58, false };
    inline constexpr Art kFieldRangeArt{ u"DUI/Demo/FieldRange.tga", 42, 7,
        false }; // a cell: free, himself, walking, striking, seeing, casting
    inline constexpr Art kFieldRowArt{ u"DUI/Demo/FieldRows.tga", 219, 236,
        false }; // of the squad: goes, stays; chosen
}
