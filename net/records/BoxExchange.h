// Things that are exchanged for boxes.
#pragma once

#include "net/records/PickedPlaces.h"

struct BoxExchangeFees // GAMEMSG_RESPONSE_ITEMBOXEXCHANGE_FEE
{
    struct Fee
    {
        int32_t item = 0, fee = 0; // of one
    };
    Fee entries[50];
};

struct BoxExchangeRequest // GAMEMSG_REQUEST_ITEMBOXEXCHANGE
{
    int32_t unused0 = 0;
    BagPlace32 slot;
    int32_t unique = 0, count = 0;
    int32_t npc = 0; // what the server said of him
};
static_assert(sizeof(BoxExchangeRequest) == 20);
