// The game masters' hunt, as its windows come and go with the frames.
#include "dialogs/event/CFGMEventKillCountDlg.h"
#include "dialogs/event/CFGMEventRewardBoardDlg.h"
#include "dialogs/event/CFTrainingLevelDlg.h"
#include "game/common/cltLimitManager.h"
#include "game/event/cltGMEventClient.h"
#include "net/GameMsg.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

namespace
{
    // The layouts have to be installed before the first Action, which opens these windows by
    // itself.
    struct HuntClient : UiClient
    {
        HuntClient()
        {
            pclGMEvents = MakeOwned<cltGMEventClient>();
            InstallLayout<CFGMEventKillCountDlg>();
            InstallLayout<CFGMEventRewardBoardDlg>();
            InstallLayout<CFTrainingLevelDlg>();
        }
        // Runs one Action before it looks, so each question also moves the events on by a frame.
        // The window may not exist yet, which counts as unseen.
        bool CounterIsSeen()
        {
            GetGMEvents().Action(GetClock());
            const auto* const counter = GetDialog<CFGMEventKillCountDlg>();
            return counter && counter->IsVisible();
        }
    };

    struct GMEvents : testing::Test
    {
        GMEvents()
        {
            cltCharClient& self = *client.GetCharManager().GetChar(kOwnSlot);
            self.Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
            client.GetCharManager().AddChar(self); // he stands on no map
        }
        // Must stay before model, which is built with a reference to it.
        HuntClient client;
        SmallModel model{ client };
    };
}

TEST_F(GMEvents, TheCounterComesWithTheFirstKillAndGoesWithTheHunt)
{
    constexpr int32_t event = 17;
    GmEvent hunt{ .goal = 40, .timeLimit = 600, .isShown = 1, .event = event, .type = cltGMEventClient::kHunt };
    // This starts the hunt, but the window waits for the first kill count.
    client.Receive(GAMEMSG_RESPONSE_GME_ACT_SHOWUI, hunt);
    EXPECT_TRUE(client.GetGMEvents().IsKillCountHuntRunning());
    EXPECT_FALSE(client.CounterIsSeen());
    client.Receive(
        GAMEMSG_RESPONSE_GME_SYNCPLAYERKILLCOUNT, GmEventKills{ .count = 1, .type = cltGMEventClient::kHunt });
    EXPECT_TRUE(client.CounterIsSeen());

    // A fight on a stage counts with the same window, and closes it.
    client.GetDialog<CFGMEventKillCountDlg>()->ShowBattle();
    // While a battle holds the window, Action must not take it back for the hunt. Once it is
    // closed, the next Action opens it for the hunt again.
    client.GetGMEvents().Action(client.GetClock());
    EXPECT_FALSE(client.GetDialog<CFGMEventKillCountDlg>()->IsFreeForEvents());
    client.CloseDialog(CFGMEventKillCountDlg::kId);
    EXPECT_TRUE(client.CounterIsSeen());

    // A guild's training comes and goes meanwhile: with the next kill the hunt is back.
    GmEvent training{ .isShown = 1, .event = event + 1, .type = cltGMEventClient::kTraining };
    // The training, event 18, takes the hunt's place, and its end hides the counter. The hunt
    // itself has not ended, so a new kill count is enough to bring it back.
    client.Receive(GAMEMSG_RESPONSE_GME_ACT_SHOWUI, training);
    training.isShown = 0;
    client.Receive(GAMEMSG_RESPONSE_GME_ACT_SHOWUI, training);
    EXPECT_FALSE(client.CounterIsSeen());
    client.Receive(
        GAMEMSG_RESPONSE_GME_SYNCPLAYERKILLCOUNT, GmEventKills{ .count = 2, .type = cltGMEventClient::kHunt });
    EXPECT_TRUE(client.CounterIsSeen());

    // Names the hunt in which this player has kills, so the reward board opens. Victory does not
    // end the hunt: the counter stays until a message with isShown = 0.
    const GmEventEnd won{ .type = cltGMEventClient::kHunt, .event = event };
    client.Receive(GAMEMSG_RESPONSE_GME_ACT_SHOWVICTORYUI, won);
    EXPECT_TRUE(client.GetDialog<CFGMEventRewardBoardDlg>());
    client.CloseDialog(CFGMEventRewardBoardDlg::kId);
    EXPECT_TRUE(client.CounterIsSeen());
    hunt.isShown = 0;
    client.Receive(GAMEMSG_RESPONSE_GME_ACT_SHOWUI, hunt);
    EXPECT_FALSE(client.GetGMEvents().IsKillCountHuntRunning());
    EXPECT_FALSE(client.CounterIsSeen());

    // The next one is hunted by others.
    hunt.isShown = 1;
    // Event 19 starts without a kill count for this player, so its victory must not open the
    // board.
    hunt.event = event + 2;
    client.Receive(GAMEMSG_RESPONSE_GME_ACT_SHOWUI, hunt);
    client.Receive(GAMEMSG_RESPONSE_GME_ACT_SHOWVICTORYUI, GmEventEnd{ .type = won.type, .event = hunt.event });
    EXPECT_FALSE(client.GetDialog<CFGMEventRewardBoardDlg>());
}

TEST_F(GMEvents, AStageGivesBackTheLevelOfATraining)
{
    constexpr int16_t type = cltGMEventClient::kTraining;
    // Round 12 is chosen for its two digits, which set it apart from the stage's level 8.
    client.Receive(GAMEMSG_RESPONSE_GME_ACT_SHOWUI, GmEvent{ .isShown = 1, .round = 12, .event = 17, .type = type });
    client.Receive(GAMEMSG_RESPONSE_GME_SYNCPLAYERKILLCOUNT, GmEventKills{ .count = 1, .type = type });
    EXPECT_TRUE(client.CounterIsSeen());
    // Looks the window up each time, because it is closed and opened anew below and an old pointer
    // would not survive that.
    const auto level = [&] { return client.GetDialog<CFTrainingLevelDlg>(); };
    ASSERT_TRUE(level());
    const auto hasTwoDigits = [&] { return level()->FindControlByName(u"imagestatic_num2")->GetVisible(); };
    EXPECT_TRUE(hasTwoDigits());

    client.GetDialog<CFGMEventKillCountDlg>()->ShowBattle();
    level()->SetLevel(8);
    // The training moves on while the stage holds the window: the level shown must stay 8, with
    // one digit.
    client.GetGMEvents().RoundClear(17, 0, 13);
    EXPECT_FALSE(hasTwoDigits()) << "the stage's";
    client.CloseDialog(CFGMEventKillCountDlg::kId);
    client.CloseDialog(CFTrainingLevelDlg::kId);
    // This call must come before level() is asked, since its Action opens both windows again, now
    // with the training's level of two digits.
    EXPECT_TRUE(client.CounterIsSeen());
    ASSERT_TRUE(level());
    EXPECT_TRUE(hasTwoDigits());
}
