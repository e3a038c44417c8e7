/*
 * Checks calendar arithmetic on dates and on times of day. NDate is converted to a day number and
 * back and changed in place, while the SysTime functions return new values or differences.
 * DateToTime depends on the time zone of the process, so the last test sets TZ and puts UTC back
 * at its end.
 */
#include "base/NDate.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

static SysTime Time(int year, int month, int day, int hour = 0, int minute = 0, int second = 0)
{
    // The weekday stays 0, so a weekday in a result has been computed there.
    return { uint16_t(year), uint16_t(month), 0, uint16_t(day), uint16_t(hour), uint16_t(minute), uint16_t(second), 0 };
}

TEST(NDate, CountsDays)
{
    // 400 years have 400 * 365 days and 97 leap days, which makes 146'097. The all-zero date
    // counts as day 1.
    const struct
    {
        NDate date;
        int32_t number;
    } cases[] = {
        { { 0, 0, 0 }, 1 },
        { { 1, 12, 31 }, 365 },
        { { 2024, 1, 1 }, 738'886 },
        { { 400, 12, 31 }, 146'097 },
    };
    for (const auto& c : cases)
    {
        EXPECT_EQ(c.date.ToDayNumber(), c.number);
        NDate back;
        back.FromDayNumber(c.number);
        EXPECT_EQ(back, c.date);
    }
    EXPECT_EQ(DaysBetween({ 2024, 2, 28 }, { 2024, 3, 1 }), 2);
    EXPECT_EQ(DaysBetween({ 2023, 2, 28 }, { 2023, 3, 1 }), 1);
    NDate date(2100, 2, 28);
    date.AddDays(1);
    EXPECT_EQ(date, NDate(2100, 3, 1));
}

TEST(NDate, AddsMonths)
{
    const struct
    {
        NDate from;
        int32_t months;
        NDate to;
    } cases[] = {
        { { 2012, 1, 5 }, -1, { 2011, 12, 5 } },
        { { 2012, 12, 5 }, 13, { 2014, 1, 5 } },
        { { 2012, 1, 31 }, 1, { 2012, 2, 31 } },
    };
    // A copy, since AddMonths changes the date itself. The day is kept even where the month is too
    // short: January 31 becomes February 31.
    for (auto c : cases)
    {
        c.from.AddMonths(c.months);
        EXPECT_EQ(c.from, c.to);
    }
}

TEST(DateTimes, AddAndSubtract)
{
    EXPECT_EQ(FormatTimeSpan(DiffDateTime(Time(2012, 6, 1, 10, 0, 5), Time(2012, 6, 1, 9, 59, 59))), u"0:00:06");
    EXPECT_EQ(FormatTimeSpan(DiffDateTime(Time(2012, 6, 1), Time(2012, 5, 31, 23))), u"1:00:00");
    // A negative difference becomes an empty span.
    EXPECT_EQ(DiffDateTime(Time(2012, 6, 1), Time(2012, 6, 2)), SysTime());
    SysTime span;
    span.day = 2, span.hour = 3, span.minute = 4, span.second = 5;
    // Days go into the hours: 2 * 24 + 3 = 51.
    EXPECT_EQ(FormatTimeSpan(span), u"51:04:05");
    SysTime almost, second;
    almost.hour = 23, almost.minute = 59, almost.second = 59, second.second = 1;
    EXPECT_EQ(AddTimeSpans(almost, second).day, 1);

    const SysTime later = AddSecondsToSystemTime(Time(2012, 2, 28, 23, 59, 59), 2);
    EXPECT_EQ(FormatDateTime(later), u"2012-02-29 00:00:01");
    EXPECT_EQ(later.weekday, 3);
    // The first time is subtracted from the second, so a first time one second later gives -1000.
    EXPECT_EQ(MillisecondsBetween(later, Time(2012, 2, 29)), -1000);
    EXPECT_TRUE(IsDatePassed(later, Time(2012, 2, 29)));
    EXPECT_EQ(DateToTime(Time(1970, 1, 2)), 86'400);
}

TEST(DateTimes, KeepTheirDistanceWhenThePlayersClockChanges)
{
    const auto live = [](const char* zone)
    {
        setenv("TZ", zone, 1);
        tzset();
    };
    // The clock skips an hour between these two: two hours pass, but the calendar shows three.
    const SysTime before = Time(2026, 3, 29, 1), after = Time(2026, 3, 29, 4);
    live("CET-1CEST,M3.5.0,M10.5.0/3"); // 02:00 is 03:00 that night
    EXPECT_EQ(DateToTime(after) - DateToTime(before), 2 * 3600);
    EXPECT_EQ(CalendarSeconds(after) - CalendarSeconds(before), 3 * 3600);
    EXPECT_EQ(FormatTimeSpan(DiffDateTime(after, before)), u"3:00:00");
    live("UTC");
}
