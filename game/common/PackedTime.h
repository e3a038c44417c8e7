// The game's own date: one word on a calendar of 30-day months and 360-day years, and periods counted in its hours.
#pragma once

#include <chrono>
#include <cstdint>
#include <string_view>

struct PackedTime
{
    uint32_t value = 0; // year 10 bits, month 4, day 6, hour 5, minute 6
    uint32_t extra = 0; // only the low 3 bits are used

    static PackedTime Make(uint32_t year, uint32_t month, uint32_t day, uint32_t hour, uint32_t minute = 0)
    {
        return {
            (year & 0x3FF) | (month & 0xF) << 10 | (day & 0x3F) << 14 | (hour & 0x1F) << 20 | (minute & 0x3F) << 25, 0
        };
    }

    uint32_t Year() const { return value & 0x3FF; }
    uint32_t Month() const { return value >> 10 & 0xF; }
    uint32_t Day() const { return value >> 14 & 0x3F; }
    uint32_t Hour() const { return value >> 20 & 0x1F; }
    uint32_t Minute() const { return value >> 25 & 0x3F; }
    bool operator==(const PackedTime&) const = default;
};
static_assert(sizeof(PackedTime) == 8);

// The game's calendar runs thirty times as fast as the player's.
using GameMinutes = std::chrono::duration<int32_t, std::ratio<2>>;
using GameHours = std::chrono::duration<int32_t, std::ratio<120>>;

struct HourPeriod
{
    int32_t start = 0; // hours since the calendar's begin
    int32_t hours = 0; // negative: never over
    bool operator==(const HourPeriod&) const = default;
};
static_assert(sizeof(HourPeriod) == 8);
