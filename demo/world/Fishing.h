// The lake below the village: what one needs there, and what bites.
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kFishingSkill = 29, kFishingGesture = 3;
    inline constexpr int32_t kRod = 380, kWorms = 381;
    struct Fish
    {
        int32_t unique, min, max; // points; 0: nobody wants it
        int32_t weight;           // how often it bites
    };
    inline constexpr Fish kFish[] = { { 382, 2, 4, 50 }, { 383, 5, 9, 30 }, { 384, 12, 20, 10 }, { 385, 0, 0, 10 } };

    bool WriteFishing(); // with the other goods
}
