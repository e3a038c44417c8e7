#pragma once

#include "game/char/StatusFlags.h"

#include <cstdint>

// A squad member's state in a battle.
struct cltSolStatus
{
    uint8_t unused = 0;
    uint8_t count = 1;
    int16_t magicGauge = 0;
    uint8_t stunTurns = 0;
    uint8_t acted = 1;
    uint8_t stunCounts[2] = {}; // while one is above 0, he is stunned
    int32_t silence = -1;
    int32_t actionTurn = -1;
    int32_t mark = 0;     // of the battle, for a turn
    uint32_t itemUse = 0; // unique in bits 0..15, steps 16..23, taken 24..31
    uint8_t fails = 0;
    StatusFlags flags;
};
static_assert(sizeof(cltSolStatus) == 76);
