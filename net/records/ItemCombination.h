// Materials that become one item by a recipe.
#pragma once

#include "net/records/EquipExchange.h"

struct CombinationRequest // GAMEMSG_REQUEST_ITEMCOMBINATION_RUN
{
    BagEntry materials[5];
    int32_t result = 0;
    int32_t grade = 0; // above a plain one
};
static_assert(sizeof(CombinationRequest) == 408);
