// The village's trading post, which buys and sells goods at prices that follow its stock, and its barter post.
#pragma once

#include "net/records/PickedPlaces.h"

struct TradeGoodRequest // GAMEMSG_REQUEST_TRADINGPOST_BUY
{
    int16_t row = 0, unused2 = 0;
    int32_t count = 1;
    int32_t unique = 0, unused12 = 0;
};
static_assert(sizeof(TradeGoodRequest) == 16);

struct TradeGoodOffer // GAMEMSG_REQUEST_TRADINGPOST_SELL
{
    TradeGoodRequest good;
    BagPlace32 slot;
};
static_assert(sizeof(TradeGoodOffer) == 20);

struct BarterRequest // GAMEMSG_REQUEST_BATERPOST_EXCHANGE
{
    int32_t wanted = 0, offered = 0; // uniques
    int32_t count = 0, unused12 = 0; // that are offered
    int64_t wantedValue = 0;
    int32_t offeredValue = 0, unused28 = 0;
    BagPlace32 slot;
    int32_t unused36 = 0;
};
static_assert(sizeof(BarterRequest) == 40);
