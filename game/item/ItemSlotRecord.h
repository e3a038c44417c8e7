// What an item-slot list reports when an item is picked up from it or dropped elsewhere.
#pragma once

#include "game/item/cltItem.h"

struct ItemSlotRecord
{
    ItemSlotRecord() { Clear(); }
    void Clear()
    {
        slot = 0;
        item = cltItem();
        item.grade = 0; // the list fills the copy before anybody reads it
        result = phase = targetDialog = targetSlot = 0;
    }

    int16_t slot; // -1: none
    cltItem item;
    int32_t result; // 0 dropped on the world, 1 on another dialog, 2 picked up, 3 nothing there
    int32_t phase;  // 1 a drag began, 2 a drop was handled
    int32_t targetDialog;
    int32_t targetSlot;
};
