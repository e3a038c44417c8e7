// What the message box sends when the player accepts an offer of the server.
#pragma once

#include "core/WhoIds.h"

#include <cstdint>

struct CapitalCityAnswer // GAMEMSG_REQUEST_CHANGECAPITALCITY_CHIEF_RESPONSE
{
    uint8_t accepted = 0;
    uint8_t unused1[3] = {};
    GuildId guild;
    int32_t village = 0;
};
static_assert(sizeof(CapitalCityAnswer) == 12);
