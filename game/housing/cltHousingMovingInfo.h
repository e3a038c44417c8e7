// Where the owner of a house can move to, and the stones that it takes.
#pragma once

#include "game/housing/HouseTypes.h"

#include <vector>

struct MovingInfo
{
    int32_t row = 0;
    int32_t house = 0;
    HouseType type = HouseType::None;
    int32_t values[6] = {};
};

class cltHousingMovingInfo
{
public:
    struct Stones
    {
        int32_t count = 0, value = 0;
    };

    cltHousingMovingInfo(); // reads the table

    Stones FindMovingStones(HouseType from, HouseType to) const; // nothing when there is no such way
    const MovingInfo* FindMovingInfo(int32_t row) const;
    std::vector<MovingInfo> ListMovingTargets(HouseType type) const; // of this type and the next, at most 30

private:
    struct Way
    {
        HouseType from, to;
        Stones stones;
    };
    std::vector<Way> ways;
    std::vector<MovingInfo> targets;
};
