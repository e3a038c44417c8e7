#include "platform/Clock.h"

#include <gtest/gtest.h>

using namespace platform;

TEST(Clock, StandsStillInTests)
{
    TestClock clock({ 2024, 2, 4, 29, 23, 59, 59, 500 }, 0xFFFF'FF00);
    const int64_t ticks = Clock::Ticks();
    clock.Advance(600);
    EXPECT_EQ(Clock::Milliseconds(), 344u); // it wraps
    EXPECT_EQ(Clock::Ticks() - ticks, 6'000'000);
    EXPECT_EQ(Clock::LocalTime(), (SysTime{ 2024, 3, 5, 1, 0, 0, 0, 100 }));
}

TEST(Clock, ConvertsCalendarTimes)
{
    EXPECT_EQ(FromUtcTime({ 1970, 1, 4, 1, 0, 0, 0, 0 }), 116'444'736'000'000'000u);
    EXPECT_EQ(ToUtcTime(0), (SysTime{ 1601, 1, 1, 1, 0, 0, 0, 0 }));
    EXPECT_EQ(FromLocalTime({ 2023, 2, 0, 29, 0, 0, 0, 0 }), 0u);
    const SysTime now = Clock::LocalTime();
    EXPECT_EQ(ToLocalTime(FromLocalTime(now)), now);
    EXPECT_GE(Clock::Milliseconds(), 600'000u);
}
