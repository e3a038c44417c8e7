// Gifts for time in the game, the challenge of three draws, and the needle that moves options between costumes.
#include "demo/world/Fair.h"
#include "dialogs/event/CFEventAlarmDlg.h"
#include "dialogs/event/CFGachaChallenge.h"
#include "dialogs/event/CFSocketExtractDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "net/GameMsg.h"
#include "net/records/ItemUse.h"
#include "net/records/ItemWork.h"
#include "net/records/PlayTimeClaim.h"
#include "tests/WireBytes.h"
#include "tests/dialogs/ItemWindowTest.h"

#include <cstring>

namespace
{
    // Writes the demo parts and makes the play time manager while the client itself is built, so
    // both are there before a test opens a window or hands in a message about events.
    struct FairClient : RecordingClient
    {
        FairClient()
        {
            constexpr std::string_view parts[] = { "Layouts", "CraftThings" };
            EXPECT_TRUE(WriteDemoParts(parts));
            pclPlayTimeEvents = MakeOwned<PlayTimeEventManager>();
        }
    };

    class GiftTest : public ItemWindowTest<FairClient>
    {
    protected:
        bool IsOffered(const char16_t* name) { return Find<CDUIControl>(*window, name)->GetEnabled(); }
        // Plays the server's answer to one draw and lets enough time pass for the window to take
        // the next click. The slot is the number of the draw, from 0 to 2.
        void Draw(int32_t slot)
        {
            GachaDraw draw{ .slot = slot };
            cltItem won;
            won.SetNew(SmallModel::kPotion);
            // The prize travels as the plain bytes of an item, so the field in the record must
            // hold at least sizeof won.
            std::memcpy(draw.won.bytes, static_cast<const void*>(&won), sizeof won);
            client.Receive(GAMEMSG_RESPONSE_GACHACHALLENGE, draw); // without anything that could pass by
            client.Frame(3'100);
            client.Frame(100);
        }
    };
}

TEST_F(GiftTest, ThreeDrawsAndOneChoice)
{
    model.Put(20, demo::kChallengeVoucher);
    Open(CFGachaChallenge::kId);
    dynamic_cast<CFGachaChallenge*>(window)->BeginWith(demo::kChallengeVoucher);
    Click(u"button_ItemGet");
    EXPECT_TRUE(client.sent.empty()) << "the first draw takes the voucher, so there is a question";
    client.AnswerQuestion(true);
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].Body<DrawGacha>()->source, demo::kChallengeVoucher);
    Draw(0);
    EXPECT_FALSE(IsOffered(u"button_exit")) << "what was won is not left behind";
    EXPECT_FALSE(IsOffered(u"button_Item0"));
    // A second voucher in the middle of a game must not start a new one. The next request still
    // says that one draw is done, which shows that the count was kept.
    dynamic_cast<CFGachaChallenge*>(window)->BeginWith(demo::kChallengeVoucher);
    EXPECT_FALSE(IsOffered(u"button_exit")) << "nor for another voucher";
    // No question is answered this time: the voucher is paid for, and the request goes out at the
    // click.
    Click(u"button_ItemGet");
    ASSERT_EQ(client.sent.size(), 2U);
    EXPECT_EQ(client.sent[1].Body<DrawGacha>()->done, 1);
    Draw(1);
    Draw(2);
    EXPECT_FALSE(IsOffered(u"button_ItemGet"));
    // The last of the three prizes is chosen, so slot 2 in the request can't be mistaken for a
    // slot that was left at 0.
    Click(u"button_Item2");
    ASSERT_EQ(client.sent.size(), 3U);
    EXPECT_EQ(client.sent[2].Body<TakeGachaItem>()->slot, 2);
    // Leaving is allowed again once the server has confirmed the prize, not at the click that
    // asked for it.
    client.Receive(GAMEMSG_RESPONSE_GACHACHALLENGEITEMGET, {});
    EXPECT_TRUE(IsOffered(u"button_exit"));
}

