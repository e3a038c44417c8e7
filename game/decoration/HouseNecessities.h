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

std::vector<HouseNecessity> FindMissingNecessities(); // nothing in others' houses
