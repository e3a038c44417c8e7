// What players ask of the cash exchange, and what it tells them.
#pragma once

#include "core/WhoIds.h"
#include "game/trade/CashExchangeOrder.h"
#include "net/GameRequest.h"
#include "net/records/PickedPlaces.h"

#include <cstddef>

struct ExchangePageRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CASHEXCHANGE_INFO;

    int32_t unused0 = -1;
    int32_t unique = 0; // 0: gold
    int32_t page = 1;
    int32_t unused12 = 1000;
};

struct ExchangePage // GAMEMSG_RESPONSE_CASHEXCHANGE_INFO
{
    CashExchangeOrder orders[20];
};

struct ExchangePageNumber // GAMEMSG_RESPONSE_CASHEXCHANGE_ORDERPAGE
{
    int32_t page = 1, last = 1;
};

struct ExchangePurchase
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CASHEXCHANGE_BUY;

    int32_t unused0[8] = {};
    int64_t balance = 0; // of the buyer
    int64_t unused40[2] = {};
    CashExchangeOrder order; // with the count that he takes
};
static_assert(sizeof(ExchangePurchase) == 168);

struct ExchangeOffer
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CASHEXCHANGE_SELL;

    int32_t unused0[2] = {};
    int8_t bag = 0, unused9 = 0;
    BagPlace16 slot;
    int32_t unused12 = 0;
    int64_t price = 0, gold = 0;
    cltItem item;
    int32_t count = 0;
    int32_t unused92 = 0;
};
static_assert(sizeof(ExchangeOffer) == 96);

struct ExchangeOffered // GAMEMSG_RESPONSE_CASHEXCHANGE_SELL
{
    std::byte unused0[136] = {};
    CashExchangeOrder order;
};

struct ExchangeWithdrawal // GAMEMSG_REQUEST_CASHEXCHANGE_CANCLE, and its answer
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CASHEXCHANGE_CANCLE;

    int64_t unused0[2] = {};
    CashExchangeOrder order;
};
static_assert(sizeof(ExchangeWithdrawal) == 128);

struct ExchangeOwnOrders // GAMEMSG_RESPONSE_CASHEXCHANGE_MYORDERINFO
{
    int64_t unused0 = 0;
    CashExchangeOrder orders[16];
};

struct ExchangeSold // GAMEMSG_RESPONSE_CASHEXCHANGE_MYSELLLIST: what waits to be collected
{
    static constexpr int32_t kEntries = 15;

    int32_t keys[kEntries] = {}; // below 0: none
    int32_t unused60 = 0;
    CashExchangeOrder orders[kEntries];
};
static_assert(offsetof(ExchangeSold, orders) == 64);

struct ExchangeCollection
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CASHEXCHANGE_UPDAECASH;

    int32_t serverValue = 0;
    PersonId personId;
    int64_t balance = 0, price = 0, order = 0, key = 0;
};
static_assert(sizeof(ExchangeCollection) == 40);

struct ExchangeCollected // GAMEMSG_RESPONSE_CASHEXCHANGE_UPDAECASH
{
    int64_t unused0[2] = {};
    int64_t balance = 0;
};

struct ExchangeChange // coins for the item shop's money
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CASHEXCHANGE_CHANGE;

    int64_t unused0 = 0;
    int64_t balance = 0, amount = 0;
};

struct ExchangeBalance // GAMEMSG_RESPONSE_CASHEXCHANGE_CASHINFO
{
    int64_t unused0 = 0;
    int64_t balance = 0;
};

struct ExchangeNews // GAMEMSG_RESPONSE_CASHEXCHANGE_INFOUPDATE
{
    enum Kind : uint8_t
    {
        kBought,  // the value is the balance
        kSold,    // … an order's number
        kChanged, // … the balance
        kCollect, // there is something new to collect
    };

    Kind kind = kBought;
    uint8_t unused1[15] = {};
    int64_t value = 0;
};
static_assert(sizeof(ExchangeNews) == 24);

struct ExchangeGoods // GAMEMSG_RESPONSE_CASHEXCHANGEDATA
{
    int64_t alsoTradeable[32] = {}, barred[32] = {};
};
