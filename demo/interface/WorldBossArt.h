// Pictures of the fight against the world's boss.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kBossArt{ u"DUI/Demo/Boss.tga", 44, 44, false };
    inline constexpr Art kBossBarsArt{ u"DUI/Demo/BossBars.tga", 320, 192, false }; // ten of life, two gauges
}
