// Where the ways of the village lead to other maps. The lake and the arena have the same land; Millbrook and the hall
// where the strongest train have their own.
#pragma once

#include "demo/world/Barrow.h"

namespace demo
{
    inline constexpr int32_t kLakeMap = 169; // one of the maps on which the game lets people fish
    inline constexpr int32_t kArenaMap = 170;
    inline constexpr int32_t kMillbrookMap = 175;  // one gets there by the warp station
    inline constexpr int32_t kMillbrookBlocks = 5; // a side
    inline constexpr float kMillbrookHalf = kMillbrookBlocks * 32 * 1.6f / 2;
    inline constexpr int16_t kMillbrookX = 154, kMillbrookY = 182; // where one arrives
    inline constexpr int32_t kTrainingMap = 173;
    inline constexpr BarrowDoor kTrainingEntrance{ 265, 195, 58, 108 }, kTrainingExit{ 57, 116, 266, 206 };

    inline constexpr int32_t kAshgrove = 14, kMillbrook = 9; // villages

    struct MapWay
    {
        int32_t from, to;
        BarrowDoor door;
    };
    inline constexpr MapWay kMapWays[] = { { kVillageMapNumber, kLakeMap, { 216, 321, 215, 334 } },
        { kLakeMap, kVillageMapNumber, { 216, 321, 228, 306 } },
        { kVillageMapNumber, kArenaMap, { 381, 223, 400, 208 } },
        { kArenaMap, kVillageMapNumber, { 381, 223, 361, 253 } },
        { kVillageMapNumber, kTrainingMap, kTrainingEntrance }, { kTrainingMap, kVillageMapNumber, kTrainingExit } };
}
