// The packs that roam the hills round the village, those who guard the barrow, and those of the training hall.
#pragma once

#include "demo/Foreign.h"
#include "demo/world/MapWays.h"

#include <cstddef>
#include <cstdint>

namespace demo
{
    struct Pack
    {
        Given<CharId> charId;
        int16_t x, y; // tile
        int32_t kind, level, count;
        int32_t map = kVillageMapNumber;
    };
    inline constexpr int32_t kFoxKind = 301, kWolfKind = 302, kRobberKind = 303, kBarrowKingKind = 304, kBearKind = 305,
                             kStoneHoundKind = 306, kConjurerKind = 307;
    inline constexpr Pack kPacks[] = { { 3501, 256, 320, kFoxKind, 2, 2 }, { 3502, 318, 252, kFoxKind, 2, 3 },
        { 3503, 190, 240, kFoxKind, 3, 3 }, { 3504, 330, 340, kWolfKind, 6, 3 }, { 3505, 160, 330, kWolfKind, 6, 4 },
        { 3601, 96, 96, kRobberKind, 3, 2, kBarrowMapNumber }, { 3602, 36, 97, kWolfKind, 3, 2, kBarrowMapNumber },
        { 3603, 156, 94, kRobberKind, 4, 2, kBarrowMapNumber },
        { 3604, 96, 36, kBarrowKingKind, 5, 1, kBarrowMapNumber }, { 3703, 58, 54, kFoxKind, 3, 2, kTrainingMap },
        { 3713, 20, 54, kStoneHoundKind, 4, 2, kTrainingMap }, { 3723, 58, 19, kBearKind, 5, 1, kTrainingMap },
        { 3506, 331, 143, kConjurerKind, 7, 3 }, { 3507, 293, 393, kBearKind, 7, 2 } };

    consteval size_t FindPack(int32_t kind) // the place of the first one round the village
    {
        size_t place = 0;
        while (kPacks[place].kind != kind || kPacks[place].map != kVillageMapNumber)
            place++;
        return place;
    }
    inline constexpr size_t kConjurers = FindPack(kConjurerKind), kBears = FindPack(kBearKind);
}
