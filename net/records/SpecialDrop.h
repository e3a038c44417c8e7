// Somebody who fell in a battle has something rare.
#pragma once

#include <cstdint>

struct SpecialDrop // GAMEMSG_RESPONSE_SPECIALDROPEFFECT
{
    int32_t kind = 0; // how it is shown
    int32_t item = 0;
    int32_t charId = 0, place = 0; // who has it
};
