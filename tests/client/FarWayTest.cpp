// A hero on a far way who is drawn into a fight.
#include "net/GameMsg.h"
#include "net/records/Battle.h"
#include "tests/client/HeroClient.h"

// Sends the hero off to another map, draws him into a battle and ends it in three ways. Only the
// victory keeps the journey alive. Each case has its own client, so no order or destination
// carries over.
TEST(FarWay, WaitsForTheEndOfAFightThatHeWins)
{
    constexpr int32_t kFarMap = 9;
    const struct
    {
        const char* what;
        int32_t life;
        uint16_t end;
        bool goesOn;
    } cases[] = {
        { "he has won", 50, GAMEMSG_RESPONSE_BATTLEROOMCLOSE, true },
        { "he has fallen", 0, GAMEMSG_RESPONSE_BATTLEROOMCLOSE, false },
        { "he has run away", 50, GAMEMSG_RESPONSE_BATTLEROOMQUIT, false },
    };
    for (const auto& c : cases)
    {
        HeroClient client;
        client.self.OnTourDest(kFarMap, 30, 40);

        client.StartBattle(cltMsg(GAMEMSG_RESPONSE_BATTLEROOMINFO, BattleRoomRecord()));
        // One step of the hero's own logic would let him walk on if the battle did not hold him;
        // the destination stays while the order is to wait.
        client.self.FrameAction();
        EXPECT_TRUE(client.self.IsAutoMoving()) << c.what << ": he still wants to go there";
        EXPECT_EQ(client.self.GetCurrentOrder().kind, OrderKind::Wait) << c.what << ": nobody walks on below the fight";
        // Life must be set before the end message: winning and falling close the room with the
        // same type and differ only in the life left.
        client.self.GetPersonInfo()->GetMaster().SetLife(c.life);
        client.Receive(c.end, BattleRoomQuit{ client.kHero });
        EXPECT_EQ(client.self.IsAutoMoving(), c.goesOn) << c.what;
        // A map of -1 means that no destination is left.
        EXPECT_EQ(client.self.GetAutoMove().map, c.goesOn ? kFarMap : -1) << c.what;
        client.LeaveStage(Stage::Arena);
    }
}

TEST(FarWay, DoesNotBeginAtHome)
{
    HeroClient client;
    client.EnterStage(Stage::House);
    client.self.OnTourDest(9, 30, 40); // he asked for the way before he came in, or from a list that he reads there
    EXPECT_FALSE(client.self.IsAutoMoving()) << "he would walk on the road, where he does not see himself";
    client.LeaveStage(Stage::House);
    // The same request now succeeds, so it was the house that prevented it and not the
    // destination.
    client.self.OnTourDest(9, 30, 40);
    EXPECT_TRUE(client.self.IsAutoMoving());
}
