// The old king's barrow: a dungeon below a hill near the village. Its gate stands before the hill.
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kVillageMapNumber = 1, kBarrowMapNumber = 3;
    inline constexpr int32_t kBarrowDungeon = 1; // its number among all dungeons
    inline constexpr int32_t kBarrowType = 1;    // … and among those for one person
    inline constexpr int32_t kBarrowOfRaid = 2;  // … and among those for raid groups
    inline constexpr int32_t kBarrowBattleMap = 2, kHallBattleMap = 3;

    struct BarrowDoor // tiles
    {
        int16_t x, y;               // of the gate's north-west corner; it covers two each way
        int16_t arrivalX, arrivalY; // of who comes through it, on the other map
    };
    inline constexpr BarrowDoor kBarrowEntrance{ 223, 174, 96, 164 }, kBarrowExit{ 95, 171, 224, 180 };

    // Numbers of gates.
    inline constexpr int32_t kBarrowGateIn = 1, kBarrowGateOut = 2, kFirstWayGate = 3; // those of kMapWays follow
}
