// The list of rooms where servers fight.
#include "game/battlefield/ServerFights.h"

#include "tests/game/ModelWorld.h"

#include <gtest/gtest.h>

TEST(ServerFights, EachLeagueHasOneRoom)
{
    ModelWorld world;
    ServerFights fights;
    for (int32_t number = 0; number < 7; number++)
        fights.SetRoom({ .id = 100 + number, .number = number, .state = ServerFightRoom::kRuns, .left = 90'000 });
    // The same id and number come again, so the entry is replaced and the list stays at seven.
    fights.SetRoom({ .id = 100, .number = 0, .state = ServerFightRoom::kOpen });
    ASSERT_EQ(fights.GetRooms().size(), 7U);
    EXPECT_EQ(fights.GetRooms()[0].state, ServerFightRoom::kOpen);
    EXPECT_EQ(ServerFights::GetTimeText(fights.GetRooms()[0]), u"") << "it has none left";

    // It is the entry that must fit the table, not the league: entry 6 finds nothing, while entry
    // 2 is found although its league is 8.
    fights.SetLeague({ .entry = 6, .league = 6, .fightsLeft = 1 });
    EXPECT_FALSE(fights.FindNext()) << "outside the table";
    fights.SetLeague({ .entry = 2, .league = 8, .fightsLeft = 1 });
    ASSERT_TRUE(fights.FindNext());
    EXPECT_EQ(fights.FindNext()->league, 8);
}
