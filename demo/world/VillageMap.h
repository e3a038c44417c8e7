// The demo village's map.
#pragma once

#include "demo/world/LandMap.h"

namespace demo
{
    inline constexpr const char* kVillageMap = "nmap\\sample1\\sample1"; // without its ending

    const Land& GetVillageLand();
    bool WriteBattleMap(); // a piece of it; after its files
}
