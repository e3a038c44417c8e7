// Pictures for who goes fishing.
#pragma once

#include "demo/interface/ItemArt.h"
#include "platform/Image.h"

namespace demo
{
    inline constexpr Art kFishTimeArt{ u"DUI/Demo/FishTime.tga", 280, 30, false };

    void DrawFishIcons(platform::Image& sheet);
}
