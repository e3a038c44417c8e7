// Something that the player has in the making: the server works on it and tells how far it is.
#pragma once

#include "game/item/cltItem.h"

struct CraftJob
{
    enum State : uint8_t
    {
        Running = 1,
        Finished = 2,
    };

    bool IsEmpty() const { return item.unique <= 0; }

    cltItem item; // what it becomes, and how many
    int64_t total = 0, left = 0;
    uint8_t state = 0;
    uint8_t unused[7] = {};
};
static_assert(sizeof(CraftJob) == 80);
