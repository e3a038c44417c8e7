// Requests to be taken to one of the map positions, or shown the way to somebody, and the answers.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"

#include <cstdint>

struct WarpReservationRequest // a place in the queue of who wants to go there
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_WARPRESERVATION;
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
    static constexpr uint16_t kType = GAMEMSG_REQUEST_MAPPOSWARP;

    uint8_t value0 = 1;
    uint8_t unused1[3] = {};
    int32_t place = 0;
};
static_assert(sizeof(MapPosWarpRequest) == 8);

struct WarpQueue // GAMEMSG_RESPONSE_WARPRESERVATION
{
    int32_t unused0 = 0;
    int32_t place = -1;
    int32_t waiting = 0; // how many
};
static_assert(sizeof(WarpQueue) == 12);

struct TourGoal // GAMEMSG_RESPONSE_TOURDEST
{
    int32_t map = -1;
    int32_t x = 0, y = 0; // tile
};
static_assert(sizeof(TourGoal) == 12);

struct TourQuestion // one of the two
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_TOURDESTCHAR;

    CharId charId;
    int32_t targetId = 0;
};
static_assert(sizeof(TourQuestion) == 8);

struct QuestWarpRequest // to where a quest leads, when that is far
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_QUESTWAPR;

    int32_t map = 0, x = 0, y = 0;
};
static_assert(sizeof(QuestWarpRequest) == 12);

struct TourToChar // GAMEMSG_RESPONSE_TOURDESTCHAR
{
    CharId charId; // 0: nobody knows where he is
    TourGoal goal;
};
static_assert(sizeof(TourToChar) == 16);
