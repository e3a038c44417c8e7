// Small rules of single contents.
#pragma once

#include <cstdint>

int64_t GetCombatStakeLimit(int32_t level);       // the money one must hold to bet
int32_t GetGMEventIdByName(const char16_t* name); // any letter case; -1 when unknown

// Bits: 0x40 and 4 for x that grows and falls, 1 and 0x10 for y.
int32_t DirectionCode(int32_t x1, int32_t y1, int32_t x2, int32_t y2);
