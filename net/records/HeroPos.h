// Where the own character stands, told for each new tile.
#pragma once

#include <cstddef>
#include <cstdint>

inline constexpr uint16_t kRequestHeroPos = 2787;

struct HeroPos
{
    int16_t x = 0;
    int16_t y = 0;
    int32_t gate = 0; // entered; 0: none
    int32_t map = 0;
    uint8_t autoMove = 0;
    uint8_t unused13[3] = {};
};
static_assert(offsetof(HeroPos, gate) == 4);
static_assert(sizeof(HeroPos) == 16);
