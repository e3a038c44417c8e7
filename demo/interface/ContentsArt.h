// Pictures of scenes and contests.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kGloryArt{ u"dui/image/image_400x545_YS_06.tga", 256, 256, false }; // behind a success
    inline constexpr Art kStageArt{ u"DUI/Demo/Stage.tga", 256, 192, false }; // an evening sky over hills
}
