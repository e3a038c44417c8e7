#pragma once

#include "game/item/cltItem.h"

#include <cstddef>

// An offer of the market, as the server lists it.
struct MarketOrder
{
    int32_t keys[4] = {}; // the server's own
    int64_t price = 0;    // of one; 0: there is no offer
    int32_t count = 0;
    int32_t moreKeys[4] = {};
    uint8_t isSold = 0; // what it went for lately
    cltItem item;
};
static_assert(offsetof(MarketOrder, item) == 48 && sizeof(MarketOrder) == 104);
