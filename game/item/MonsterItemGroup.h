#pragma once

#include "net/TextField.h"

#include <cstdint>

struct DropEntry // rates are parts of 10,000
{
    int32_t unique = 0;
    int32_t rate = 0;
    int32_t max = 0;
    int32_t min = 1;
};

// A named group of drops, with up to 20 items for each band of monster levels.
struct MonsterItemGroup
{
    struct Band
    {
        int32_t level;
        DropEntry drops[20];
    };

    TextField<50> name;
    Band bands[15];
};
static_assert(sizeof(MonsterItemGroup) == 4960);
