/*
 * Checks when play must end under a timetable of forbidden hours. The timetable is set first and
 * then computed for the present time; after that Check says whether play may go on. The tests move
 * the client's clock and the server's time by hand.
 */
#include "present/managers/cltShutdownNotice.h"

#include "game/login/cltClientLoginMgr.h"
#include "tests/TestClient.h"

#include <gtest/gtest.h>

namespace
{
    constexpr uint16_t kSaturday = 6;

    std::u16string Week(int32_t forbiddenDay, int32_t forbiddenHour)
    {
        // A day takes 25 places, one more than it has hours: Saturday at ten is place 6 * 25 + 10
        // = 160.
        std::u16string week(7 * 25, u'0');
        if (forbiddenDay >= 0)
            week[size_t(forbiddenDay * 25 + forbiddenHour)] = u'1';
        return week;
    }
    SysTime OnSaturday(uint16_t hour, uint16_t minute) { return { 2012, 6, kSaturday, 2, hour, minute, 0, 0 }; }
}

TEST(ShutdownNotice, EndsTheGameWhenAForbiddenHourBegins)
{
    TestClient client;
    cltShutdownNotice notice;
    notice.SetSchedule(true, Week(0, 0)); // the run of open hours goes past the end of the week
    notice.Compute(OnSaturday(23, 40));
    uint32_t clock = 0;
    const auto check = [&](const SysTime& now)
    {
        client.SetClock(clock += 1000);
        client.SetServerTime(now);
        return notice.Check();
    };
    EXPECT_TRUE(check(OnSaturday(23, 59)));
    // Midnight itself still passes, though the hour is forbidden; one second later play ends.
    EXPECT_TRUE(check({ 2012, 6, 0, 3, 0, 0, 0, 0 }));
    EXPECT_FALSE(check({ 2012, 6, 0, 3, 0, 0, 1, 0 }));
}

TEST(ShutdownNotice, KnowsOpenWeeksAndForbiddenHours)
{
    TestClient client;
    client.SetClock(5000);
    client.SetServerTime(OnSaturday(10, 0));
    cltShutdownNotice notice;
    EXPECT_TRUE(notice.Check());
    notice.SetSchedule(true, Week(-1, 0));
    notice.Compute(OnSaturday(10, 0));
    EXPECT_TRUE(notice.Check());
    notice.SetSchedule(true, Week(kSaturday, 10));
    notice.Compute(OnSaturday(10, 0));
    EXPECT_FALSE(notice.Check());
}

TEST(ShutdownNotice, NextAccountHasHoursOfItsOwn)
{
    TestClient client;
    client.SetClock(5000);
    client.SetServerTime(OnSaturday(10, 0));
    cltShutdownNotice& notice = client.GetShutdownNotice();
    notice.SetSchedule(true, Week(kSaturday, 10));
    // The timetable must be dropped here: with it, the same hour is forbidden, as the test before
    // shows.
    client.GetLoginMgr().SetReloginKind(cltClientLoginMgr::kNoRelogin);
    notice.Compute(OnSaturday(10, 0));
    EXPECT_TRUE(notice.Check());
}
