// The maps on which houses stand, and where in each the house's mounts are shown.
#pragma once

#include "game/housing/HouseTypes.h"

#include <array>

struct HousingMap
{
    struct Stable
    {
        int32_t kind = -1, slot = -1, rideItem = -1; // filled when a house is entered
        bool isUsed = false;
        int32_t x = 0, y = 0;
    };

    int32_t map = 0; // 0: there is none
    HouseType type = HouseType::None;
    int32_t faceX = 0, faceY = 0; // where the mounts look
    std::array<Stable, 5> stables;
};

class cltHousingMapIndex
{
public:
    cltHousingMapIndex() { LoadHousingMaps(); }
    void LoadHousingMaps();
    HousingMap* FindHousingMap(int32_t map); // null when no houses stand there

private:
    std::array<HousingMap, 6> maps;
};
