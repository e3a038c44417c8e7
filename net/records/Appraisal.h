// Works of art: the connoisseur looks at them, and worthless ones are thrown away.
#pragma once

#include "net/records/PickedPlaces.h"

struct AppraisalRequest // GAMEMSG_REQUEST_APPRAISEARTITEM
{
    SquadPlace8 member;
    uint8_t unused1 = 0;
    BagPlace16 slot;
    int16_t unique = 0, count = 0;
};
static_assert(sizeof(AppraisalRequest) == 8);

struct ItemRemoval // GAMEMSG_REQUEST_REMOVEITEM
{
    BagLocation location;
    int16_t unique = 0, count = 0;
    int32_t unused20 = 0;
};
static_assert(sizeof(ItemRemoval) == 24);
