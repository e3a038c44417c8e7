// The mission that all players of a server work on together: messages 4766 to 4771.
#pragma once

#include <cstdint>

struct ServerMissionEntry
{
    int32_t id = 0;
    char16_t name[24] = {};
    int32_t values[5] = {};
};
static_assert(sizeof(ServerMissionEntry) == 72);

struct ServerMissionState
{
    ServerMissionEntry entries[10];
    ServerMissionEntry own;
    uint8_t active = 0;
    int32_t mission = 0;
    int64_t goal = 0, progress = 0;
    int32_t ownRank = 0;
    int32_t reward = 0;
    int32_t personalRewards[2] = {};
};
