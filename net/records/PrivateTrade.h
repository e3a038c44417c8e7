// A trade between two players: each side offers things and money, both agree, and the server exchanges them.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"
#include "net/records/ItemUpdate.h"
#include "net/records/PickedPlaces.h"

struct PrivateTradeKeys // begins every request; alone it cancels the trade or takes the agreement back
{
    CharId partner;
    int16_t first = 0, second = 0; // from the answer that opened the trade
};
static_assert(sizeof(PrivateTradeKeys) == 8);

struct PrivateTradeAddItem // GAMEMSG_REQUEST_PRIVATETRADE_ADDITEM
{
    PrivateTradeKeys keys;
    int16_t source = 0;
    BagPlace16 position;
    int32_t unused12 = 0;
    ItemBytes item;
    int32_t count = 0;
    int32_t unused76 = 0;
};
static_assert(sizeof(PrivateTradeAddItem) == 80);

struct PrivateTradeRemove // GAMEMSG_REQUEST_PRIVATETRADE_DELLIST
{
    enum Kind : int16_t
    {
        Money = 0,
        Item = 1,
    };

    PrivateTradeKeys keys;
    int16_t kind = Item;
    int16_t slot = 0;
};
static_assert(sizeof(PrivateTradeRemove) == 12);

struct PrivateTradeRemoveItem // GAMEMSG_REQUEST_PRIVATETRADE_DELITEM
{
    PrivateTradeKeys keys;
    int16_t slot = 0;
    int16_t unused10[3] = {};
    ItemBytes item;
};
static_assert(sizeof(PrivateTradeRemoveItem) == 72);

struct PrivateTradeMoney // GAMEMSG_REQUEST_PRIVATETRADE_ADDPRICE
{
    PrivateTradeKeys keys;
    int64_t money = 0;
};
static_assert(sizeof(PrivateTradeMoney) == 16);

struct PrivateTradeAccept // GAMEMSG_REQUEST_PRIVATETRADE_MYACCEPT
{
    PrivateTradeKeys keys;
    int16_t changes = 0; // that the player knows of
    int16_t unused = 0;
};
static_assert(sizeof(PrivateTradeAccept) == 12);

// --- Answers ---

struct PrivateTradeStart // GAMEMSG_RESPONSE_PRIVATETRADE
{
    CharId partner;
    int16_t first = 0, second = 0;
    int16_t result = 0; // 0: the trade is open
    int16_t level = 0;
    TextField<24> partnerName;
    TextField<24> ownName;
};
static_assert(offsetof(PrivateTradeStart, ownName) == 60);

struct PrivateTradeEnd // GAMEMSG_RESPONSE_PRIVATETRADE_CANCEL
{
    enum Reason : int16_t
    {
        Cancelled = 0,
        TooFar = 2,
        Impossible = 3,
    };

    std::byte unused[4] = {};
    int16_t reason = Cancelled;
};
static_assert(sizeof(PrivateTradeEnd) == 6);

struct PrivateTradeItem // GAMEMSG_RESPONSE_PRIVATETRADE_ADDITEM
{
    CharId charId;      // whose offer
    uint8_t source = 0; // place in his squad
    uint8_t unused5 = 0;
    int16_t slot = 0;
    ItemBytes item;
};
static_assert(sizeof(PrivateTradeItem) == 64);

struct PrivateTradeRemoved // GAMEMSG_RESPONSE_PRIVATETRADE_DELLIST
{
    CharId charId;
    int16_t kind = 0; // as in PrivateTradeRemove
    int16_t slot = 0;
};

struct PrivateTradeItemRemoved // GAMEMSG_RESPONSE_PRIVATETRADE_DELITEM
{
    CharId charId;
    int16_t slot = 0;
};

struct PrivateTradePrice // GAMEMSG_RESPONSE_PRIVATETRADE_ADDPRICE
{
    CharId charId;
    int32_t unused = 0;
    int64_t money = 0;
};
static_assert(sizeof(PrivateTradePrice) == 16);
