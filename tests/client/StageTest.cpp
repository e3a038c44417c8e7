// Slots on the road, guests of a house and fighters of a battlefield are counted apart.
#include "game/char/Orders.h"
#include "game/char/cltCharClient.h"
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
    for (const Stage stage : { Stage::Road, Stage::House })
    {
        client.EnterStage(stage);
        passerBy.FinishOrder(0);
        EXPECT_TRUE(IssueMove(kPasserBy, 12, 13));
        EXPECT_EQ(passerBy.GetPendingOrder().kind, OrderKind::Move);
    }
}
