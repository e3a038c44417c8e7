// The server's present moment in real seconds since 1970, in which it tells when most periods begin and end. Its
// calendar (GetServerTime) is that of its own time zone; dates of the calendar are compared with CalendarSeconds.
#pragma once

#include <cstdint>

int64_t GetServerSeconds();
