/*
 * Checks the percentage that a mission reports for pairs of progress and goal.
 */
#include "game/quest/ServerMission.h"

#include <gtest/gtest.h>

TEST(ServerMission, IsDoneAtItsGoal)
{
    // Fractions are cut off: 109 of 110 is 99.09 and gives 99. A goal of 0 gives 0 instead of
    // dividing by it, and 9 of 3 stops at 100.
    const struct
    {
        int32_t progress, goal, percent;
    } cases[] = { { 110, 110, 100 }, { 220, 220, 100 }, { 109, 110, 99 }, { 1, 3, 33 }, { 7, 0, 0 }, { 9, 3, 100 } };
    for (const auto& c : cases)
    {
        ServerMissionState mission;
        mission.active = true;
        mission.progress = c.progress;
        mission.goal = c.goal;
        EXPECT_EQ(mission.GetPercent(), c.percent) << c.progress << " of " << c.goal;
    }
}
