/*
 * Checks where NCameraControl gets its battle positions and when its moves end. The positions are
 * read when the object is made, so the files come first. Moves follow the world's clock and
 * advance in Action.
 */
#include "present/NCameraControl.h"

#include "tests/TestFolder.h"
#include "tests/game/ModelWorld.h"

#include <gtest/gtest.h>

TEST(NCameraControl, TheTableOverridesTheListOfPlaces)
{
    TestFolder folder;
    folder.Install(u"NBattleMap/Cameraposition.txt", "10 1 2 3 0.5 0.25 1 4\r\n20 0 0 0 0 0 0 0\r\n");
    // The first column is the position, counted from 0, so this row replaces the second line of
    // the text file. Its angles are in degrees, and 90 becomes 1.5707964, while the text file
    // already holds radians.
    folder.InstallWide(u"NBattleMap/Cameraposition.ndt", u"//\r\n<data>\r\nheadings\r\n1\t30\t5\t6\t7\t90\t180\t2\t1."
                                                         u"5\r\n13\t1\t1\t1\t1\t1\t1\t1\t1\r\n2\t99\r\n<end>\r\n");
    const NCameraControl camera;
    const auto& first = camera.GetBattlePosition(0);
    EXPECT_FLOAT_EQ(first.distance, 10);
    EXPECT_FLOAT_EQ(first.pitch, 0.5f);
    EXPECT_EQ(first.flag, 1);
    EXPECT_FLOAT_EQ(first.height, 4);
    const auto& second = camera.GetBattlePosition(1);
    EXPECT_FLOAT_EQ(second.distance, 30);
    EXPECT_FLOAT_EQ(second.pitch, 1.5707964f);
    EXPECT_EQ(second.flag, 1);
    EXPECT_EQ(camera.GetBattlePosition(2).distance, 0); // a number above 12 ended the reading
}

TEST(NCameraControl, AMoveEndsWithItsTime)
{
    TestFolder folder;
    ModelWorld world;
    NCameraControl camera;
    camera.StartTween({}, { 1, 0, 5, {} }, 1000);
    world.SetClock(999);
    camera.Action();
    // The move takes 1000 milliseconds: it still runs at 999 and has ended at 1000.
    EXPECT_TRUE(camera.IsRunning());
    EXPECT_EQ(camera.StartWorkOn({ 2, 1 }, 0, 100, 100), 0);
    world.SetClock(1000);
    camera.Action();
    EXPECT_FALSE(camera.IsRunning());
    camera.SetEnabled(false);
    // A disabled camera answers -1, unlike the 0 given above while a move was running.
    EXPECT_EQ(camera.StartWorkOn({ 2, 1 }, 0, 100, 100), -1);
}
