#pragma once

#include "game/common/StatusFlags.h"

#include <cstdint>

// A squad member's state in a battle.
struct cltSolStatus
{
    uint8_t byte0 = 0;
    uint8_t count = 1;
    int16_t magicGauge = 0;
    uint8_t stunTurns = 0;
    uint8_t acted = 1;
    uint8_t byte6 = 0, byte7 = 0;
    int32_t silence = -1;
    int32_t actionTurn = -1;
    int32_t value16 = 0;
    uint32_t itemUse = 0; // unique in bits 0..15, steps 16..23, taken 24..31
    uint8_t fails = 0;
    StatusFlags flags;
};
static_assert(sizeof(cltSolStatus) == 76);
