// The places of the demo's items on their sheet of icons.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr int32_t kItemSheet = 1;

    inline constexpr Art kChoiceArt{ u"DUI/Demo/Choice.tga", 45, 23, false };
    inline constexpr Art kPackRowArt{ u"DUI/Demo/PackRow.tga", 220, 100, false };

    enum ItemIcon : int32_t
    {
        kIconSword,
        kIconKnightSword,
        kIconSpear,
        kIconBow,
        kIconMusket,
        kIconStaff,
        kIconCap,
        kIconJerkin,
        kIconGloves,
        kIconTrousers,
        kIconBoots,
        kIconPotion,
        kIconLargePotion,
        kIconIron,
        kIconSilver,
        kIconBread,
        kIconPack,
    };
}
