// Asks for another grade or class of a mercenary.
#pragma once

#include "net/records/PickedPlaces.h"

struct SolGradeRequest
{
    SquadPlace8 place;
    uint8_t unused[3] = {};
    int32_t kind = 0;       // 0: the class has no next grade
    int64_t itemNumber = 0; // items that the grade costs; a random number when an item asks
    uint8_t unused2 = 0;
    uint8_t fromItemBox = 0; // 1: sent from the box that tells of the missing item
    uint8_t unused3[6] = {};
};
static_assert(sizeof(SolGradeRequest) == 24);
