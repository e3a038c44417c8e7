// Pictures of scenes and contests.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kStageArt{ u"DUI/Demo/Stage.tga", 256, 192, false }; // an evening sky over hills
}
