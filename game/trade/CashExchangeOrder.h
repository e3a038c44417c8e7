// One offer of the cash exchange: gold, or a thing, for coins.
#pragma once

#include "game/item/cltItem.h"

#include <cstdint>

struct CashExchangeOrder
{
    bool IsOfItem() const { return gold == 0 && item.unique > 0 && item.count > 0; }
    bool IsOfGold() const { return gold > 0 && item.unique < 1 && item.count < 1; }
    bool IsValid() const { return id > 0 && (IsOfItem() || IsOfGold()); }

    int32_t values0[3] = { -1, 0, 0 };
    int32_t unused12 = 0;
    int64_t id = 0;
    int64_t price = 0; // in coins; of a thing for one
    int64_t gold = 0;
    cltItem item;
    int32_t values96[3] = {};
    int32_t unused108 = 0;
};
static_assert(sizeof(CashExchangeOrder) == 112);
