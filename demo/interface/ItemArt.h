// The places of the demo's items on their sheet of icons.
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kItemSheet = 1;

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
    };
}
