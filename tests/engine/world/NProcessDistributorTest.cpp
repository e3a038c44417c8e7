/*
 * Checks three ways of spreading work over time: steps run in rounds within a time budget, frames
 * held to a rate, and tasks given to worker threads. The first two use a test clock that the tests
 * advance themselves. A pass of the distributor yields a string with a letter for each step run
 * and a star where the picture would be drawn.
 */
#include "engine/world/NProcessDistributor.h"

#include "engine/world/FrameClock.h"
#include "engine/world/UpdateSceneManager.h"
#include "platform/Clock.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiMeshUpdateProcess.h"

#include <gtest/gtest.h>

#include <atomic>

class DistributorTest : public testing::Test
{
protected:
    void AddBefore(char name, int64_t milliseconds)
    {
        distributor.AddBeforeRenderStep("step", [=, this](NiMeshUpdateProcess&) { Run(name, milliseconds); });
    }
    void AddAfter(char name, int64_t milliseconds)
    {
        distributor.AddAfterRenderStep("step", [=, this](NiMeshUpdateProcess&) { Run(name, milliseconds); });
    }
    void Run(char name, int64_t milliseconds)
    {
        done += name;
        clock.Advance(milliseconds);
    }
    std::string Pass()
    {
        done.clear();
        distributor.SetFrameTime(time += 0.02);
        distributor.UpdateBeforeRender();
        if (distributor.ShouldRender())
            done += '*';
        distributor.UpdateAfterRender();
        return done;
    }

    platform::TestClock clock;
    NProcessDistributor distributor;
    std::string done;
    double time = 0;
};

TEST_F(DistributorTest, ARoundIsBeforeDrawAfter)
{
    EXPECT_EQ(Pass(), "") << "without steps nothing runs and nothing is drawn";
    AddBefore('a', 1);
    AddBefore('b', 1);
    AddAfter('x', 1);
    EXPECT_EQ(Pass(), "ab*x");
    EXPECT_EQ(Pass(), "ab*x");
}

TEST_F(DistributorTest, ALongRoundGoesOnInTheNextPasses)
{
    for (char name : { 'a', 'b', 'c', 'd', 'e' })
        AddBefore(name, 100);
    AddAfter('x', 301);
    AddAfter('y', 1);
    // The sum grows to 400 with d, which ends the pass, and counting begins anew. Then e and x
    // make 401 and end the second pass before y. The third has no star because its round is drawn
    // already. y leaves 1, so a, b and c reach 301 and d must wait.
    EXPECT_EQ(Pass(), "abcd") << "300 ms do not exceed the budget, 400 do";
    EXPECT_EQ(Pass(), "e*x") << "what was left of the budget counts on";
    EXPECT_EQ(Pass(), "y");
    EXPECT_EQ(Pass(), "abc") << "here the millisecond of y";
}

TEST_F(DistributorTest, TellsRoundsThatComeTooEarly)
{
    AddBefore('a', 0);
    distributor.SetRoundPeriod(0.03f);
    std::string early;
    for (int i = 0; i < 6; i++)
    {
        Pass();
        early += distributor.IsTooEarly() ? 'e' : '-';
    }
    // Passes are 0.02 apart: 0.02 is too early for a period of 0.03, 0.04 is not; counted from
    // there 0.06 is again too early and 0.08 is not.
    EXPECT_EQ(early, "e-e-e-");
}

TEST(FrameClock, FramesComeAtTheLimit)
{
    platform::TestClock ticks;
    FrameClock clock;
    // 50 frames a second make 20 ms a frame: 15 is too soon by 5, 25 is enough and gives the
    // highest rate of 40.
    clock.SetFrameRateLimit(50);
    EXPECT_FALSE(clock.Tick());
    ticks.Advance(15);
    EXPECT_FALSE(clock.Tick());
    EXPECT_NEAR(clock.GetWaitingTime(), 0.005, 1e-6);
    ticks.Advance(10);
    EXPECT_TRUE(clock.Tick());
    EXPECT_FALSE(clock.Tick());
    ticks.Advance(40);
    EXPECT_TRUE(clock.Tick());
    EXPECT_FLOAT_EQ(clock.GetFrameDelta(), 0.04f);
    EXPECT_FLOAT_EQ(clock.GetFrameRate(), 25);
    EXPECT_FLOAT_EQ(clock.GetHighestRate(), 40);
}

TEST(UpdateSceneManager, RunsTasksSideBySide)
{
    struct Task : N3D::ITask
    {
        void Run(NiMeshUpdateProcess& process) override { sum += int(process.GetTime()); }
        std::atomic<int> sum = 0;
    };
    for (const auto& [processors, threads] : { std::pair(1, 0), { 3, 0 }, { 4, 2 }, { 5, 2 }, { 64, 8 } })
        EXPECT_EQ(N3D::UpdateSceneManager::ThreadsFor(processors), threads);

    Task tasks[3];
    N3D::UpdateSceneManager manager(3);
    for (int batch = 1; batch <= 50; batch++)
    {
        manager.SetBatch(float(batch), 0);
        for (int worker = 0; worker < 3; worker++)
            EXPECT_EQ(manager.Submit(worker, &tasks[worker]), 1);
        EXPECT_EQ(manager.Submit(3, &tasks[0]), 0);
        EXPECT_EQ(manager.Submit(0, nullptr), 0);
        // The time belongs to the batch, so its tasks have to be done before the next SetBatch
        // changes it. The times 1 to 50 add up to 1275 in each task.
        manager.WaitAll();
    }
    for (const Task& task : tasks)
        EXPECT_EQ(task.sum, 50 * 51 / 2);

    N3D::UpdateSceneManager none(0);
    EXPECT_EQ(none.Submit(0, &tasks[0]), 1) << "the caller does the work itself";
    none.WaitAll();
    // No batch was set for this manager, so the time is 0 and the sum stays as it was.
    EXPECT_EQ(tasks[0].sum, 50 * 51 / 2);
}
