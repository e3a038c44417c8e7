// Works of art: the connoisseur looks at them, and worthless ones are thrown away.
#pragma once

#include <cstddef>
#include <cstdint>

struct AppraisalRequest // GAMEMSG_REQUEST_APPRAISEARTITEM
{
    uint8_t member = 0, unused1 = 0;
    int16_t slot = 0;
    int16_t unique = 0, count = 0;
};
static_assert(sizeof(AppraisalRequest) == 8);

struct ItemRemoval // GAMEMSG_REQUEST_REMOVEITEM
{
    std::byte location[16] = {}; // an ItemLocation
    int16_t unique = 0, count = 0;
    int32_t unused20 = 0;
};
static_assert(sizeof(ItemRemoval) == 24);
