// The body of the requests that let an item fall to the ground.
#pragma once

#include "game/item/ItemLocation.h"
#include "game/item/cltItem.h"

struct DropItemRecord
{
    ItemLocation where;
    cltItem item;
};
static_assert(sizeof(DropItemRecord) == 72);
