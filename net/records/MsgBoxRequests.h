// What the message box sends when the player accepts an offer of the server.
#pragma once

#include <cstdint>

struct JoinQuizRoomRequest // GAMEMSG_REQUEST_JOINQUIZROOM
{
    int32_t room = 0;
    int16_t number = 0;
    uint8_t unused6[2] = {};
};
static_assert(sizeof(JoinQuizRoomRequest) == 8);

struct CapitalCityAnswer // GAMEMSG_REQUEST_CHANGECAPITALCITY_CHIEF_RESPONSE
{
    uint8_t accepted = 0;
    uint8_t unused1[3] = {};
    int32_t guild = 0;
    int32_t village = 0;
};
static_assert(sizeof(CapitalCityAnswer) == 12);
