// The body of the requests that let an item fall to the ground.
#pragma once

#include "game/item/cltItem.h"
#include "net/records/PickedPlaces.h"

struct DropItemRecord
{
    BagLocation where; // with the thing's serial number
    cltItem item;
};
static_assert(sizeof(DropItemRecord) == 72);
