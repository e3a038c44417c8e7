// A page of the trades that the player has made.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct PrivateTradePageRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PRIVATETRADELIST;

    // The default 0 is no page, so the sender has to set it.
    int32_t page = 0; // from 1
};

struct PrivateTradeRecord
{
    int16_t unused0 = 0;
    TextField<24> partner;
    int16_t mark = 0;
    int16_t unique = 0; // 0: money alone
    int16_t count = 0;
    uint8_t grade = 5;
    // Fills bytes 57 to 63, so that money starts at 64, on a multiple of eight.
    uint8_t unused57[7] = {};
    int64_t money = 0;
    int64_t time = 0; // seconds
};
static_assert(offsetof(PrivateTradeRecord, mark) == 50);
static_assert(sizeof(PrivateTradeRecord) == 80);

struct PrivateTradePage // GAMEMSG_RESPONSE_PRIVATETRADELIST
{
    static constexpr int32_t kRows = 12;

    PrivateTradeRecord rows[kRows];
    int32_t unused = 0;
    int32_t pages = 0;
};
// Twelve rows of 80 bytes make 960, and unused takes four more; another kRows would move pages.
static_assert(offsetof(PrivateTradePage, pages) == 964);
