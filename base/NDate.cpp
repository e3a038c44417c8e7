/*
 * Computes with calendar times by turning them into one count and back: dates into day numbers,
 * times into milliseconds from the start of 1970. That carries seconds, hours and days over into
 * the next unit; only AddMonths works on year and month directly. Spans have days as their largest
 * unit and drop milliseconds. The local time zone plays a part in DateToTime alone.
 */
#include "base/NDate.h"

#include "core/Format.h"
#include "platform/Clock.h"

#include <algorithm>
#include <chrono>

using std::chrono::days;
using std::chrono::sys_days;

static constexpr int32_t kEpochDay = 719'163; // 1 January 1970

void NDate::SetDate(int32_t newYear, int32_t newMonth, int32_t newDay)
{
    year = uint16_t(newYear ? newYear : 1);
    month = uint8_t(newMonth ? newMonth : 1);
    day = uint8_t(newDay ? newDay : 1);
}

// The lowest 10 bits hold the year, the next 4 the month and 6 more the day: 117765 is year 5,
// month 3, day 7.
void NDate::SetFromPacked(uint32_t packed) { SetDate(packed & 0x3FF, packed >> 10 & 0xF, packed >> 14 & 0x3F); }

int32_t NDate::ToDayNumber() const
{
    // The first of the month is always a date; the day may lie behind the month's end.
    const std::chrono::year_month_day first(
        std::chrono::year(year), std::chrono::month(std::clamp<int>(month, 1, 12)), std::chrono::day(1));
    // Days beyond the month run on: 31 February 2023 is 1 February plus 30 days, so 3 March.
    return int32_t(sys_days(first).time_since_epoch().count()) + kEpochDay + day - 1;
}

void NDate::FromDayNumber(int32_t number)
{
    const std::chrono::year_month_day date(sys_days(days(number - kEpochDay)));
    year = uint16_t(int(date.year()));
    month = uint8_t(unsigned(date.month()));
    day = uint8_t(unsigned(date.day()));
}

void NDate::AddMonths(int32_t months)
{
    // Months count from 0 here so that the division carries: November 2012 plus 3 is 24157, which
    // gives 2013 and the rest 1, February.
    const int32_t sum = year * 12 + month - 1 + months;
    year = uint16_t(sum / 12);
    month = uint8_t(sum % 12 + 1);
}

static int64_t ToMilliseconds(const SysTime& t)
{
    const int64_t seconds =
        (int64_t(NDate(t).ToDayNumber() - kEpochDay) * 24 + t.hour) * 3600 + int64_t(t.minute) * 60 + t.second;
    return seconds * 1000 + t.millisecond;
}

static SysTime FromMilliseconds(int64_t time)
{
    constexpr int64_t kDay = 86'400'000;
    // Rounds down before 1970 too, so that the rest is never negative: -1 gives day -1 and the
    // rest 86,399,999, the last millisecond of 31 December 1969.
    const int64_t day = (time >= 0 ? time : time - kDay + 1) / kDay;
    const int32_t rest = int32_t(time - day * kDay);
    NDate date;
    date.FromDayNumber(int32_t(day) + kEpochDay);
    SysTime t;
    t.year = date.year;
    t.month = date.month;
    t.day = date.day;
    // The second remainder keeps earlier days within 0 to 6: day -5 gives first -1, then 6, a
    // Saturday.
    t.weekday = uint16_t(((day + 4) % 7 + 7) % 7); // 1970 began on a Thursday
    t.hour = uint16_t(rest / 3'600'000);
    t.minute = uint16_t(rest / 60'000 % 60);
    t.second = uint16_t(rest / 1000 % 60);
    t.millisecond = uint16_t(rest % 1000);
    return t;
}

// 183845 seconds become 2 days, 3 hours, 4 minutes and 5 seconds.
static SysTime ToSpan(int64_t seconds)
{
    SysTime span;
    span.day = uint16_t(seconds / 86'400);
    span.hour = uint16_t(seconds / 3600 % 24);
    span.minute = uint16_t(seconds / 60 % 60);
    span.second = uint16_t(seconds % 60);
    return span;
}

static int64_t SpanSeconds(const SysTime& span)
{
    return ((int64_t(span.day) * 24 + span.hour) * 60 + span.minute) * 60 + span.second;
}

SysTime DiffDateTime(const SysTime& a, const SysTime& b)
{
    return ToSpan(std::max<int64_t>(0, CalendarSeconds(a) - CalendarSeconds(b)));
}

SysTime AddTimeSpans(const SysTime& a, const SysTime& b) { return ToSpan(SpanSeconds(a) + SpanSeconds(b)); }

std::u16string FormatTimeSpan(const SysTime& span)
{
    return Format(u"%d:%02d:%02d", span.day * 24 + span.hour, span.minute, span.second);
}

std::u16string FormatDateTime(const SysTime& t)
{
    return Format(u"%04d-%02d-%02d %02d:%02d:%02d", t.year, t.month, t.day, t.hour, t.minute, t.second);
}

SysTime ParseDateTime(std::u16string_view text)
{
    SysTime time;
    size_t at = 0;
    for (uint16_t* const part : { &time.year, &time.month, &time.day, &time.hour, &time.minute })
    {
        // Whatever is no digit separates the parts, and each part ends at its full width, so
        // "20120601" is read like "2012-06-01".
        while (at < text.size() && !(text[at] >= u'0' && text[at] <= u'9'))
            ++at;
        const size_t last = at + (part == &time.year ? 4 : 2);
        for (; at < std::min(last, text.size()) && text[at] >= u'0' && text[at] <= u'9'; ++at)
            *part = uint16_t(*part * 10 + (text[at] - u'0'));
    }
    return time;
}

bool IsDate(const SysTime& time) { return time.year > 1900 && time.month && time.day; }

int64_t CalendarSeconds(const SysTime& time) { return ToMilliseconds(time) / 1000; }

int64_t DateToTime(const SysTime& time)
{
    constexpr int64_t k1970 = 11'644'473'600;
    SysTime whole = IsDate(time) ? FromMilliseconds(ToMilliseconds(time)) : time; // "24:00" is the next day
    whole.millisecond = 0;
    const platform::FileTime there = platform::FromLocalTime(whole);
    // When the platform gives no moment, the calendar's own seconds are returned, without regard
    // to the zone.
    return there ? int64_t(there / platform::kFileTimePerSecond) - k1970 : CalendarSeconds(whole);
}

int64_t MillisecondsBetween(const SysTime& a, const SysTime& b) { return ToMilliseconds(b) - ToMilliseconds(a); }

SysTime AddSecondsToSystemTime(const SysTime& time, int64_t seconds)
{
    constexpr int64_t kCentury = 100LL * 366 * 86'400; // no caller goes further, and no calendar has to
    // The limit also keeps the product with 1000 from overflowing.
    return FromMilliseconds(ToMilliseconds(time) + std::clamp(seconds, -kCentury, kCentury) * 1000);
}

// At the very moment of the end, the date has not passed yet.
bool IsDatePassed(const SysTime& now, const SysTime& end) { return MillisecondsBetween(now, end) < 0; }
