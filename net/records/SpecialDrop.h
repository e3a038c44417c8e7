// Somebody who fell in a battle has something rare.
#pragma once

#include "core/WhoIds.h"

#include <cstdint>

struct SpecialDrop // GAMEMSG_RESPONSE_SPECIALDROPEFFECT
{
    int32_t kind = 0; // how it is shown
    int32_t item = 0;
    CharId charId; // who has it
    int32_t place = 0;
};
