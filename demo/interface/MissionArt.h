// Pictures of the diary's missions: battles, quests, the barrow, buying, selling, making; each with the four looks of
// a button.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kMissionsArt{ u"DUI/Demo/Missions.tga", 224, 336, false };
}
