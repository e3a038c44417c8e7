// Requests to be taken to one of the map positions.
#pragma once

#include <cstdint>

struct WarpReservationRequest // a place in the queue of who wants to go there
{
    static constexpr uint16_t kType = 2891;
    enum Action : uint8_t
    {
        kCancel = 2,
        kStillWaits = 3,
    };

    uint8_t action = 0;
    uint8_t unused1[3] = {};
    int32_t place = 0;
};
static_assert(sizeof(WarpReservationRequest) == 8);

struct MapPosWarpRequest
{
    static constexpr uint16_t kType = 3732;

    uint8_t value0 = 1;
    uint8_t unused1[3] = {};
    int32_t place = 0;
};
static_assert(sizeof(MapPosWarpRequest) == 8);
