// A hero on a far way who is drawn into a fight.
#include "net/GameMsg.h"
#include "net/records/Battle.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

TEST(FarWay, WaitsForTheEndOfAFightThatHeWins)
{
    constexpr CharId kHero{ 7 };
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
        UiClient client;
        const SmallModel model(client);
        cltCharClient& self = *client.GetCharManager().GetChar(kOwnSlot);
        self.Init(kOwnSlot, { .unique = kHero }, 1, {}, true);
        client.GetCharManager().AddChar(self);
        client.SetClientCharUnique(kHero);
        self.OnTourDest(kFarMap, 30, 40);

        client.StartBattle(cltMsg(GAMEMSG_RESPONSE_BATTLEROOMINFO, BattleRoomRecord()));
        self.FrameAction();
        EXPECT_TRUE(self.IsAutoMoving()) << c.what << ": he still wants to go there";
        EXPECT_EQ(self.GetCurrentOrder().kind, OrderKind::Wait) << c.what << ": nobody walks on below the fight";
        self.GetPersonInfo()->GetMaster().SetLife(c.life);
        client.Receive(c.end, BattleRoomQuit{ kHero });
        EXPECT_EQ(self.IsAutoMoving(), c.goesOn) << c.what;
        EXPECT_EQ(self.GetAutoMove().map, c.goesOn ? kFarMap : -1) << c.what;
        client.LeaveStage(Stage::Arena);
    }
}

TEST(FarWay, DoesNotBeginAtHome)
{
    constexpr CharId kHero{ 7 };
    UiClient client;
    const SmallModel model(client);
    cltCharClient& self = *client.GetCharManager().GetChar(kOwnSlot);
    self.Init(kOwnSlot, { .unique = kHero }, 1, {}, true);
    client.GetCharManager().AddChar(self);
    client.SetClientCharUnique(kHero);
    client.EnterStage(Stage::House);
    self.OnTourDest(9, 30, 40); // he asked for the way before he came in, or from a list that he reads there
    EXPECT_FALSE(self.IsAutoMoving()) << "he would walk on the road, where he does not see himself";
    client.LeaveStage(Stage::House);
    self.OnTourDest(9, 30, 40);
    EXPECT_TRUE(self.IsAutoMoving());
}
