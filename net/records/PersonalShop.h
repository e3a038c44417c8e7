// The shops that players open where they stand. A shop's own record is game/char/PersonalShopInfo.h.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/records/ItemUpdate.h"
#include "net/records/PickedPlaces.h"

struct ShopBytes // PersonalShopInfo
{
    alignas(8) std::byte bytes[408] = {};
};

struct ShopOpening // GAMEMSG_REQUEST_STARTPERSONALSHOP
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_STARTPERSONALSHOP;

    CharId charId;
    int32_t unused = 0;
    ShopBytes shop;
};
static_assert(sizeof(ShopOpening) == 416);

struct ShopClosing
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_STOPPERSONALSHOP;

    ShortCharId charId;
};

struct ShopPurchase
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_BUYPERSONALSHOP;

    int32_t owner = 0; // person id
    int32_t mode = 0;
    ItemBytes item;    // with the count that is wanted
    int64_t price = 0; // of one
    int32_t slot = 0;
    int32_t unused = 0;
};
static_assert(sizeof(ShopPurchase) == 80);

struct ShopSale // to a shop that buys
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SELLPERSONALSHOP;

    ShopPurchase deal;
    BagLocation place;
};
static_assert(sizeof(ShopSale) == 96);

struct ShopSearch
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SEARCHPERSONALSHOPITEM;

    int32_t mode = 0; // of the shops
    int32_t unique = 0;
    int32_t variant = 0;
};

// --- Answers ---

struct ShopState // GAMEMSG_RESPONSE_PERSONALSHOPBANNER, _PERSONALSHOPDATA and _UPDATEPERSONALSHOPDATA
{
    ShortCharId charId;
    int16_t unused[3] = {};
    ShopBytes shop;
};
static_assert(offsetof(ShopState, shop) == 8);

struct ShopOpened // GAMEMSG_RESPONSE_STARTPERSONALSHOP
{
    ShortCharId charId;
    int16_t result = 0; // 1 opened, 0 to -6 refused
};

struct ShopClosed // GAMEMSG_RESPONSE_STOPPERSONALSHOP
{
    ShortCharId charId;
    int16_t unused = 0;
    int32_t owner = 0;
    int16_t result = 0;
};

struct ShopDeal // GAMEMSG_RESPONSE_BUYPERSONALSHOP and _SELLPERSONALSHOP
{
    int16_t result = 0; // 1 done, 0 to -6 refused
    int16_t unused = 0;
    int32_t unique = 0;
    int32_t variant = 0;
    int32_t count = 0;
    int32_t position = 0; // in the bag
};
static_assert(sizeof(ShopDeal) == 20);

struct ShopSearchResult // GAMEMSG_RESPONSE_SEARCHPERSONALSHOPITEM
{
    static constexpr int32_t kRows = 20;

    int32_t mode = 0;
    int32_t count = 0;
    int64_t amount = 0;
    int32_t owners[kRows] = {}; // person ids
    uint8_t slots[kRows] = {};
    uint8_t unused[4] = {};
    ItemBytes items[kRows];
    int64_t prices[kRows] = {};
};
static_assert(offsetof(ShopSearchResult, items) == 120);
static_assert(sizeof(ShopSearchResult) == 1400);
