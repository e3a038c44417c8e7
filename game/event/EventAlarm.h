// A row of the event calendar.
#pragma once

#include "core/SysTime.h"

#include <cstdint>
#include <string>

struct EventAlarm
{
    SysTime start, end;
    std::u16string paths[2]; // of the edition's language
    std::u16string text, texts[2];
    int32_t values[5] = { -1, -1, -1, -1, -1 };
};
