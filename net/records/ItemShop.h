// The item shop: goods for the account's cash. The server keeps the catalogue and counts the cash.
#pragma once

#include "net/TextField.h"
#include "net/records/EquipExchange.h"

struct ShopEntry
{
    bool IsEmpty() const { return price <= 0 && secondPrice <= 0; }

    ItemBytes items[10];
    int32_t price = 0;
    int32_t unused564[4] = {};
    int32_t secondPrice = 0; // sent back with a purchase
    int32_t product = 0;
    int32_t unused588 = 0;
    int32_t picture = 0; // of the item mall's sheets
    int8_t unused596[2] = {};
    TextField<128> name;
    TextField<512> explanation;
    uint8_t mayBeGiven = 1;
    int8_t unused1879 = 0;
};
static_assert(offsetof(ShopEntry, name) == 598);
static_assert(sizeof(ShopEntry) == 1880);

enum ShopMark : char16_t // which entries of a category
{
    kShopAll = u'A',
    kShopNew = u'N',
    kShopHot = u'H',
    kShopPopular = u'P',
};

struct ShopListRequest // GAMEMSG_REQUEST_GET_SEL_PGLIST
{
    int32_t category = 0;
    int32_t unused4 = 0;
    char16_t mark[4] = {}; // a letter
    int32_t page = 1;
};
static_assert(sizeof(ShopListRequest) == 20);

struct ShopListHead // GAMEMSG_RESPONSE_GET_SEL_PGLIST; up to eight entries follow
{
    static constexpr int32_t kEntries = 8;

    int32_t result = 0; // 1: fine
    int32_t category = 0;
    int32_t unused8 = 0;
    char16_t mark[4] = {}; // a letter
    int32_t page = 0, pages = 0;
    int32_t unused28 = 0;
};
static_assert(sizeof(ShopListHead) == 32);

struct ItemShopSearch // GAMEMSG_REQUEST_ITEMMALLL_SEARCHITEM; answered with a list of category 0
{
    TextField<64> text;
};

struct ShopCash // GAMEMSG_RESPONSE_GET_MYCASH_INFO
{
    int32_t result = 0;
    int32_t cash = 0;
};

struct ItemShopPurchase // GAMEMSG_REQUEST_ITEMMALL_BUYITEM
{
    int32_t product = 0, count = 0;
    TextField<2> payKind;
    int32_t price = 0, secondPrice = 0; // of one
    TextField<50> name;
};
static_assert(sizeof(ItemShopPurchase) == 120);

struct ShopPresent // GAMEMSG_REQUEST_ITEMMALL_GIFTITEM
{
    TextField<64> account; // who gets it
    int32_t product = 0, count = 0, price = 0;
    TextField<24> character;
    int8_t unused188[352] = {};
    TextField<50> name;
};
static_assert(sizeof(ShopPresent) == 640);

struct ShopBought // GAMEMSG_RESPONSE_ITEMMALL_BUYITEM
{
    int32_t result = 0;
    int32_t unused4 = 0;
    int32_t cash = 0; // that is left
};

struct ShopGiven // GAMEMSG_RESPONSE_ITEMMALL_GIFTITEM
{
    int32_t result = 0;
    int8_t unused4[140] = {};
    int32_t cash = 0;
};
static_assert(offsetof(ShopGiven, cash) == 144);

struct ShopNews // GAMEMSG_RESPONSE_ITEMMALL_SETMALLMSG: a line that runs through the shop
{
    uint8_t line = 0, unused1 = 0;
    TextField<128> text;
};
