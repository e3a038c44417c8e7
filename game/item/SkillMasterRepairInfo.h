// The pairing of two players of whom one, a master of crafts, repairs an item of the other.
#pragma once

#include "core/Lifetime.h"

#include <cstdint>

class SkillMasterRepairInfo
{
public:
    enum Role : int32_t
    {
        Customer = 0,
        Master = 1,
        NotPaired = 2,
    };

    int32_t role = NotPaired;
    int32_t keys[3] = {}; // the requests carry the first two
    Lives ofHero{ LivesFor::Hero, *this };
};
