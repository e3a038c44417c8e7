// One offer of the cash exchange.
#pragma once

#include "game/item/cltItem.h"

#include <cstdint>

struct CashExchangeOrder
{
    const cltItem& GetItem() const { return item; }

    int32_t values0[3] = {};
    // Fills bytes 12 to 15, so that id begins at 16.
    int32_t unused12 = 0;
    int64_t id = 0;
    int64_t price = 0;
    int64_t gold = 0;
    cltItem item;
    int32_t values96[3] = {};
    int32_t unused108 = 0;
};
// Three 64-bit values bring item to byte 40; values96 begins at 96, and 12 + 4 more bytes make
// 112.
static_assert(sizeof(CashExchangeOrder) == 112);

struct CashExchangeSellEntry
{
    int64_t listKey = 0;
    CashExchangeOrder order;
};
static_assert(sizeof(CashExchangeSellEntry) == 120);
