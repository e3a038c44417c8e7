/*
 * Answers the time as a count of milliseconds, as steady ticks of 100 nanoseconds, and as calendar
 * time in the same ticks from 1601. The first two come from a clock that nobody sets, the last
 * from the system's, which may jump. A TestClock replaces all of them through shared variables, so
 * that they move together and only by Advance, until its end puts the real ones back.
 */
#include "platform/Clock.h"

#include <atomic>
#include <chrono>
#include <ctime>

namespace platform
{
    namespace
    {
        constexpr int64_t kTicksPerMillisecond = 10'000;
        constexpr uint32_t kAgeAtStart = 600'000;
        constexpr int64_t kUnixSeconds = 11'644'473'600; // from 1601 to 1970

        std::atomic<bool> testing;
        std::atomic<int64_t> testTicks; // since the test clock was made
        FileTime testStart;
        uint32_t testMilliseconds;

        int64_t SteadyTicks()
        {
            timespec now = {}; // also while the machine sleeps
            clock_gettime(CLOCK_BOOTTIME, &now);
            return now.tv_sec * int64_t(10'000'000) + now.tv_nsec / 100;
        }
        const int64_t startTicks = SteadyTicks();

        // `tm` ends at whole seconds, so the milliseconds come from the time itself: a rest of
        // 2,345,678 ticks is 234.
        SysTime FromTm(const std::tm& tm, FileTime time)
        {
            return { uint16_t(tm.tm_year + 1900), uint16_t(tm.tm_mon + 1), uint16_t(tm.tm_wday), uint16_t(tm.tm_mday),
                uint16_t(tm.tm_hour), uint16_t(tm.tm_min), uint16_t(tm.tm_sec),
                uint16_t(time % kFileTimePerSecond / kTicksPerMillisecond) };
        }

        std::tm ToTm(const SysTime& time)
        {
            std::tm tm = {};
            tm.tm_year = time.year - 1900;
            tm.tm_mon = time.month - 1;
            tm.tm_mday = time.day;
            tm.tm_hour = time.hour;
            tm.tm_min = time.minute;
            tm.tm_sec = time.second;
            // Leaves it to mktime to find out whether summer time applies.
            tm.tm_isdst = -1;
            return tm;
        }

        // The C library takes the 31st of June for the 1st of July; here there is no such time.
        FileTime ToFileTime(const SysTime& time, time_t (*convert)(std::tm*))
        {
            std::tm tm = ToTm(time);
            const time_t seconds = convert(&tm);
            // `convert` has put `tm` in order, so a date that does not exist comes back changed.
            // The hour is not compared, as mktime may move one that summer time skips.
            const bool same = tm.tm_year == time.year - 1900 && tm.tm_mon == time.month - 1 && tm.tm_mday == time.day;
            // A minute of 60 would only move the hour and keep the date, so these need their own
            // check.
            if (!same || time.year < 1601 || time.hour > 23 || time.minute > 59 || time.second > 59 ||
                time.millisecond > 999)
                return 0;
            return FileTime(seconds + kUnixSeconds) * kFileTimePerSecond + time.millisecond * kTicksPerMillisecond;
        }
    }

    uint32_t Clock::Milliseconds()
    {
        // Wraps round after about 49 days: compare two values by their unsigned difference.
        if (testing)
            return testMilliseconds + uint32_t(testTicks / kTicksPerMillisecond);
        return kAgeAtStart + uint32_t((SteadyTicks() - startTicks) / kTicksPerMillisecond);
    }

    // Real ticks count from the machine's start, test ticks from ten minutes: only differences
    // mean something.
    int64_t Clock::Ticks() { return testing ? kAgeAtStart * kTicksPerMillisecond + testTicks : SteadyTicks(); }

    FileTime Clock::Now()
    {
        if (testing)
            return testStart + testTicks;
        const auto now = std::chrono::system_clock::now().time_since_epoch();
        return FileTime(std::chrono::duration_cast<std::chrono::nanoseconds>(now).count() / 100) +
               kUnixSeconds * kFileTimePerSecond;
    }

    SysTime Clock::LocalTime() { return ToLocalTime(Now()); }
    SysTime Clock::UtcTime() { return ToUtcTime(Now()); }

    SysTime ToLocalTime(FileTime time)
    {
        const time_t seconds = time_t(time / kFileTimePerSecond) - kUnixSeconds;
        std::tm tm = {};
        return localtime_r(&seconds, &tm) ? FromTm(tm, time) : SysTime();
    }

    SysTime ToUtcTime(FileTime time)
    {
        const time_t seconds = time_t(time / kFileTimePerSecond) - kUnixSeconds;
        std::tm tm = {};
        return gmtime_r(&seconds, &tm) ? FromTm(tm, time) : SysTime();
    }

    FileTime FromLocalTime(const SysTime& time) { return ToFileTime(time, mktime); }
    FileTime FromUtcTime(const SysTime& time) { return ToFileTime(time, timegm); }

    TestClock::TestClock(const SysTime& now, uint32_t milliseconds)
    {
        testStart = FromUtcTime(now);
        testMilliseconds = milliseconds;
        testTicks = 0;
        // Set last, so that a thread that reads true also finds the starting values.
        testing = true;
    }

    TestClock::~TestClock() { testing = false; }

    void TestClock::Advance(int64_t milliseconds) { testTicks += milliseconds * kTicksPerMillisecond; }
}
