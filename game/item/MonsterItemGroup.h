#pragma once

#include <cstdint>

// A named group of drops, with up to 20 items for each band of monster levels.
struct MonsterItemGroup
{
    struct Drop
    {
        int32_t unique, rate, maximum, minimum;
    };
    struct Band
    {
        int32_t level;
        Drop drops[20];
    };

    char16_t name[50];
    Band bands[15];
};
static_assert(sizeof(MonsterItemGroup) == 4960);
