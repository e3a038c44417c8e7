// An item and where it lies: what the item dialogs hand to each other.
#pragma once

#include "game/item/cltItem.h"

struct ItemEntry
{
    void Init() { *this = ItemEntry(); }
    void Set(ItemEntry from) { *this = from; }
    void Assign(const ItemEntry& other) { *this = other; }

    uint8_t member = 0; // 0 master, 1..8 mercenaries
    uint64_t solId = 0;
    int16_t slot = 0; // -1 or 255: none
    cltItem item;
};
static_assert(sizeof(ItemEntry) == 80);
