// What the smiths' finer works take, and the books that Talvesse takes for others.
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kEnchantersDust = 21569; // for weapons up to level 30
    inline constexpr int32_t kBrightStone = 21612, kCalmStone = 21622, kPolish = 21632, kOats = 21642;
    inline constexpr int32_t kKingsSword = 107, kRiverBlade = 108; // the cat makes the second one of the first
    inline constexpr int32_t kFoxCharm = 4137, kWolfCharm = 4147, kCharmRow = 1, kCharmStones = 3; // talismans
    inline constexpr int32_t kMagicStone = 21559, kStonePiece = 21560;
    inline constexpr int32_t kTornPages = 19922, kCraftsmansBook = 19908;       // ten of them for one
    inline constexpr int32_t kSmithRule = 1, kMountRule = 4, kEnchantGroup = 3; // whose things take which stones
}
