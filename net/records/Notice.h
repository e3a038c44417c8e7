// Small news that servers send to one player.
#pragma once

#include <cstddef>
#include <cstdint>

inline constexpr uint16_t kRequestName = 2812; // of a character id

struct DefeatPenalty // GAMEMSG_RESPONSE_DEFEATPENALTYINFO
{
    enum Kind : int16_t
    {
        kDefeat = 1,
        kMoneyLost = 2,
        kBlessing = 3, // and 4
        kSecondBlessing = 4,
    };

    int16_t kind = 0;
    uint8_t unused2[6] = {};
    int64_t money = 0; // or the person who blessed
    int64_t experience = 0;
};
static_assert(offsetof(DefeatPenalty, money) == 8);

struct MarketSale // GAMEMSG_RESPONSE_MARKETSELLINFO
{
    int32_t item = 0;
    int32_t count = 0;
    int64_t price = 0; // of one
};
static_assert(offsetof(MarketSale, price) == 8);
