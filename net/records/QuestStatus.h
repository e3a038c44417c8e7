// Tells the server that a condition of a running quest has come nearer.
#pragma once

#include "net/GameRequest.h"

#include <cstdint>

struct QuestStatusRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_QUESTSTATUS;

    int32_t quest = 0;
    int32_t step = 0;
    int16_t conditionKind = 0;
    int16_t value = 0;
    int16_t count = 0;
    int16_t unused = 0;
};
static_assert(sizeof(QuestStatusRequest) == 16);
