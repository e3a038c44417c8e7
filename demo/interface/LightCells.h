// Places for things on light ground, for lists where what one lacks is only a shade.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kLightCellsArt{ u"DUI/Demo/LightCells.tga", 460, 414, false }; // ten across, 46 apart
}
