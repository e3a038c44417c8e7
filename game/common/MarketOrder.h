#pragma once

#include "game/item/cltItem.h"

// An offer of the market, as the server lists it.
struct MarketOrder
{
    cltItem item;
    int64_t price = 0;
    int32_t seller = 0;
    uint8_t rest[36] = {};
};
static_assert(sizeof(MarketOrder) == 104);
