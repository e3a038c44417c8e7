// Dates as tables and events write them: "2012-06-01_12:00".
#pragma once

#include "core/SysTime.h"

#include <string_view>

SysTime ParseDateTime(std::u16string_view text); // what is missing is 0
bool IsDate(const SysTime& time);                // not a table's empty one
