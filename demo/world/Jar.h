// The great jar beside Millbrook's well: small fights in it, for training or for a rank.
#pragma once

#include <cstdint>
#include <span>

namespace demo
{
    inline constexpr int32_t kJarKeeper = 7076;        // his kind
    inline constexpr int16_t kJarX = 153, kJarY = 171; // tiles, beside it

    struct JarFloor // one area of it
    {
        int32_t id;
        bool hasRanks;
        int32_t level, fee, stages;
        int32_t foe, count; // whom one meets, and how many on the first stage
        const char16_t *name, *story;
    };
    inline constexpr JarFloor kJarFloors[] = {
        { 1, false, 3, 50, 2, 301, 1, u"The neck", u"Some foxes have fallen in. They are not amused." },
        { 2, false, 6, 120, 3, 302, 1, u"The belly", u"It is dark, it is round, and it howls." },
        { 3, true, 9, 300, 3, 303, 1, u"The bottom", u"Robbers keep their gold here. Who clears it fastest?" },
    };
    inline constexpr int32_t kJarTurns = 12, kQuickTurns = 6; // of a stage
}
