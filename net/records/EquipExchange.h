// A strengthened piece of equipment is given for another, with some material.
#pragma once

#include "net/records/ItemUpdate.h"
#include "net/records/PickedPlaces.h"

struct EquipExchange // GAMEMSG_REQUEST_ITEMWEAPONEXCHANGE
{
    BagEntry item, material, unused;
    int32_t speaker = 0; // kind of the townsman
    int32_t unused244 = 0;
};
static_assert(sizeof(EquipExchange) == 248);
