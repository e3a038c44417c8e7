#pragma once

#include "game/common/PackedTime.h"

struct TimedBuff
{
    int16_t source = -1; // what gave it
    int16_t kind = -1;   // what it changes; -1: free
    int16_t value1 = 0, value2 = 0;
    PackedTime end;
    uint8_t endless = 0;
    int16_t value18 = -1;
};
static_assert(sizeof(TimedBuff) == 20);

bool IsRunning(const TimedBuff& buff); // by the server's clock
