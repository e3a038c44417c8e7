// What the tutorial asks of the server.
#pragma once

#include "net/GameRequest.h"

#include <cstdint>

struct TutorialProgressRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_EVENTSCENEINFO;

    int32_t step = 0; // with which it goes on the next time
};
static_assert(sizeof(TutorialProgressRequest) == 4);

struct TutorialWarpRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_WARPTUTORIAL;

    int32_t map = 0, x = 0, y = 0, value = 0;
};
static_assert(sizeof(TutorialWarpRequest) == 16);

struct TutorialSummonRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SUMMONNPC;

    int32_t kind = 0, x = 0, y = 0;
};
static_assert(sizeof(TutorialSummonRequest) == 12);
