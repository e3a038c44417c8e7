// What players ask of the town's market.
#pragma once

#include "game/town/MarketOrder.h"
#include "net/GameRequest.h"
#include "net/records/PickedPlaces.h"

// Fixed layouts for the market's messages: asking for a list, its answers, and buying, putting up
// and taking back. The asserts pin sizes and offsets, so a field added or moved by mistake stops
// the build, and the unused fields keep their places.
struct MarketQuestion
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_MARKETORDER;
    enum List : uint8_t
    {
        kOffers = 0,
        kPrices = 1,
    };

    int32_t unique = 0, variant = 0;
    int32_t unused8 = 0;
    List list = kOffers;
    int32_t page = 1;
    int32_t grade = cltItem::kPlainGrade;
    int32_t effects[5] = {}, min[5] = {}, max[5] = {};
};
static_assert(sizeof(MarketQuestion) == 84);

struct MarketAnswer // GAMEMSG_RESPONSE_MARKETORDER
{
    // There are always ten entries; those with price 0 hold no offer.
    MarketOrder orders[10];
    uint8_t list = 0;
};

struct MarketPage // GAMEMSG_RESPONSE_MARKETORDERPAGE
{
    int16_t page = 0, pages = 0;
};

struct MarketPurchase
{
    static constexpr uint16_t kType = 3229;

    int64_t unused0 = 0;
    MarketOrder order;
    int32_t thing = 0; // when the market itself sells it
    int32_t unused116 = 0;
};
// The 8 bytes in front and the 104 of the order put this field at 112.
static_assert(offsetof(MarketPurchase, thing) == 112 && sizeof(MarketPurchase) == 120);

struct MarketPutUp
{
    static constexpr uint16_t kType = 3228;

    int64_t unused0 = 0;
    MarketOrder order;
    BagPlace32 slot;
    int32_t unused116 = 0;
};
static_assert(offsetof(MarketPutUp, slot) == 112 && sizeof(MarketPutUp) == 120);

struct MarketTakeBack
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_GETFROMMARKET;

    int32_t slot = 0, unused4 = 0;
    cltItem item; // with the count that is wanted
    int32_t unused64[2] = {};
    cltItem none;
};
// Two items of 56 bytes, each after 8 bytes of other fields, make 128.
static_assert(sizeof(MarketTakeBack) == 128);
