/*
 * Creates the window for a server, where progress stays 0, then for a client, where -5 is cut to 0
 * and a half-full bar is checked by colour.
 */
#include "present/StartupLoadingWindow.h"

#include "game/common/cltCommonLogic.h"
#include "tests/TestFolder.h"
#include "tests/game/ModelWorld.h"
#include "tests/platform/GraphicsFixture.h"

using StartupLoadingWindowTest = GraphicsTest;

TEST_F(StartupLoadingWindowTest, TheBarGrowsAndEnds)
{
    TestFolder folder;
    const ModelWorld world;
    StartupLoadingWindow start;
    start.Create(window.get(), int32_t(RunMode::Server));
    EXPECT_EQ(start.SetProgress(50), 0);

    start.Create(window.get(), int32_t(RunMode::Client));
    start.Show();
    EXPECT_EQ(start.SetProgress(-5), 0);
    EXPECT_EQ(start.SetProgress(50), 50);
    const auto half = platform::gpu::ReadTarget(platform::gpu::MainTarget());
    Keep("startup", half);
    // Whole-number division gives row 393; at 50 percent x 200 is filled and x 450 is not.
    const int32_t row = 630 * 480 / 768;
    EXPECT_EQ(half.At(200, row), 0xFFC8A050u);
    EXPECT_EQ(half.At(450, row), 0xFF2A2A2Au);
    start.SetProgress(105);
    window->Hide();
}
