// The packs of beasts around the village.
#pragma once

#include <cstdint>

namespace demo
{
    struct Pack
    {
        int32_t charId;
        int16_t x, y; // tile
        int32_t kind, level, count;
    };
    inline constexpr int32_t kFoxKind = 301, kWolfKind = 302;
    inline constexpr Pack kPacks[] = { { 3501, 256, 320, kFoxKind, 2, 2 }, { 3502, 318, 252, kFoxKind, 2, 3 },
        { 3503, 190, 240, kFoxKind, 3, 3 }, { 3504, 330, 340, kWolfKind, 6, 3 }, { 3505, 160, 330, kWolfKind, 6, 4 } };
}