TEST_F(GiftTest, TimeInTheGameFillsItsGauge)
{
    // The message is three fixed places in a row. Only the middle one is filled, so the window has
    // to pass over place 0 to find event 4.
    struct
    {
        PlayTimeEvent events[3];
    } told;
    told.events[1] = { .id = 4, .seconds = 120 }; // a free place comes first
    client.Frame();
    client.Receive(GAMEMSG_RESPONSE_PLAYTIMEEVENTINFO, told);
    window = client.GetDialog(CFEventAlarmDlg::kId);
    ASSERT_TRUE(window);
    client.Frame(600);
    const CDUIControl &back = *window->FindControl(11091), &bar = *window->FindControl(11094);
    EXPECT_TRUE(back.GetVisible());
    EXPECT_FALSE(window->FindControl(11092)->GetVisible());
    const Point middle{ window->GetX() + 100, window->GetY() + 13 };
    // Whatever opening the window sent is forgotten, so the counts below speak of the clicks
    // alone.
    client.sent.clear();
    client.Click(middle);
    EXPECT_TRUE(client.sent.empty()) << "it still counts";
    // 61 of 120 seconds have gone by: 180 * 61 / 120 is 91.5, and the bar shows 91 of its full
    // 180.
    client.Frame(61'000);
    EXPECT_EQ(bar.GetWidth(), 91);
    // The server's word fills the bar though half the time is still to come, and the same click
    // that did nothing before now asks for the gift.
    client.Receive(GAMEMSG_RESPONSE_PLAYTIMEEVENTCOMPLETE, { 4, 0, 0, 0 });
    EXPECT_EQ(bar.GetWidth(), 180);
    client.Click(middle);
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].GetType(), PlayTimeClaim::kAsk);
    EXPECT_EQ(client.sent[0].Body<PlayTimeClaim>()->event, 4);
}

TEST_F(GiftTest, TheNeedleWantsTheFirstPieceFirst)
{
    // Levels above 0 also mark the first option slot as used; with 0 the piece has nothing to give
    // away.
    const auto put = [&](int32_t slot, int32_t unique, int16_t levels)
    {
        model.Put(slot, int16_t(unique));
        model.Slot(slot).subValue = levels;
        model.Slot(slot).slotKind[0] = levels ? 1 : 0;
    };
    // This id does not fit into 32 bits, so a request that cuts it short would fail the last
    // check.
    constexpr int64_t hero = 5'000'000'001;
    FindOwnPerson()->GetMaster().GetRecord().id = hero;
    put(20, demo::kFestivalDress, 3);
    put(21, demo::kDancersDress, 0);
    model.Put(22, demo::kDrawingNeedle, 2);
    Open(CFSocketExtractDlg::kId);
    auto& needle = *dynamic_cast<CFSocketExtractDlg*>(window);
    needle.SelectMaterial(demo::kDrawingNeedle);
    // Things are carried with two clicks, one to pick up and one to lay down.
    const auto carry = [&](const char16_t* cell, const char16_t* place)
    {
        Click(cell);
        Click(place);
    };
    // The target is refused while the source place is empty. The same carry succeeds further down,
    // once the source lies there.
    carry(u"listview_solInven2", u"listview_destitem");
    EXPECT_FALSE(Shown(u"listview_destitem"));
    carry(u"listview_solInven2", u"listview_sourceitem");
    EXPECT_FALSE(Shown(u"listview_sourceitem")) << "there is nothing in it";
    carry(u"listview_solInven1", u"listview_sourceitem");
    EXPECT_FALSE(Shown(u"listview_sourceitem")) << "two needles are too few for three steps";
    // One needle is needed for each level, so three are enough for the dress with three. Nothing
    // else changes before the same carry is tried again.
    model.Slot(22).count = 3;
    client.Frame(700);
    carry(u"listview_solInven1", u"listview_sourceitem");
    ASSERT_TRUE(Shown(u"listview_sourceitem"));
    carry(u"listview_solInven2", u"listview_destitem");
    ASSERT_TRUE(Shown(u"listview_destitem"));
    Click(u"button_start");
    client.AnswerQuestion(true);
    client.Frame(1'100);
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].BodySize(), 240U);
    // The body of 240 bytes is three things of 80 bytes each. The owner's id stands 8 bytes into
    // each of them, at 8, 88 and 168.
    for (const size_t thing : { 0, 80, 160 })
        EXPECT_EQ(ValueAt<int64_t>(client.sent[0], thing + 8), hero);
}
