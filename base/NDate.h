// The real calendar: dates by day number, and arithmetic over calendar times. The game's own calendar is PackedTime.
#pragma once

#include "core/SysTime.h"

#include <cstdint>
#include <string>
#include <string_view>

class NDate
{
public:
    NDate() = default;
    NDate(int32_t year, int32_t month, int32_t day) { SetDate(year, month, day); }
    explicit NDate(const SysTime& time) : NDate(time.year, time.month, time.day) {}

    void SetDate(int32_t newYear, int32_t newMonth, int32_t newDay); // 0 counts as 1
    void SetFromPacked(uint32_t packed);                             // from a PackedTime's word

    int32_t ToDayNumber() const; // 1 January of year 1 is day 1
    void FromDayNumber(int32_t number);
    void AddDays(int32_t days) { FromDayNumber(ToDayNumber() + days); }
    void AddMonths(int32_t months); // the day stays, also where the month is shorter

    bool operator==(const NDate&) const = default;

    uint16_t year = 1;
    uint8_t month = 1, day = 1;
};

inline int32_t DaysBetween(const NDate& from, const NDate& to) { return to.ToDayNumber() - from.ToDayNumber(); }

// Spans are calendar times of which day, hour, minute and second count.
SysTime DiffDateTime(const SysTime& a, const SysTime& b); // a - b; nothing when b is later
SysTime AddTimeSpans(const SysTime& a, const SysTime& b);
std::u16string FormatTimeSpan(const SysTime& span); // "51:04:05"
std::u16string FormatDateTime(const SysTime& time); // "2012-06-01 12:00:00"

SysTime ParseDateTime(std::u16string_view text); // "2012-06-01_12:00" of tables; what is missing is 0
bool IsDate(const SysTime& time);                // not a table's empty one

// Two dates of the server's calendar are compared by these seconds: no summer time of the player's zone lies between.
int64_t CalendarSeconds(const SysTime& time);
int64_t DateToTime(const SysTime& time); // the real moment of a local one; seconds since 1970
int64_t MillisecondsBetween(const SysTime& a, const SysTime& b);
SysTime AddSecondsToSystemTime(const SysTime& time, int64_t seconds);
bool IsDatePassed(const SysTime& now, const SysTime& end);
