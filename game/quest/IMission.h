// A system that wants to hear of the missions it takes part in.
#pragma once

#include <cstdint>

struct MissionProgress;

class IMission
{
public:
    virtual ~IMission() = default;
    virtual void OnMissionEvent(
        int32_t operation, int32_t unused, int32_t id, const MissionProgress* progress, int32_t unused2) = 0;
};
