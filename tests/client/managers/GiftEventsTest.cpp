// Events that reward the player for coming, and what servers switch off.
#include "base/NDate.h"
#include "game/event/DailyBingoRecord.h"
#include "game/event/cltAttendEventInfo.h"
#include "game/world/cltSystemControlInfo.h"
#include "tests/TestClient.h"

#include <gtest/gtest.h>

TEST(GiftEvents, CountTheirDays)
{
    TestClient client;
    AttendEvent event;
    event.start = u"2012-02-28_06:00";
    event.end = u"2012-04-01_00:00";
    cltAttendEventInfo days;
    days.SetInfo(event);
    const struct
    {
        SysTime time;
        // A day lasts 24 hours from 06:00: 05:00 on 29 February is 23 hours in and still day 1,
        // 06:00 is day 2. Midnight on 25 March would be day 26, but counting stops at 20.
        int32_t day;
        bool inPeriod;
    } cases[] = {
        { { .year = 2012, .month = 2, .day = 28, .hour = 5 }, 1, false },
        { { .year = 2012, .month = 2, .day = 28, .hour = 6 }, 1, true },
        { { .year = 2012, .month = 2, .day = 29, .hour = 5 }, 1, true },
        { { .year = 2012, .month = 2, .day = 29, .hour = 6 }, 2, true }, // days begin when the event did
        { { .year = 2012, .month = 3, .day = 25 }, 20, true },           // no more are counted
        { { .year = 2012, .month = 4, .day = 1, .minute = 1 }, 20, false },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(testing::Message() << c.time.month << "/" << c.time.day << " " << c.time.hour);
        const int64_t time = CalendarSeconds(c.time);
        // Outside the period only IsInPeriod is checked, so the day in those rows has no effect.
        if (c.inPeriod)
        {
            EXPECT_EQ(days.GetDayNumber(c.time), c.day);
        }
        EXPECT_EQ(days.IsInPeriod(time), c.inPeriod);
    }
}

TEST(SystemControl, FollowsThePages)
{
    // The body of one page: place i of the three arrays describes one item and its period. The
    // unused bytes fill the struct up to a multiple of eight, so that no padding without a value
    // is sent.
    struct Page
    {
        int32_t items[10] = {};
        int64_t starts[10] = {}, ends[10] = {};
        uint8_t isFirst = 1, unused[7] = {};
    };
    TestClient client;
    client.SetServerTime({ .year = 2026, .month = 5, .day = 20 });
    const int64_t now = DateToTime(client.GetServerTime());
    cltSystemControlInfo control;
    // Item 101 stands here twice, first with a period that is over and then with one that is
    // running. 102 has a start of 0, and 103 begins in five seconds.
    control.OnItemInfo(cltMsg(1, Page{ .items = { 101, 102, 103, 101 },
                                     .starts = { now - 9, 0, now + 5, now - 5 },
                                     .ends = { now - 5, now + 5, now + 9, now + 5 } }));
    EXPECT_FALSE(control.IsItemControlled(101)) << "only its first period counts";
    EXPECT_FALSE(control.IsItemControlled(102)) << "it has no begin";
    EXPECT_FALSE(control.IsItemControlled(103));
    // This page follows the first one. Its period ends at this very second, which still counts.
    control.OnItemInfo(cltMsg(1, Page{ .items = { 104 }, .starts = { now - 1 }, .ends = { now }, .isFirst = 0 }));
    EXPECT_TRUE(control.IsItemControlled(104));
    control.OnItemInfo(cltMsg(1, Page()));
    EXPECT_FALSE(control.IsItemControlled(104)) << "a first page begins anew";
}

TEST(DailyBingo, HearsOfItsOwnMission)
{
    DailyBingoRecord bingo;
    bingo.SetMission({ .type = 4, .goal = 2 });
    // The mission is of type 4, so news of type 3 must not touch its progress or state.
    bingo.UpdateMission(3, 2, BingoMission::kDone);
    EXPECT_EQ(bingo.GetCard().mission.progress, 0);
    bingo.UpdateMission(4, 2, BingoMission::kDone);
    EXPECT_EQ(bingo.GetCard().mission.state, BingoMission::kDone);
    // The reward also settles the mission, which goes from done to claimed.
    bingo.SetReward({ .opened = 3, .lines = 1, .lineCount = 5 });
    EXPECT_EQ(bingo.GetCard().mission.state, BingoMission::kClaimed);
    EXPECT_EQ(bingo.GetCard().state, DailyBingoRecord::kFull);
    // Only the extra reward takes the card from full to finished.
    bingo.SetExtraReward(31);
    EXPECT_EQ(bingo.GetCard().state, DailyBingoRecord::kFinished);
}
