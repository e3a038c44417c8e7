// What the hero does by himself while the player looks on.
#include "game/char/Orders.h"
#include "game/char/cltOrderManager.h"
#include "game/item/UseItemRecord.h"
#include "net/GameRequest.h"
#include "net/records/Battle.h"
#include "tests/dialogs/SmallModel.h"

namespace
{
    struct WatchedClient : TestClient
    {
        // Keeps the message and answers 1, so a test can read afterwards what the client wanted to
        // send.
        int32_t SendMsg(const cltMsg& msg) override { return sent.push_back(msg), 1; }
        std::vector<cltMsg> sent;
    };

    // Puts the hero in his own slot and a fox in slot 6, both known to the character manager, so
    // that there is prey to find. A test moves time on with Pass, then looks at the order left in
    // the order manager or at the messages in client.sent.
    class AutoPlay : public testing::Test
    {
    protected:
        static constexpr int32_t kFox = 301, kFoxId = 3501;
        static constexpr CharSlot kFoxSlot{ 6 };

        AutoPlay()
        {
            Self().Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
            client.GetCharManager().AddChar(Self());
            cltCharClient& fox = *client.GetCharManager().GetUserChar(kFoxSlot);
            fox.Init(kFoxSlot, { .unique = { kFoxId } }, kFox, {}, true);
            client.GetCharManager().AddChar(fox);
        }
        cltCharClient& Self() { return *client.GetCharManager().GetChar(kOwnSlot); }
        // The clock jumps at once and a single frame follows, however long the time was.
        void Pass(uint32_t milliseconds)
        {
            client.SetClock(client.GetClock() + milliseconds);
            Self().FrameAction();
        }
        // Takes the order out of the queue, so it can be asked for once only. An order of another
        // kind is used up too and gives 0.
        int32_t TakePrey() // by the order given; 0: none
        {
            QueuedOrder order;
            return client.GetOrderManager().TakeReservedOrder(order) && order.order.kind == OrderKind::Attack
                       ? order.order.Parameter<int16_t>(0)
                       : 0;
        }

        WatchedClient client;
        SmallModel model{ client };
    };
}

TEST_F(AutoPlay, HuntsOnlyWhenThePlayerWantsIt)
{
    client.SetAutoBattle(true);
    Pass(6000);
    EXPECT_EQ(TakePrey(), 0) << "nothing is written down";
    // The file is there for both of the next passes, so only the switch decides between no prey
    // and the fox.
    client.folder.Install(u"HuntingMode.txt", "1 0 0 50\n");
    client.SetAutoBattle(false);
    Pass(6000);
    EXPECT_EQ(TakePrey(), 0) << "automatic play is off";
    client.SetAutoBattle(true);
    Pass(6000);
    EXPECT_EQ(TakePrey(), kFoxId);

    // Death goes the way of other orders: it is set as pending and carried out by Action. One
    // frame later automatic play is off and the last message sent is the request about it.
    cltOrderData death;
    BuildDie(death, 0);
    Self().SetPendingOrder(death);
    Self().Action();
    Pass(200);
    EXPECT_FALSE(client.IsAutoBattle()) << "the fallen hunt no more";
    EXPECT_EQ(client.sent.back().GetType(), kRequestAutoBattle);
}

TEST_F(AutoPlay, GivesTheFlaskToWhoeverNeedsIt)
{
    constexpr int16_t flask = 2153;
    // Gives the first request in client.sent, so the list has to be cleared before a second one
    // can be looked for.
    const auto used = [&]
    {
        for (const cltMsg& msg : client.sent)
            if (msg.GetType() == GAMEMSG_REQUEST_USEITEM)
                return msg.Body<UseItemRecord>();
        return std::optional<UseItemRecord>();
    };
    cltPersonInfoChild& person = *client.GetPersonInfoManager().GetPersonInfo(kOwnSlot);
    // The hero himself has plenty, so the flask must go to the member at place 1, who has a single
    // point of life.
    person.GetSol(0)->SetLife(1'000'000);
    person.GetSol(0)->SetMana(1'000'000);
    person.GetSol(1)->SetLife(1);
    Pass(3000);
    EXPECT_FALSE(used()) << "there is no flask";
    model.Put(20, flask, 2);
    Pass(3000);
    ASSERT_TRUE(used());
    EXPECT_EQ(used()->position, 20);
    EXPECT_EQ(used()->unique, flask);
    EXPECT_EQ(used()->targetPlace, 1);

    client.sent.clear();
    Pass(3000);
    EXPECT_FALSE(used()) << "he is about to feel better";
    // The count still stood at 2 after the first request. Lowering it shows that a flask was used
    // up, and the next request may follow.
    model.Slot(20).count = 1;
    Pass(3000);
    EXPECT_TRUE(used());
}
