// Level passes: a ticket opens one, and each level then has its reward.
#pragma once

#include <cstdint>

struct PassTicket // GAMEMSG_REQUEST_PASSSYSTEM_REGISTER
{
    int32_t context = 0, pass = 0;
    int32_t ticket = 0; // item
};

struct PassQuestion // GAMEMSG_REQUEST_PASSSYSTEM_INFO, _REWARDITEM
{
    int32_t context = 0, pass = 0;
};

struct PassNews // GAMEMSG_RESPONSE_PASSSYSTEM_INFO, _UPDATE
{
    int32_t context = 0, pass = 0;
    int32_t taken = -1;  // a bit for each reward
    int32_t second = -1; // with that: the pass is not open
};

struct PassReward // GAMEMSG_RESPONSE_PASSSYSTEM_REWARDITEM
{
    int32_t context = 0, pass = 0;
    int16_t count = 0;
};
