/*
 * Holds the gifts that miles buy; each name is the number of a text set in Mileage.cpp.
 */
#pragma once

#include "game/char/cltBuffKindTable.h"

#include <cstdint>

namespace demo
{
    struct MileGift
    {
        int32_t name, kind, rate, minutes, price;
        int32_t buff;
    };
    inline constexpr MileGift kMileGifts[] = { { 14276, 0, 10, 60, 20, BUFF_BONUSEXP },
        { 14286, 1, 15, 60, 30, BUFF_VISION }, { 14296, 2, 20, 30, 500, BUFF_FREEWARP } };
}
