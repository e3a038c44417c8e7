// All time comes from here, so that tests can set it.
#pragma once

#include "core/SysTime.h"

#include <cstdint>

namespace platform
{
    using FileTime = uint64_t; // 100 ns since 1601, UTC
    inline constexpr FileTime kFileTimePerSecond = 10'000'000;

    class Clock
    {
    public:
        // Wraps after 49 days. Ten minutes when the program starts: callers take 0 for "never" and compare with times
        // before their first action.
        static uint32_t Milliseconds();
        static int64_t Ticks(); // steady, 100 ns each: for measuring
        static FileTime Now();
        static SysTime LocalTime();
        static SysTime UtcTime();
    };

    SysTime ToLocalTime(FileTime time);
    SysTime ToUtcTime(FileTime time);
    FileTime FromLocalTime(const SysTime& time); // 0 when there is no such time
    FileTime FromUtcTime(const SysTime& time);

    // For tests: while one lives, all clocks stand still and move by Advance alone. Local time is the machine's.
    class TestClock
    {
    public:
        explicit TestClock(const SysTime& now = { 2012, 6, 1, 4, 12, 0, 0, 0 }, uint32_t milliseconds = 600'000);
        ~TestClock();
        TestClock(const TestClock&) = delete;
        TestClock& operator=(const TestClock&) = delete;

        void Advance(int64_t milliseconds);
    };
}
