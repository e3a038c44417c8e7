// Pictures of the diary's missions: battles, quests, the barrow; each with the four looks of a button.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kMissionsArt{ u"DUI/Demo/Missions.tga", 224, 168, false };
}
