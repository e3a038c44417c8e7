// Tables around items that the server sends.
#pragma once

#include <cstdint>

struct ExtraOptionRate
{
    int32_t key;
    int32_t option;
    int32_t rate;
};
static_assert(sizeof(ExtraOptionRate) == 12);

struct ProductPrice
{
    int16_t unique;
    int16_t unused;
    int32_t value;
    int64_t marketPrice;
    int64_t price; // that an NPC asks; 0 none
};
static_assert(sizeof(ProductPrice) == 24);

struct SpecialStrengthenHead // followed by twice 200 rows
{
    int32_t materials[10];
    int32_t values[11];
};
static_assert(sizeof(SpecialStrengthenHead) == 84);

struct RideStrengthenHead // followed by 200 rows
{
    int32_t tables[10];
};
static_assert(sizeof(RideStrengthenHead) == 40);
