// The week's timetable of events, and the pages that tell of some.
#pragma once

#include "core/SysTime.h"
#include "net/TextField.h"

#include <compare>
#include <cstddef>
#include <cstdint>

struct EventNoticeRow // all texts are of the interface
{
    static constexpr int32_t kLines = 5;

    int32_t title = 0; // below 1: no event
    int32_t timeLabel = 0;
    int32_t picture = 0; // 1 to 20
    int32_t lines[kLines] = {};
    uint8_t weekdays[7] = {}; // from Sunday on
    int32_t startHour = 0, startMinute = 0, endHour = 0, endMinute = 0;
    int32_t action = 0;
    int32_t actionText = 0;
    int32_t alarm = 0; // 0 to 99: its begin makes the menu's button blink
    uint8_t unused[2] = {};

    bool IsOn(const SysTime& now) const
    {
        const int64_t minute = now.hour * 60 + now.minute;
        return IsToday(now) && minute >= int64_t(startHour) * 60 + startMinute &&
               minute < int64_t(endHour) * 60 + endMinute;
    }
    bool IsToday(const SysTime& now) const { return now.weekday < 7 && weekdays[now.weekday]; }
};
static_assert(sizeof(EventNoticeRow) == 72 && offsetof(EventNoticeRow, startHour) == 40);

struct EventNoticePage
{
    struct Day
    {
        int32_t year = 0, month = 0, day = 0;
        auto operator<=>(const Day&) const = default;
    };
    Day start, end; // the last one is over
    TextField<256> address;

    bool IsOn(const SysTime& now) const
    {
        const Day today{ now.year, now.month, now.day };
        return start <= today && today < end;
    }
};
static_assert(sizeof(EventNoticePage) == 536);

struct EventNoticePages // GAMEMSG_RESPONSE_EVENTNOTICEUSERCONNECT
{
    static constexpr int32_t kCount = 5;
    EventNoticePage pages[kCount];
};

struct EventNoticeList // GAMEMSG_RESPONSE_EVENTNOTICEDATA
{
    EventNoticeRow rows[60];
    EventNoticePages pages;
};
static_assert(offsetof(EventNoticeList, pages) == 4320);
