// Miles that a player has travelled: he fetches them once a day, and spends them on what strengthens him.
#pragma once

#include "net/GameRequest.h"

#include <cstdint>

struct MileageState // GAMEMSG_RESPONSE_UPDATE_KZMILEAGE_SYNC
{
    int32_t collections[7] = {}; // how many are left, by the day of the week
    uint8_t isReady = 0, unused29[3] = {};
    int32_t waiting = 0; // points
};
static_assert(sizeof(MileageState) == 36);

struct MileageBuffRequest // also for the points of those who have recommended the game: the price tells which
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_KZMILEAGEBUFFUSE;

    int32_t row = 0; // of the table
    int32_t kind = 0, price = 0;
};
