// Slots on the road, guests of a house and fighters of a battlefield are counted apart.
#include "dialogs/event/CFServerMissionEndDlg.h"
#include "game/char/Orders.h"
#include "game/char/cltCharClient.h"
#include "net/GameMsg.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

TEST(Stage, WhoeverIsOnTheRoadGetsHisOrdersThere)
{
    constexpr CharSlot kPasserBy{ 6 };
    UiClient client;
    const SmallModel model(client);
    cltCharClient& passerBy = *client.GetCharManager().GetChar(kPasserBy);
    passerBy.Init(kPasserBy, { .unique = { 3502 } }, 301, {}, true);
    client.GetCharManager().AddChar(passerBy);
    // The passer-by is added once, before any stage is entered, and must be reached by his slot on
    // the road and in the house alike.
    for (const Stage stage : { Stage::Road, Stage::House })
    {
        client.EnterStage(stage);
        // Takes away the order of the round before; otherwise the second round could find the old
        // move and pass.
        passerBy.FinishOrder(0);
        EXPECT_TRUE(IssueMove(kPasserBy, 12, 13));
        EXPECT_EQ(passerBy.GetPendingOrder().kind, OrderKind::Move);
    }
}

TEST(Stage, NewsToEverybodyWaitsForTheHero)
{
    constexpr std::string_view layouts[] = { "Layouts" };
    UiClient client;
    // The dialog is built from its layout, so the layouts must be written before the message
    // comes.
    ASSERT_TRUE(WriteDemoParts(layouts));
    client.EnterStage(Stage::Road);
    // At the front the message makes the dialog but leaves it hidden.
    client.EnterStage(Stage::Front);
    client.Receive(GAMEMSG_RESPONSE_SERVERMISSION_END, { 2, 0, 0, 0 });
    const auto* const news = client.GetDialog<CFServerMissionEndDlg>();
    ASSERT_TRUE(news);
    EXPECT_FALSE(news->IsVisible());
    // Back on the road the same dialog appears, without a second message: the pointer taken above
    // is still the one looked at.
    client.EnterStage(Stage::Road);
    EXPECT_TRUE(news->IsVisible());
}
