#pragma once

#include <cstdint>

// A squad member in short, as battle rooms and lists show it.
struct SolSummary
{
    int16_t kind = 0;
    char16_t name[24] = {};
    uint8_t level = 0;
    uint8_t position = 0;
    int32_t vit = 0;
    int32_t life = 0;
    int32_t skin = 0;
    uint8_t noBonus = 0;
    uint8_t rest[15] = {};
};
static_assert(sizeof(SolSummary) == 80);
