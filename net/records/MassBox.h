// Many boxes of one kind, opened or broken up at once.
#pragma once

#include "net/records/EquipExchange.h"

struct MassBoxRequest // GAMEMSG_REQUEST_MASSBOXOPEN, GAMEMSG_REQUEST_MASSBOXBREAK
{
    BagEntry boxes; // as many as are to be used
};
static_assert(sizeof(MassBoxRequest) == 80);

struct MassBoxResult // GAMEMSG_RESPONSE_MASSBOXOPEN, GAMEMSG_RESPONSE_MASSBOXBREAK; the items follow it
{
    int32_t items = 0;
    int32_t used = 0;
    int32_t left = 0; // that could not be opened; below 0: nothing is said of them
    int32_t unused12 = 0;
};
static_assert(sizeof(MassBoxResult) == 16);
