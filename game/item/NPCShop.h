#pragma once

#include "game/item/cltItem.h"

// One shop as the server sends it.
struct NPCShop
{
    struct Product
    {
        cltItem item;
        int32_t price = 0;
    };

    int32_t kind = 0; // of the NPC
    uint32_t unused = 0;
    Product products[20];
};
static_assert(sizeof(NPCShop) == 1288);
