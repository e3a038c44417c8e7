#pragma once

#include "net/records/ItemUpdate.h"

struct DailyGift // GAMEMSG_RESPONSE_EVERYDAYGIVE
{
    int32_t subscription = 0; // the item that gives it
    int32_t days = 0;         // for which it does
    ItemBytes item;
};
static_assert(sizeof(DailyGift) == 64);
