// One event of the server's switch table: message 4594 brings a hundred.
#pragma once

#include "core/SysTime.h"
#include "net/TextField.h"

#include <cstdint>

struct EventSwitchEntry
{
    int32_t kind = 0;
    SysTime start, end;
    uint8_t on = 0;
    uint8_t unused37[3] = {};
    int32_t lowLevel = 0, highLevel = 0;
    TextField<66> text;
};
static_assert(sizeof(EventSwitchEntry) == 180);
