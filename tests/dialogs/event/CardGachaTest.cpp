// Cards for tickets: the player may stop after each round, and a game master has several drawn one after the other.
#include "dialogs/event/CFCardGachaDlg.h"
#include "dialogs/event/CFCardGachaMsgBoxDlg.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "tests/dialogs/ItemWindowTest.h"

#include <algorithm>

namespace
{
    class CardGachaTest : public ItemWindowTest<>
    {
    protected:
        CardGachaTest()
        {
            constexpr std::string_view parts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(parts));
            Open(CFCardGachaDlg::kId);
            Cards().SelectTicket(SmallModel::kPotion); // any thing will do
        }

        CFCardGachaDlg& Cards() { return *client.GetDialog<CFCardGachaDlg>(); }
        int64_t CountDraws() const
        {
            // Compares only the type of each message, so other requests sent in the meantime do
            // not disturb the count.
            return std::ranges::count(client.sent, GAMEMSG_REQUEST_CARDGACHA_PROCESS, &cltMsg::GetType);
        }
        // Plays the server for one whole round. The result comes first and the same round with kGo
        // follows, then ten frames of 800 ms let the cards be shown to the end. One round is left,
        // so the player can be asked whether he goes on.
        void Answer()
        {
            CardGameRound round{ .roundsLeft = 1,
                .won = { SmallModel::kPotion, SmallModel::kOre, SmallModel::kOre },
                .decoys = { SmallModel::kOre, SmallModel::kOre, SmallModel::kOre } };
            client.Receive(GAMEMSG_RESPONSE_CARDGACHA_PROCESS, round);
            round.step = CardGameRound::kGo;
            client.Receive(GAMEMSG_RESPONSE_CARDGACHA_PROCESS, round);
            for (int32_t card = 0; card < 10; card++)
                client.Frame(800);
        }
    };
}

TEST_F(CardGachaTest, DrawsAsOftenAsAMasterSays)
{
    constexpr int32_t wanted = 3;
    Cards().StartAutoDraw(wanted);
    for (int32_t draw = 1; draw <= wanted; draw++)
    {
        // The first request leaves with StartAutoDraw() itself, so the count is 1 before any
        // answer. Each answer sets off the next draw, and the third, being the last, sets off
        // none.
        EXPECT_EQ(CountDraws(), draw);
        Answer();
    }
    EXPECT_EQ(CountDraws(), wanted);
}

TEST_F(CardGachaTest, CanBeLeftWhenNobodyAnswersHisNo)
{
    constexpr int32_t no = 13897;
    Cards().StartAutoDraw(1);
    Answer();
    auto* const question = client.GetDialog<CFCardGachaMsgBoxDlg>();
    ASSERT_TRUE(question);
    // The player says no, and from here on the test sends no reply. Within ten seconds the window
    // has to give up waiting, stop drawing and show its button again, or he could not leave.
    question->SendEvent(EVENT_DUI_BUTTON_CLICKED, true, question->FindControl(no));
    for (int32_t second = 0; second < 10; second++)
        client.Frame(1000);
    EXPECT_FALSE(Cards().IsDrawing());
    EXPECT_TRUE(Cards().FindControl(1)->GetVisible());
}
