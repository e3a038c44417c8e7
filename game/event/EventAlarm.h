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
    int32_t label = 0;              // Interface
    int32_t map = -1, x = 0, y = 0; // -1: nowhere to go
    int32_t minLevel = 0;           // to be taken there
};
