// What was bought in the item mall waits there, ten things to a page, until the player takes it.
#pragma once

#include "net/records/EquipExchange.h"

struct MallPage // GAMEMSG_RESPONSE_ITEMMALLITEMLIST
{
    static constexpr int32_t kItems = 10;

    ItemBytes items[kItems];
    int32_t numbers[kItems] = {}; // the server's own
    int32_t count = 0;            // on all pages
    int32_t page = 0;             // from 1; 0 too is the first
};
static_assert(sizeof(MallPage) == 608);

struct MallPageRequest // GAMEMSG_REQUEST_ITEMMALLITEMLIST
{
    int32_t page = 1;
    int32_t unused4 = 0;
};

struct MallTakeRequest // GAMEMSG_REQUEST_ITEMMALLGETITEM
{
    int32_t unused0 = 0;
    int32_t number = 0, position = 0;
    int32_t unused12 = 0;
    ItemBytes item; // with the count that he takes
    int64_t unused72 = 0;
};
static_assert(sizeof(MallTakeRequest) == 80);

struct MallTaken // GAMEMSG_RESPONSE_ITEMMALLGETITEM
{
    int16_t slot = 0, unused2 = 0;
    int32_t member = 0;
    ItemBytes item;
};
static_assert(sizeof(MallTaken) == 64);
