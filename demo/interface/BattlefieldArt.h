// Pictures of the battlefield's windows.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kResultArt{ u"DUI/Interface/BFLoseBG1_512X512.tga", 512, 64, false }; // and its like
    inline constexpr Art kDiceArt{ u"DUI/Demo/FieldDice.tga", 400, 58, false };
    inline constexpr Art kFieldRangeArt{ u"DUI/Demo/FieldRange.tga", 42, 7,
        false }; // a cell: free, himself, walking, striking, seeing, casting
    inline constexpr Art kFieldRowArt{ u"DUI/Demo/FieldRows.tga", 219, 236,
        false }; // of the squad: goes, stays; chosen
}
