// A mission that all players of a server work on together.
#pragma once

#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct ServerMissionEntry // who has done how much
{
    int32_t id = 0; // 0: nobody
    TextField<24> name;
    int32_t level = 0;
    int64_t score = 0;
    uint8_t unused64[8] = {};
};
static_assert(sizeof(ServerMissionEntry) == 72 && offsetof(ServerMissionEntry, level) == 52);

struct ServerMissionReward
{
    int32_t unique = 0, count = 0;
};

struct ServerMissionProgress // GAMEMSG_RESPONSE_SERVERMISSION_INFOGET
{
    uint8_t active = 0;
    uint8_t unused1[3] = {};
    int32_t mission = 0;
    int64_t goal = 0, progress = 0;
};

struct ServerMissionRanks // GAMEMSG_RESPONSE_SERVERMISSION_PERSONINFOGET
{
    static constexpr int32_t kCount = 10;
    ServerMissionEntry best[kCount];
    ServerMissionEntry own;
    int64_t progress = 0;
    int32_t ownRank = -1; // below 0: none
    ServerMissionReward rewards[2];
};
static_assert(offsetof(ServerMissionRanks, progress) == 792 && offsetof(ServerMissionRanks, rewards) == 804);

struct ServerMissionPersonal // GAMEMSG_RESPONSE_SERVERMISSION_PERSONITEMINFOGET
{
    ServerMissionReward rewards[2];
};
