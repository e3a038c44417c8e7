// The mission that all players of a server work on together. The server tells it; its window and the menu show it.
#pragma once

#include "core/Lifetime.h"
#include "net/records/ServerMission.h"

#include <vector>

struct ServerMissionState
{
    bool HasMission() const { return mission != -1; }
    int32_t GetPercent() const; // below 0: nothing is on

    std::vector<ServerMissionEntry> ranking; // the ten best
    ServerMissionEntry own;
    int32_t ownRank = -1;
    bool active = false;
    int32_t mission = -1;
    int64_t goal = 0, progress = 0;
    ServerMissionReward rewards[2], personalRewards[2];
    Lives ofHero{ LivesFor::Hero, *this };
};

ServerMissionState& GetServerMission();
