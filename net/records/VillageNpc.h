// A villager whom guilds win for their village.
#pragma once

#include <cstdint>

struct VillageNpcPersuade
{
    static constexpr uint16_t kType = 3377;

    int16_t event = 0;
};

struct VillageNpcItemAnswer
{
    static constexpr uint16_t kType = 3380;

    uint8_t take = 0, unused = 0;
    int16_t event = 0;
};
static_assert(sizeof(VillageNpcItemAnswer) == 4);
