/*
 * Works out the shared mission's percentage and holds its single state, created on first use.
 */
#include "game/quest/ServerMission.h"

#include <algorithm>

int32_t ServerMissionState::GetPercent() const
{
    // Progress 250 of goal 200 stays at 100; a goal of 0 gives 0.
    return !active ? -1 : goal > 0 ? int32_t(std::clamp<int64_t>(int64_t(progress) * 100 / goal, 0, 100)) : 0;
}

ServerMissionState& GetServerMission()
{
    static ServerMissionState mission;
    return mission;
}
