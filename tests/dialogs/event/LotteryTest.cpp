// The player tries his luck: he pays with one stack of his bag, and lights run until his prize is known.
#include "dialogs/event/CFPandoraBoxDlg.h"
#include "dialogs/event/PandoraBoxFrame.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIButton.h"
#include "ui/RequestPause.h"

namespace
{
    // Keeps the type of each message instead of sending it, and tells RequestPause about it first,
    // so the pause between requests works as it does in play. SendMsg answers 1 as if the message
    // had gone out.
    class LotteryClient : public UiClient
    {
    public:
        LotteryClient() { pclPandoraBox = MakeOwned<PandoraBoxState>(); }
        int32_t SendMsg(const cltMsg& msg) override
        {
            RequestPause::Sent(msg.GetType());
            return sent.push_back(msg.GetType()), 1;
        }

        std::vector<uint16_t> sent;
    };

    // Opens the box with a known price and board before each test. The bag holds five pieces of
    // ore, enough for the challenge at 5 but not for the high one at 6, and the tests change
    // either the bag or the price from there.
    struct Lottery : testing::Test
    {
        Lottery()
        {
            constexpr std::string_view layouts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(layouts));
            cltCharManager& characters = client.GetCharManager();
            characters.GetChar(kOwnSlot)->Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
            characters.AddChar(*characters.GetChar(kOwnSlot)); // he stands on no map
            // Prices are counted in pieces of ore: 1 to shuffle, 5 for a challenge, 6 for a high
            // one.
            client.Receive(GAMEMSG_RESPONSE_PANDORABOX_CONSUMEINFO,
                PandoraCostRow{ .item = SmallModel::kOre, .shuffle = 1, .challenge = 5, .highChallenge = 6 });
            client.OpenDialog(kPandoraFrameDlg);
            client.Receive(GAMEMSG_RESPONSE_PANDORABOX_UPDATE, Board());
            // Twelve frames of 600 make 7,200 in all. The tests press buttons right away, so the
            // opening has to be over when the constructor ends.
            for (int32_t step = 0; step < 12; step++)
                client.Frame(600); // the curtain opens
        }

        // All places hold the same three plain potions, so no test depends on which prize lies
        // where.
        static PandoraBoard Board()
        {
            PandoraBoard board;
            std::ranges::fill(board.items, int32_t(SmallModel::kPotion));
            std::ranges::fill(board.counts, 3);
            std::ranges::fill(board.grades, int32_t(cltItem::kPlainGrade));
            return board;
        }
        // The window is not checked for, so this may be called only while the box is open; the
        // tests assert that before they press on.
        CFPandoraBoxDlg& Box() { return *client.GetDialog<CFPandoraBoxDlg>(); }
        CDUIControl& Button(const char16_t* name) { return *Box().FindControlByName(name); }
        // Clicks on the middle of the button through the mouse, not on the control itself, so a
        // disabled button is tested as the player meets it.
        void Press(const char16_t* name)
        {
            const CDUIControl& button = Button(name);
            client.Click({ Box().GetX() + button.GetX() + button.GetWidth() / 2,
                Box().GetY() + button.GetY() + button.GetHeight() / 2 });
        }

        // The client is declared before the model, which is built from it. Both are ready before
        // the constructor's body runs.
        LotteryClient client;
        SmallModel model{ client }; // with five pieces of ore
    };
}

TEST_F(Lottery, OneStackPays)
{
    EXPECT_TRUE(Button(u"button_challenge").GetEnabled());
    EXPECT_FALSE(Button(u"button_highchallenge").GetEnabled()) << "it takes six";
    // Two stacks of five are ten pieces, more than the price of 6, yet neither stack can pay
    // alone.
    model.Put(40, SmallModel::kOre, 5);
    Box().RefreshSourceItems();
    EXPECT_FALSE(Button(u"button_highchallenge").GetEnabled()) << "stacks are not added";
    model.Put(41, SmallModel::kOre, 6);
    // The model is changed behind the window's back, so the box is told to look at the bag again.
    Box().RefreshSourceItems();
    EXPECT_TRUE(Button(u"button_highchallenge").GetEnabled());
}

TEST_F(Lottery, ItsPriceMayBeToldBehindTheBoard)
{
    ASSERT_FALSE(Button(u"button_highchallenge").GetEnabled());
    // The new price of 4 is covered by the five pieces in the bag. The button must follow from the
    // message alone, with no refresh by the test.
    client.Receive(
        GAMEMSG_RESPONSE_PANDORABOX_CONSUMEINFO, PandoraCostRow{ .item = SmallModel::kOre, .highChallenge = 4 });
    EXPECT_TRUE(Button(u"button_highchallenge").GetEnabled());
}

TEST_F(Lottery, LightsRunUntilThePrizeIsKnown)
{
    Press(u"button_challenge");
    ASSERT_FALSE(client.sent.empty());
    EXPECT_EQ(client.sent.back(), GAMEMSG_REQUEST_PANDORABOX_GETITEM);
    EXPECT_FALSE(Button(u"button_challenge").GetEnabled());
    // The wish to leave comes between the request and its answer, and the box has to stay open.
    Press(u"button_exit");
    client.Frame(500);
    ASSERT_TRUE(client.GetDialog<CFPandoraBoxDlg>()) << "not before he knows what he has paid for";

    client.Receive(GAMEMSG_RESPONSE_PANDORABOX_GETITEM, { 9 });  // in the last row
    // A new board arrives while the lights are still running. It must neither end the run nor free
    // the buttons, which the next press on exit shows.
    client.Receive(GAMEMSG_RESPONSE_PANDORABOX_UPDATE, Board()); // waits for the end
    client.Frame(500);
    Press(u"button_exit");
    client.Frame(500);
    ASSERT_TRUE(client.GetDialog<CFPandoraBoxDlg>()) << "not while they run";

    int32_t steps = 0;
    // The enabled button is the sign that the run is over. The limit of 200 steps, 30,000 in all,
    // turns a run without end into a failed check.
    for (; steps < 200 && !Button(u"button_challenge").GetEnabled(); ++steps)
        client.Frame(150);
    EXPECT_GT(steps, 30);
    EXPECT_LT(steps, 200);
    Press(u"button_exit");
    client.Frame(500);
    EXPECT_FALSE(client.GetDialog<CFPandoraBoxDlg>());
}

// The same prize place as in the plain challenge is used, but the run is held to a lower bound of
// 20 steps instead of 30.
TEST_F(Lottery, TheHighChallengeEndsInAnyRow)
{
    // One stack of six is needed, since the five pieces from the start can't pay for this.
    model.Put(41, SmallModel::kOre, 6);
    Box().RefreshSourceItems();
    Press(u"button_highchallenge");
    client.Receive(GAMEMSG_RESPONSE_PANDORABOX_GETITEM, { 9 }); // in the last row
    int32_t steps = 0;
    for (; steps < 200 && !Button(u"button_highchallenge").GetEnabled(); ++steps)
        client.Frame(150);
    EXPECT_GT(steps, 20);
    EXPECT_LT(steps, 200);
}
