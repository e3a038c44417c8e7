/*
 * Runs nested functions under a clock that the test advances, so that measured times are exact.
 * After SwitchProfileState the tests call UpdateProfiler before they measure, and Aggregate before
 * they read a section's figures. The first test checks the sums, the report and the time limit,
 * the second a call that is still open when the data is reset.
 */
#include "base/NProfiler.h"
#include "platform/Clock.h"
#include "platform/File.h"
#include "tests/TestFolder.h"

#include <gmock/gmock.h>

#include <thread>

static void Inner(platform::TestClock& clock, int depth)
{
    PROFILE("ProfilerTest::Inner");
    clock.Advance(10);
    if (depth)
        Inner(clock, depth - 1);
}

static void Outer(platform::TestClock& clock)
{
    PROFILE("ProfilerTest::Outer");
    Inner(clock, 1);
}

TEST(Profiler, MeasuresWhileItRuns)
{
    TestFolder folder;
    platform::TestClock clock;
    Outer(clock); // off: not counted
    SetProfileTimeLimit(1);
    EXPECT_FALSE(SwitchProfileState(true));
    UpdateProfiler();
    Outer(clock);
    Outer(clock);
    // Joined before the sums are taken, so this thread's call is complete.
    std::thread([&] { Inner(clock, 0); }).join();

    for (NProfileSection* const section : GetProfileSections())
        section->Aggregate();
    const auto find = [](const char* name) -> const NProfileSection&
    {
        const auto all = GetProfileSections();
        // Names are compared as text, and the name must exist, since the result is dereferenced
        // unchecked.
        return **std::find_if(all.begin(), all.end(), [&](auto* s) { return s->GetStats().name == std::string(name); });
    };
    const NProfileSection& inner = find("ProfilerTest::Inner");
    EXPECT_EQ(inner.GetStats().calls, 5);
    EXPECT_EQ(inner.GetStats().maxDepth, 2);
    EXPECT_EQ(inner.GetThreadCount(), 2);
    // Each Outer gives 20 + 10 milliseconds, twice 30 makes 60, and the thread adds 10.
    EXPECT_NEAR(inner.GetStats().total, 0.07f, 1e-5f); // the outer of two calls counts both
    EXPECT_NEAR(find("ProfilerTest::Outer").GetStats().maximum, 0.02f, 1e-5f);

    ASSERT_TRUE(WriteProfileCsv(u"Profile.csv"));
    const std::string report = platform::ReadFile(u"Profile.csv").value();
    EXPECT_THAT(report, testing::HasSubstr("\r\nProfilerTest::Outer(),1,2,1,1,1,0.040,20.00,20.00,20.00\r\n"));
    // The inner of the nested calls, at the third level below Outer: two calls of 10 milliseconds
    // each.
    EXPECT_THAT(report, testing::HasSubstr("\r\n03:ProfilerTest::Inner(),3,2,-,-,-,0.020,10.00,10.00,10.00\r\n"));

    // 2000 milliseconds exceed the limit of one second, and the next update switches the profiler
    // off.
    clock.Advance(2000);
    UpdateProfiler();
    EXPECT_EQ(NProfiler::state, NProfiler::Off);
}

TEST(Profiler, ForgetsCallsThatOutliveTheirRun)
{
    platform::TestClock clock;
    SwitchProfileState(true);
    UpdateProfiler();
    {
        PROFILE("ProfilerTest::Long");
        // The scope opened in the old run closes in the new one, so its time belongs to neither.
        // The reset also removes the first test's counts, which is why zero can be expected of
        // every section below.
        ResetProfileData();
        SwitchProfileState(true);
        UpdateProfiler();
    }
    SwitchProfileState(false);
    UpdateProfiler();
    for (NProfileSection* const section : GetProfileSections())
    {
        section->Aggregate();
        EXPECT_EQ(section->GetStats().calls, 0);
    }
}
