// Warps that the player asks for on the world map.
#pragma once

#include "net/GameRequest.h"

#include <cstdint>

// Two fixed requests for a warp, one by map and coordinates, the other by map and gate.
struct SystemWarpRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SYSTEMWARP;
    enum Mode : int32_t
    {
        FavoritePlace,
        GatePosition,
    };

    int32_t map = 0, x = 0, y = 0;
    uint8_t value12 = 1, value13 = 1;
    uint16_t unused14 = 0;
    int32_t mode = GatePosition;
};
// Three int32_t, two values and two unused bytes put mode at 16.
static_assert(sizeof(SystemWarpRequest) == 20);

struct HuntMapWarpRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_HUNTMAPWARP;

    int32_t map = 0, gate = 0;
};
static_assert(sizeof(HuntMapWarpRequest) == 8);
