#pragma once

#include "demo/interface/Art.h"

namespace platform
{
    struct Image;
}

namespace demo
{
    enum ClothesIcon : int32_t // the last row of the sheet of items
    {
        kIconSaddle = 110,
        kIconFoxSaddle,
        kIconStrawHat,
        kIconFeatherHat,
        kIconFestiveCoat,
        kIconCloak,
        kIconFoxMask,
        kIconSpectacles,
        kIconKey,
        kIconEarrings,
    };

    inline constexpr Art kShownArt{ u"DUI/Demo/Shown.tga", 16, 16, false }; // on what the hero shows

    void DrawClothesIcons(platform::Image& sheet);
}
