// The book of star stones: what it takes in, what it fuses, and sockets that change while it is closed.
#include "demo/world/StarStones.h"
#include "dialogs/starstone/FStarStoneCompositionDlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "dialogs/starstone/FStarStoneRegisterDlg.h"
#include "game/char/Lookups.h"
#include "game/item/PackedItemEntry.h"
#include "game/starstone/cltStarStoneManager.h"
#include "net/GameMsg.h"
#include "net/records/Dictionary.h"
#include "net/records/StarStones.h"
#include "tests/dialogs/ItemWindowTest.h"

using namespace demo;

namespace
{
    // Runs the star stone windows over a bag and a client that the base supplies, with the
    // server's replies fed in by hand.
    class StarStoneTest : public ItemWindowTest<>
    {
    protected:
        StarStoneTest()
        {
            constexpr std::string_view parts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(parts));
            client.GetStarStoneManager().SetActive(1);
        }
        // Writes the count of one place in book 17 and sets the bit for that place in the low
        // word: place 0 gives 1. A reply from the server uses the same form, with 1 << 5 for entry
        // 5.
        void Give(int32_t place, int32_t count)
        {
            FindOwnPerson()->GetDictionary().SetWord(17, 1u << place, 0, place, count);
        }
    };
}

TEST_F(StarStoneTest, FusesThreeStonesOfTheBook)
{
    Give(0, 3);
    FindOwnChar()->Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
    FindOwnPerson()->SetMoney(1'000);
    Open(FStarStoneDictionary::kId);
    // The cell is measured from the window's corner, so the window's position is added, and 20
    // more in each direction to land inside it.
    const Rect cell = Find<CDUIListView>(*window, u"listview_key1")->GetCellRect(0);
    // Each right click moves one stone from the book into the fusion. Three are owned, so the
    // fourth click finds nothing, and stones[3] stays 0 in the request.
    for (int32_t i = 0; i < 4; i++) // the fourth is not there any more
        for (const uint32_t event : { platform::WM_MOUSEMOVE, platform::WM_RBUTTONDOWN, platform::WM_RBUTTONUP })
            client.Mouse(event, { window->GetX() + cell.left + 20, window->GetY() + cell.top + 20 });
    // The fusion page is a child of the book. Pointing window at it makes the click by name below
    // look for the button there.
    for (int32_t i = 0; auto* const page = client.GetDialog(FStarStoneDictionary::kId)->GetChildDialog(i); i++)
        if (dynamic_cast<FStarStoneCompositionDlg*>(page))
            window = static_cast<CDialogInterface*>(page);
    Click(u"button_Start");
    client.AnswerQuestion(true);
    // Agreeing does not send at once: nothing has gone out after one second, and the request
    // follows within the next three.
    client.Frame(1'000);
    EXPECT_TRUE(client.sent.empty());
    client.Frame(3'000);
    ASSERT_EQ(client.sent.size(), 1U);
    const auto request = client.sent[0].Body<StarStoneComposeRequest>();
    ASSERT_TRUE(request);
    EXPECT_EQ(request->cost, 3 * FusingCost(1));
    EXPECT_EQ(request->stones[2], StoneOf(0));
    EXPECT_EQ(request->stones[3], 0);
}

TEST_F(StarStoneTest, TakesTickedStonesOneAfterTheOther)
{
    // Two piles are ticked, but the second request waits for the reply to the first, so one
    // message is out at a time.
    model.Put(20, int16_t(StoneOf(0)), 2);
    model.Put(21, int16_t(StoneOf(5)), 7);
    Open(FStarStoneRegisterDlg::kId);
    Click(u"checkbox_AllSelect");
    Click(u"button_Ok");
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].Body<DictionaryRequest>()->position, 20);
    client.Receive(GAMEMSG_RESPONSE_STARSTONE_DICTIONARY_UPDATE, StarStoneBookChange{}); // refused: it goes on
    ASSERT_EQ(client.sent.size(), 2U);
    EXPECT_EQ(client.sent[1].Body<DictionaryRequest>()->position, 21);
    EXPECT_EQ(client.sent[1].Body<DictionaryRequest>()->count, 7);
    // This reply accepts all 7 stones and brings the new state of entry 5. Both piles have been
    // dealt with, so no third request may follow.
    client.Receive(GAMEMSG_RESPONSE_STARSTONE_DICTIONARY_UPDATE,
        StarStoneBookChange{
            .result = 1, .registers = 1, .moved = 7, .stone = { .book = 17, .entry = 5, .low = 1 << 5, .count = 7 } });
    EXPECT_EQ(client.sent.size(), 2U);
    EXPECT_EQ(FindOwnPerson()->GetDictionary().GetCount(17, 5), 7);
}

TEST_F(StarStoneTest, TheListFollowsTheBag)
{
    model.Put(20, int16_t(StoneOf(0)), 2);
    model.Put(21, int16_t(StoneOf(5)), 7);
    Open(FStarStoneRegisterDlg::kId);
    Click(u"checkbox_AllSelect");
    client.Frame(1'000);
    // The first pile vanishes and the second shrinks from 7 to 5 while the window is open. The
    // remaining pile moves up to the first row, the second row is hidden, and the request must
    // carry 5, not the count seen when the box was ticked.
    model.Slot(20).Init();
    model.Slot(21).count = 5;
    client.Frame(1'000);
    EXPECT_TRUE(std::u16string_view(Find<CDUIStatic>(*window, u"statictext_destname1")->GetText()).ends_with(u" x 5"));
    EXPECT_FALSE(Find<CDUIStatic>(*window, u"statictext_destname2")->GetVisible());
    Click(u"button_Ok"); // the tick is still there
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].Body<DictionaryRequest>()->count, 5);
}

TEST_F(StarStoneTest, SocketsChangeWhileTheBookIsClosed)
{
    ItemEntry sword;
    sword.slot = 15;
    sword.item = model.Slot(15);
    sword.item.OpenSockets(2);
    client.Receive(
        GAMEMSG_RESPONSE_STARSTONE_SETSOCKETHOLE, StarStoneSocketsOpened{ .result = 1, .item = BytesOf(sword) });
    EXPECT_EQ(model.Slot(15).CountSockets(), 2);
    // A slot far beyond the bag must be ignored. Nothing is compared afterwards; the test only has
    // to get through the call.
    sword.slot = 4'000;
    client.Receive(
        GAMEMSG_RESPONSE_STARSTONE_SETSOCKETHOLE, StarStoneSocketsOpened{ .result = 1, .item = BytesOf(sword) });
}

TEST_F(StarStoneTest, TellsWhatAFusionCanGive)
{
    std::vector<cltStarStoneManager::CompositionRow> rows;
    for (int32_t rank = 1; rank <= kStoneRanks; rank++)
        rows.push_back({ rank, WeightOf(rank).threshold, WeightOf(rank).max, WeightOf(rank).min, 0 });
    cltStarStoneManager& stones = client.GetStarStoneManager();
    stones.SetCompositionRows(rows);
    // Ranks count from 1 and StoneOf from 0, so rank 1 is StoneOf(0).
    const auto stone = [](int32_t rank) { return uint16_t(StoneOf(rank - 1)); };
    const struct
    {
        std::vector<uint16_t> stones;
        // Two stones of rank 1 have -1 as the lowest result and 1 as the highest; a third lifts
        // them to 1 and 2. Two stones of rank 1 beside three of rank 3 do not pull the lowest
        // result below 3.
        int32_t min, max;
    } cases[] = { { { stone(1), stone(1) }, -1, 1 }, { { stone(1), stone(1), stone(1) }, 1, 2 },
        { { stone(3), stone(3), stone(3), stone(1), stone(1) }, 3, 4 } };
    for (const auto& c : cases)
    {
        EXPECT_EQ(stones.GetLowestResult(c.stones), c.min);
        EXPECT_EQ(stones.GetHighestResult(c.stones), c.max);
    }
}
