// A calendar time as messages and files carry it.
#pragma once

#include <cstdint>

struct SysTime
{
    uint16_t year = 0, month = 0, weekday = 0, day = 0; // January is 1, Sunday is 0
    uint16_t hour = 0, minute = 0, second = 0, millisecond = 0;
    bool operator==(const SysTime&) const = default;
};
static_assert(sizeof(SysTime) == 16);
