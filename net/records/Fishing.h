// What the player does with a rod.
#pragma once

#include "net/records/EquipExchange.h"

struct FishRequest // GAMEMSG_REQUEST_FISH
{
    enum Mode : int32_t
    {
        Begin,
        End,
        Exchange, // fish for points
    };
    int32_t mode = Begin, unused4 = 0;
    ItemEntryBytes rod, bait; // of an exchange: the fish, nothing
};
static_assert(sizeof(FishRequest) == 168);
