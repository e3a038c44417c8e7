// The old king's barrow: a dungeon below a hill near the village. Its gate stands before the hill.
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kVillageMapNumber = 1, kBarrowMapNumber = 3;
    inline constexpr int32_t kBarrowDungeon = 1; // its number among all dungeons
    inline constexpr int32_t kBarrowType = 1;    // … and among those for one person
    inline constexpr int32_t kBarrowOfRaid = 2;  // … and among those for raid groups
    inline constexpr int32_t kBarrowBattleMap = 2;

    struct BarrowDoor // tiles
    {
        int16_t x, y;               // of the gate
        int16_t arrivalX, arrivalY; // of who comes through it, on the other map
    };
    inline constexpr BarrowDoor kBarrowEntrance{ 224, 172, 96, 164 }, kBarrowExit{ 96, 173, 224, 180 };
}
