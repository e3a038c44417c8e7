// Five cards, of which one is picked: an examined thing deals them, and the mission board.
#include "dialogs/event/CFCardRouletteDlg.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "tests/dialogs/ItemWindowTest.h"

#include <algorithm>

namespace
{
    class CardRouletteTest : public ItemWindowTest<>
    {
    protected:
        CardRouletteTest() { client.InstallLayout<CFCardRouletteDlg>(); }

        // Clicks the second card of the open game. It returns nothing because ASSERT_TRUE needs
        // that, so a missing window ends only this helper and not the test that called it.
        void Pick()
        {
            auto* const cards = client.GetDialog<CFCardRouletteDlg>();
            ASSERT_TRUE(cards);
            cards->SendEvent(EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, true, cards->FindControlByName(u"imagestatic_Card2"));
        }
        int64_t Count(uint16_t request) const { return std::ranges::count(client.sent, request, &cltMsg::GetType); }
    };
}

static constexpr std::array<int32_t, 10> dealt{ 1, 2, 3, 4, 5, 10, 20, 30, 40, 50 };

TEST_F(CardRouletteTest, ASecondGameWaitsForTheFirst)
{
    CFCardRouletteDlg::Deal(CFCardRouletteDlg::kAnalysis);
    // The first game is still open, so this one has to wait. The pick that follows must therefore
    // ask for the analysis and not for the bingo reward.
    CFCardRouletteDlg::Deal(CFCardRouletteDlg::kBingo);
    Pick();
    EXPECT_EQ(Count(GAMEMSG_REQUEST_ANALYSIS_ITEMEXP), 1);
    client.Receive(GAMEMSG_RESPONSE_ANALYSIS_ITEM, dealt);
    // Twenty seconds are enough for the cards to be turned over. Then the same request goes out a
    // second time, to say that they have been seen.
    for (int32_t second = 0; second < 20; second++)
        client.Frame(1000);
    EXPECT_EQ(Count(GAMEMSG_REQUEST_ANALYSIS_ITEMEXP), 2) << "seen";

    auto* const first = client.GetDialog<CFCardRouletteDlg>();
    ASSERT_TRUE(first);
    // Closing the first game makes room, and the waiting one opens by itself within a frame. The
    // next pick proves it, since it sends the request of the mission board.
    first->SendEvent(EVENT_DUI_BUTTON_CLICKED, true, first->FindControlByName(u"button_close"));
    client.Frame();
    Pick();
    EXPECT_EQ(Count(GAMEMSG_REQUEST_BINGOSYSTEM_COMPLETE_REWARD_EXP), 1);
}

TEST_F(CardRouletteTest, CardsThatComeTooLateBeginNoGame)
{
    CFCardRouletteDlg::Deal(CFCardRouletteDlg::kAnalysis);
    Pick();
    // No answer comes after the pick, so the window closes by itself within ten seconds. Cards
    // dealt after that belong to no game and must not open it again.
    for (int32_t second = 0; second < 10; second++)
        client.Frame(1000);
    ASSERT_FALSE(client.GetDialog<CFCardRouletteDlg>()) << "nobody waits so long";
    client.Receive(GAMEMSG_RESPONSE_ANALYSIS_ITEM, dealt);
    EXPECT_FALSE(client.GetDialog<CFCardRouletteDlg>());
}
