/*
 * Writes a small tutorial script and walks through it with a clock that the test moves. Time
 * passes through Pass, and the player's deeds come in through CheckTrigger; both can lead to the
 * next step.
 */
#include "platform/Clock.h"
#include "present/cltTutorialManager.h"
#include "tests/TestClient.h"

#include <gtest/gtest.h>

struct TutorialTest : testing::Test
{
    TutorialTest()
    {
        // The first column is the step, and step 1 has two rows, so four rows make the steps 0 to
        // 2.
        client.folder.InstallWide(u"LANG\\ALL\\Tutorial\\Tutorial1.ndt",
            u"// steps\r\n[EVENT]\r\n"
            u"0\tTRIGGER_CHECKTIME\t100\t0\t0\t0\t0\t0\tACTION_GUIDELINE\t0\t0\t0\t0\t0\t-\r\n"
            u"1\tTRIGGER_SELECTSOL\t0\t0\t0\t0\t0\t0\tACTION_TEXT\t200\t1\t0\t0\t0\t-\r\n"
            u"1\tTRIGGER_BASE\t0\t0\t0\t0\t0\t0\tACTION_BASE\t0\t0\t0\t0\t0\t-\r\n"
            u"2\tTRIGGER_SOMETHING\t0\t0\t0\t0\t0\t0\tACTION_STOPACTION\t0\t0\t0\t0\t0\t-\r\n");
        tutorial = std::make_unique<cltTutorialManager>();
    }

    void Pass(uint32_t milliseconds)
    {
        client.SetClock(client.GetClock() + milliseconds);
        tutorial->Action();
    }

    TestClient client;
    std::unique_ptr<cltTutorialManager> tutorial;
};

TEST_F(TutorialTest, GoesStepByStep)
{
    constexpr int32_t kSelected = TutorialTrigger::kSelectSol, kOther = TutorialTrigger::kMagic;
    tutorial->Start(0, 3);
    EXPECT_FALSE(tutorial->IsRunning()) << "there are three steps";
    tutorial->Start(1, 0);
    EXPECT_FALSE(tutorial->IsRunning()) << "nobody wrote the second tutorial";

    tutorial->Start(0, 0);
    // 60 + 40 is exactly the 100 that step 0 asks for, which is not yet enough; the next
    // millisecond is.
    Pass(60);
    Pass(40);
    EXPECT_EQ(tutorial->GetCurrentStep(), 0) << "not a moment before its time";
    Pass(1);
    EXPECT_EQ(tutorial->GetCurrentStep(), 1);
    Pass(1000);
    // A wrong trigger returns the one awaited, the right one the number of the new step.
    EXPECT_EQ(tutorial->CheckTrigger(kOther), kSelected) << "waits for something else";
    EXPECT_EQ(tutorial->CheckTrigger(kSelected), 2);
    Pass(100); // an unknown trigger is due at once, and its action ends that of step 0
    EXPECT_EQ(tutorial->GetCurrentStep(), 3);
    EXPECT_TRUE(tutorial->IsRunning()) << "the text is still shown";
    // 250 ms after the text began, its 200 are over, and with it the tutorial.
    Pass(150);
    EXPECT_FALSE(tutorial->IsRunning());
    EXPECT_EQ(tutorial->CheckTrigger(kSelected), 0);
}
