// Who made an item, and who owned it.
#pragma once

#include "net/TextField.h"

#include <cstdint>

struct ItemHistoryOwnerRequest
{
    uint64_t serial = 0;
    int32_t firstRow = 1;
    int32_t rows = 8;
    int32_t unique = 0;
    int32_t unused = 0;
};
static_assert(sizeof(ItemHistoryOwnerRequest) == 24);

struct ItemMaker // GAMEMSG_RESPONSE_ITEMHISTORYMAKEINFO
{
    TextField<24> name;
    int64_t time = 0; // seconds since 1970
};
static_assert(sizeof(ItemMaker) == 56);

#pragma pack(push, 4)
struct ItemOwners // GAMEMSG_RESPONSE_ITEMHISTORYOWNERLIST
{
    int32_t firstRow = 0;
    int32_t rows = 0; // below 0: nothing is known
    ItemMaker maker;
    int32_t total = 0;
    uint8_t owners[488] = {}; // shown nowhere
    int32_t makerServer = 0;
};
#pragma pack(pop)
static_assert(sizeof(ItemOwners) == 560);
