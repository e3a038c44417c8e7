/*
 * Asks the server for a point exchange over one bag slot; its two places let it be moved, not
 * copied.
 */
#pragma once

#include "net/GameRequest.h"
#include "net/records/PickedPlaces.h"

#include <cstdint>

struct PointExchangeRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_EXCHANGEPOINT;

    uint8_t mode = 0, unused1[3] = {}; // ExchangeMode
    SquadPlace32 member;
    BagPlace32 slot;
    int32_t unique = 0;
    int32_t count = 1;
};
static_assert(sizeof(PointExchangeRequest) == 20);
