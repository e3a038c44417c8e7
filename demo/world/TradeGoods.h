// What the town's trading post deals in, and what the barter post gives and takes.
#pragma once

#include <cstdint>

namespace demo
{
    struct TradeGood
    {
        int32_t unique, worth;
        int32_t stock, usual; // the price falls with the stock
    };
    inline constexpr TradeGood kTradeGoods[] = { { 361, 120, 16, 10 }, { 362, 15, 90, 60 }, { 363, 260, 3, 8 },
        { 364, 75, 20, 20 } }; // amber, salt, silk, pepper

    inline constexpr int32_t kHealersFlask = 2153; // opened by itself when one of the company needs it

    struct Remedy
    {
        int32_t unique, life; // what it gives back, and what its tool tip says
    };
    inline constexpr Remedy kRemedies[] = { { 201, 100 }, { 202, 400 }, { 2040, 150 }, { 2070, 180 }, { 2000, 600 },
        { kHealersFlask, 400 } };

    struct Picture
    {
        int32_t unique, worth;
    };
    inline constexpr Picture kPictures[] = { { 371, 900 }, { 372, 2'400 } };

    struct Barter
    {
        int32_t unique;
        int64_t value;
    };
    inline constexpr Barter kBarterTakes[] = { { 301, 20 }, { 302, 90 }, { 303, 25 }, { 304, 10 }, { 305, 8 },
        { 306, 4 }, { 221, 12 } };
    inline constexpr Barter kBarterGives[] = { { 201, 60 }, { 202, 220 }, { 221, 16 }, { 2000, 380 }, { 302, 120 },
        { 104, 700 } };
}
