#pragma once

#include "net/GameRequest.h"

#include <cstdint>

struct PointExchangeRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_EXCHANGEPOINT;

    uint8_t mode = 0, unused1[3] = {}; // ExchangeMode
    int32_t member = 0;
    int32_t slot = 0;
    int32_t unique = 0;
    int32_t count = 1;
};
static_assert(sizeof(PointExchangeRequest) == 20);
