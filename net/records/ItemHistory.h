// Who made an item, and who owned it.
#pragma once

#include <cstdint>

constexpr uint16_t GAMEMSG_REQUEST_ITEMHISTORYOWNERLIST = 4403;

struct ItemHistoryOwnerRequest
{
    uint32_t serialLow = 0, serialHigh = 0;
    int32_t firstRow = 1;
    int32_t rows = 8;
    int32_t unique = 0;
    int32_t unused = 0;
};
static_assert(sizeof(ItemHistoryOwnerRequest) == 24);
