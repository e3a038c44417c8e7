#pragma once

#include <cstdint>

struct StarStoneRecord
{
    static constexpr int32_t kBonuses = 28;

    int32_t index = 0;
    int32_t unique = 0;
    int32_t rank = 0;
    int32_t value = 0;
    uint8_t flagA = 0, flagB = 0;
    int64_t cost = 0;
    uint8_t flagC = 0;
    int32_t number = 0;
    int32_t minLevel = 0, maxLevel = 0; // of the item; 0: any
    int32_t category = 0;               // what it can be set into
    int32_t bonuses[kBonuses] = {};
};
static_assert(sizeof(StarStoneRecord) == 168);
