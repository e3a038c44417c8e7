// Buying from a merchant, page by page, and selling to a trader.
#pragma once

#include "net/GameRequest.h"

#include <cstddef>
#include <cstdint>

struct NpcPageRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_NPCSELLPAGEINFO;

    uint16_t npc = 0;
    uint16_t shop = 0;
    uint8_t page = 0;
    uint8_t unused[3] = {};
    uint32_t tab = 0;
};
static_assert(sizeof(NpcPageRequest) == 12);

struct NpcBuyRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_NPCSELLBUYITEM;

    uint16_t npc = 0;
    uint8_t page = 0;
    uint8_t unused3 = 0;
    uint16_t goods = 0; // number in the merchant's list
    uint16_t count = 0;
    uint32_t unused8 = 0;
    uint32_t tab = 0;
};
static_assert(sizeof(NpcBuyRequest) == 16);

struct TrainingPurchase // in the training dungeon's shop
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_MAXLEVINDUNSELLBUYITEM;

    int16_t unused0 = 0;
    int16_t page = 0;
    int16_t goods = 0; // number in the shop's list
    int16_t count = 0;
    int32_t unused8[2] = {};
};
static_assert(sizeof(TrainingPurchase) == 16);

struct NpcTabsRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_NPCSELLUSETABINFO;

    uint16_t npc = 0;
    int16_t shop = 0;
};

struct NpcPageHead // GAMEMSG_RESPONSE_NPCSELLPAGEINFO; an NpcSellPage follows
{
    uint16_t npc = 0;
    uint8_t page = 0;
    uint8_t unused[5] = {};
};
static_assert(sizeof(NpcPageHead) == 8);

struct NpcPurchaseHead // GAMEMSG_RESPONSE_NPCSELLBUYITEM; an NpcSellPage follows, then how many the player has bought
{
    int16_t npc = 0; // -1 with a unique of -1: refused
    int16_t unique = 0;
    int32_t variant = 0;
    uint8_t page = 0;
    uint8_t unused[7] = {};
};
static_assert(sizeof(NpcPurchaseHead) == 16);

inline constexpr int32_t kNpcPageBytes = 360;
inline constexpr int32_t kNpcTabs = 5; // GAMEMSG_RESPONSE_NPCSELLUSETABINFO: a caption's text for each

struct ProductPriceRequest // GAMEMSG_REQUEST_PRODUCTPRICE
{
    uint16_t unique = 0, unused = 0;
    uint32_t variant = 0;
};

struct SaleDone // GAMEMSG_RESPONSE_SELLNPC
{
    enum Kind : int32_t
    {
        kElsewhere = 3,
        kToHospital = 4,
        kToHospital2 = 5,
        kToMarket = 6,
        kToTrader = 7,
        kToTrader2 = 8,
    };

    Kind kind = {};
};
