// The market's offers in a list: the cheapest first, and the market's own among them.
#pragma once

#include "game/town/cltMarketManager.h"

class CDUIListBox;

inline constexpr int32_t kMarketsOwn = -2, kNoOffer = -1; // in place of an offer's number

struct MarketFilter
{
    int32_t unique = 0, variant = -1; // -1: any
    bool withMarks = false;           // a first column says what is offered and what was sold
};

// An offer's number stands in the value of its row's first column. False: nothing has arrived yet.
bool FillMarketList(CDUIListBox& list, MarketOrderList& orders, const MarketFilter& filter);
int64_t GetMarketsOwnPrice(int32_t unique); // 0: it does not sell that
