// What any house needs, and what the player's still lacks.
#pragma once

#include <cstdint>
#include <vector>

struct HouseNecessity
{
    int32_t kind = 0; // sub-kind of furniture
    int32_t text = 0; // with which the steward asks for it
    int16_t count = 0;
};

inline constexpr int32_t kUserLevelValue = 1; // of an item's class values: from which level on it can be used
inline constexpr int32_t kCraftValue = 15;    // of an item's class values: how much a piece helps those who make things

std::vector<HouseNecessity> FindMissingNecessities(); // nothing in others' houses
