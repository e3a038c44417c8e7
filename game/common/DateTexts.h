// Dates and periods of the game's own calendar (PackedTime.h): what is left of them, and how the player reads it.
#pragma once

#include "core/SysTime.h"
#include "game/common/PackedTime.h"

#include <cstddef>
#include <cstdint>

int32_t PackedDateToDays(PackedTime date);
GameHours PackedDateToHours(PackedTime date);
GameMinutes PackedDateToMinutes(PackedTime date);
PackedTime EndDate(const HourPeriod& period); // an endless one: the last day there is

bool IsHourPeriodOver(PackedTime now, const HourPeriod& period, bool inclusive = false);
GameHours GetRemain(PackedTime now, const HourPeriod& period);            // 0 over, -1 endless
std::chrono::minutes HoursLeft(PackedTime now, const HourPeriod& period); // the player's
HourPeriod PeriodUntil(PackedTime now, PackedTime end);
PackedTime Subtract(PackedTime a, PackedTime b); // a duration in the same fields

bool FormatDateText(PackedTime date, char16_t* out, size_t capacity, bool withHour = false);
void FormatDurationText(PackedTime now, const HourPeriod& period, char16_t* out, size_t capacity,
    bool firstPartOnly = false, bool noPrefix = false, bool fixedText = false, bool bonus = false,
    bool overText = false);
SysTime ToLocalTime(int64_t seconds); // since 1970
// Real seconds: a date, or how long.
bool FormatTimeText(int64_t seconds, char16_t* out, size_t capacity, bool asDate);
