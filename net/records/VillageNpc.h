// A villager whom guilds win for their village.
#pragma once

#include "net/GameRequest.h"

#include <cstdint>

// Two small requests about one event: the first names it alone, the second puts the answer, take,
// in a byte before it.
struct VillageNpcPersuade
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_VILLAGENPCPERSUE;

    int16_t event = 0;
};

struct VillageNpcItemAnswer
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_VILLAGENPCPERSUEITEM;

    uint8_t take = 0, unused = 0;
    int16_t event = 0;
};
static_assert(sizeof(VillageNpcItemAnswer) == 4);
