// Short scenes begin when the player does what they wait for, and wait while he is busy.
#include "dialogs/event/CFLiteCutSceneBaseDlg.h"
#include "dialogs/event/CFSmallLiteCutSceneDlg.h"
#include "present/cltScreenEffect.h"
#include "present/managers/LiteCutSceneManager.h"
#include "tests/dialogs/ItemWindowTest.h"

namespace
{
    // Two small tables are installed before a test makes its manager: what is said in each scene,
    // and what sets it off. The tests then call the manager's On methods as the game would and
    // watch which of the two windows opens, the stage for the quest or the small one for a place.
    class LiteSceneTest : public ItemWindowTest<>
    {
    protected:
        static constexpr WindowId kStage = CFLiteCutSceneBaseDlg::kId, kSmall = CFSmallLiteCutSceneDlg::kId;

        LiteSceneTest()
        {
            constexpr std::string_view parts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(parts));
            // Scene 1 has two lines, so it takes two clicks to get through it; scene 2 has one,
            // spoken by a figure of another name.
            client.folder.Install(u"LANG/ALL/LiteCutSceneScript.ndt",
                "[LITE_CUT_SCENE_SCRIPT]\r\n1\tKIND_GUARD\t\t\t\t\t3\r\n1\tKIND_GUARD\t\t\t\t\t4\r\n"
                "2\tKIND_NOBODY\t\t\t\t\t3\r\n");
            // Quest 7 starts scene 1 on the stage. The place at 10, 10 with a reach of 3 starts
            // the same scene in the small window.
            client.folder.Install(u"LANG/ALL/LiteCutSceneTrigger.ndt",
                "[LITE_CUT_SCENE_TRIGGER]\r\n"
                "1\t0\tQUEST_ACCEPT\t7\t-1\t-1\t\t\t\tNULL\t\tNull\t0\r\n"
                "1\t1\tENTER_POS\t-1\t-1\t-1\t10\t10\t3\tNULL\t\tNull\t0\r\n"
                "2\t1\tNPC_CLICK\t-1\t-1\t-1\t\t\t\tKIND_GUARD\t\tNull\t0\r\n"
                "-1\t1\tUSE_ITEM\t-1\t-1\t-1\t\t\t\tNULL\t5\tNull\t0\r\n");
        }
        bool IsOpen(WindowId id) { return client.GetDialog(id) && client.GetDialog(id)->IsVisible(); }
        int32_t CountNews() { return int32_t(client.sent.size()); }
    };
}

TEST_F(LiteSceneTest, EndsAfterItsLastLine)
{
    LiteCutSceneManager scenes;
    scenes.OnQuestAccept(8);
    EXPECT_FALSE(IsOpen(kStage));
    scenes.OnQuestAccept(7);
    ASSERT_TRUE(IsOpen(kStage));
    window = client.GetDialog(kStage);
    Click(u"button_next");
    EXPECT_TRUE(IsOpen(kStage));
    Click(u"button_next");
    // The window is looked for after one more frame, since closing need not be finished at the
    // click.
    client.Frame();
    EXPECT_FALSE(IsOpen(kStage));
    ASSERT_EQ(CountNews(), 2); // it plays; it is over
    EXPECT_EQ(client.sent[0].Body<uint8_t>(), 1);
    EXPECT_EQ(client.sent[1].Body<uint8_t>(), 0);
}

TEST_F(LiteSceneTest, ATalkGoesOnAfterItUnlessItIsOver)
{
    cltScreenEffect& talk = client.GetScreenEffect();
    LiteCutSceneManager scenes;
    // The same talk is interrupted twice. In the first round it comes back with its target when
    // the scene closes; in the second it ended meanwhile, so neither the mode nor the target may
    // return.
    for (const bool isOver : { false, true })
    {
        client.SetTalkTarget(CharSlot{ 2 });
        talk.SetNpcTalkMode(true);
        scenes.OnQuestAccept(7);
        EXPECT_FALSE(talk.IsNpcTalkMode());
        // This has to happen while the scene is still open, for closing it is what brings the talk
        // back.
        if (isOver)
            client.GetDUIManager().EndOf(Moment::Fight);
        client.CloseDialog(kStage);
        EXPECT_EQ(talk.IsNpcTalkMode(), !isOver);
        EXPECT_EQ(client.GetTalkTarget(), isOver ? CharSlot() : CharSlot{ 2 });
        // The first round leaves the talk mode on, so it is cleared before the next one sets it
        // again.
        talk.SetNpcTalkMode(false);
        client.Frame();
    }
}

TEST_F(LiteSceneTest, AnUnknownFigureSaysNothing)
{
    LiteCutSceneManager scenes;
    scenes.OnNpcClick(7002);
    EXPECT_FALSE(IsOpen(kSmall));
}

TEST_F(LiteSceneTest, APlaceHasItsSceneOnce)
{
    LiteCutSceneManager scenes;
    // At 14 he is 4 away from the middle, outside the reach of 3; at 12 he is 2 away and inside.
    scenes.OnPosition(1, 14, 10);
    EXPECT_FALSE(IsOpen(kSmall));
    scenes.OnPosition(1, 12, 10);
    ASSERT_TRUE(IsOpen(kSmall));
    client.CloseDialog(kSmall);
    // He walks out before he comes back, so the shut window shows that the scene is used up, and
    // not merely that he never left the place.
    scenes.OnPosition(1, 20, 10);
    scenes.OnPosition(1, 11, 10);
    EXPECT_FALSE(IsOpen(kSmall));
    scenes.ResetTriggers();
    scenes.OnPosition(1, 20, 10);
    scenes.OnPosition(1, 10, 10);
    EXPECT_TRUE(IsOpen(kSmall));
}

TEST_F(LiteSceneTest, WaitsUntilThePlayerIsThere)
{
    LiteCutSceneManager scenes;
    client.SetGameState(1);
    scenes.OnQuestAccept(7);
    // This request is spent by the Update below while the state is still 1. The change to 12 alone
    // therefore starts nothing, and a new request is needed.
    scenes.RequestRetry();
    scenes.Update();
    EXPECT_FALSE(IsOpen(kStage));
    client.SetGameState(12);
    scenes.Update();
    EXPECT_FALSE(IsOpen(kStage)) << "nobody has asked again";
    scenes.RequestRetry();
    scenes.Update();
    EXPECT_TRUE(IsOpen(kStage));
}
