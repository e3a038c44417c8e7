/*
 * Checks three kinds of short notices: notes beside the pointer, login notices that come and go
 * with time, and prompts that wait in a queue. All drawing goes to a recording canvas, so the
 * tests look for texts and areas instead of pixels. The notices keep their state from step to
 * step, and the order of the calls matters.
 */
#include "dialogs/menu/CFStatusBarDlg.h"
#include "platform/Canvas.h"
#include "present/CPromptMgr.h"
#include "present/CResidentLoginDraw.h"
#include "present/cltHelpManager.h"
#include "tests/TestClient.h"

#include <gtest/gtest.h>

namespace
{
    struct NotesTest : testing::Test
    {
        TestClient client;
        platform::RecordingCanvas canvas{ { 1024, 768 } };

        NotesTest() { platform::SetCanvas(&canvas); }
        // The canvas is a member of the fixture, so the platform must let go of it before it is
        // destroyed.
        ~NotesTest() override { platform::SetCanvas(nullptr); }
    };
}

TEST_F(NotesTest, ANoteFollowsThePointerAndStaysOnTheScreen)
{
    cltHelpManager notes;
    EXPECT_FALSE(notes.ShowAt(u"", 10, 10));
    EXPECT_TRUE(notes.ShowAt(u"To the mill", 100, 100));
    // The same text moves the note instead of adding a second one, hence one drawing below. At
    // 1020, 760 it would run over the edge of 1024 by 768, so it is pushed back inside.
    EXPECT_TRUE(notes.ShowAt(u"To the mill", 1020, 760));
    notes.Draw3D();
    int32_t times = 0;
    for (const auto& call : canvas.Calls())
        if (call.text == u"To the mill")
        {
            times++;
            EXPECT_LE(call.area.right, 1024);
            EXPECT_LE(call.area.bottom, 768);
        }
    EXPECT_EQ(times, 1);

    // Counting starts at 1 because the first note still holds a place. This fills the rest, and
    // the next one is refused.
    for (size_t i = 1; i < cltHelpManager::kNotes; i++)
        EXPECT_TRUE(notes.ShowAt(Format(u"%d", i).c_str(), 0, 0));
    EXPECT_FALSE(notes.ShowAt(u"one too many", 0, 0));
    notes.HideAll();
    EXPECT_FALSE(notes.IsShown(u"To the mill"));
}

TEST_F(NotesTest, LoginNoticesComeOneAfterTheOther)
{
    CResidentLoginDraw notices;
    // Lets the notices act every 50 milliseconds, then clears the canvas and draws once, so that
    // it holds just the final state and nothing from an earlier pass.
    const auto pass = [&](uint32_t milliseconds)
    {
        for (uint32_t i = 0; i < milliseconds; i += 50)
        {
            client.SetClock(client.GetClock() + 50);
            notices.Action();
        }
        canvas.Clear();
        notices.Draw();
    };
    notices.Add(u"Mira is here", 2, CResidentLoginDraw::kCharacterId, 0);
    notices.Add(u"Elin", 3, CResidentLoginDraw::kCharacterId, 7);
    notices.Add(u"nobody", 0, CResidentLoginDraw::kCharacterId, 0);
    pass(4000);
    EXPECT_TRUE(canvas.HasText(u"Mira"));
    // The canvas is 1024 wide and the notice stands near its right edge, so 950 hits it and 700
    // does not.
    EXPECT_TRUE(notices.HitTest(950, 450));
    EXPECT_FALSE(notices.HitTest(700, 450));
    notices.Add(u"Elin of Ashgrove", 3, CResidentLoginDraw::kCharacterId, 7); // in place of the one that waits
    pass(5000);
    EXPECT_TRUE(canvas.HasText(u"Ashgrove"));
    EXPECT_FALSE(canvas.HasText(u"Mira"));
    pass(8000);
    EXPECT_FALSE(notices.HitTest(950, 450)) << "all have left";
}

TEST_F(NotesTest, PromptsWaitForTheStatusBar)
{
    CPromptMgr prompts;
    EXPECT_TRUE(prompts.Add(u"Market day", 2, 0));
    EXPECT_FALSE(prompts.Add(u"Market day", 2, 0));
    EXPECT_FALSE(prompts.Add(nullptr, 0, 0));
    prompts.Action();
    EXPECT_EQ(prompts.GetCount(), 1u) << "there is no bar";
    // With the prompt still waiting from above, these 40 make 41, which is all the queue holds.
    for (int32_t i = 1; i < 41; i++)
        EXPECT_TRUE(prompts.Add(Format(u"%d", i).c_str(), 0, 0));
    EXPECT_FALSE(prompts.Add(u"too many", 0, 0));
}
