// Exchanges that the client looks for by itself.
#pragma once

#include "game/trade/NpcSellPage.h"
#include "net/GameRequest.h"

#include <cstddef>
#include <cstdint>

struct AutoTradePageRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_NPCSELLPAGEINFO_AUTO;

    uint16_t page = 0;
};

struct AutoTradeRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_NPCSELLBUYITEM_AUTO;

    uint16_t page = 0, entry = 0, count = 0;
};

struct AutoTradePage // GAMEMSG_RESPONSE_NPCSELLPAGEINFO_AUTO; several may follow each other
{
    static constexpr int32_t kRows = 100;

    uint8_t countMode = 0, unused1[7] = {};
    NpcSellRow rows[kRows]; // up to the first without a unique
    int32_t unitsEach[kRows] = {};
};
static_assert(offsetof(AutoTradePage, rows) == 8 && offsetof(AutoTradePage, unitsEach) == 5608);
