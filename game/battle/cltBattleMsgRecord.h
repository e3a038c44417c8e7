#pragma once

#include "core/Idle.h"

#include <cstdint>

// A command of the battle menu.
struct cltBattleMsgRecord
{
    uint8_t used = 0;
    uint8_t squadSlot = 0;
    int16_t order = 0;
    Idle<int32_t> position; // as shown
    int32_t slot = 0;
    uint8_t usable = 0;
    char16_t text[32] = {};
    char16_t explanation[1024] = {};
    int16_t turnsLeft = 0;
    uint8_t passive = 0;
    int8_t learned = -1; // which of the member's skills; those that he cannot use have no button
};
