// What things are worth in points to those who collect them.
#pragma once

#include <cstdint>

class cltItem;

enum ExchangeMode : int32_t
{
    kForMounts,
    kForJewellery,
};

int32_t GetExchangePoints(const cltItem& item, ExchangeMode mode); // of one; 0: nobody wants it
