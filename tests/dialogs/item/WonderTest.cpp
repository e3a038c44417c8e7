// Parcels, the cube, the gauge of things that are exchanged, the jar's counter, and the collection with what it earns.
#include "demo/world/Collections.h"
#include "dialogs/dungeon/FJarApplyDlg.h"
#include "dialogs/item/CFCubeDlg.h"
#include "dialogs/trade/CFItemMallReceiveItemDlg.h"
#include "game/char/Lookups.h"
#include "game/dungeon/cltJarManagerClient.h"
#include "game/item/ItemCollectState.h"
#include "game/item/cltItemRotationInfo.h"
#include "net/GameMsg.h"
#include "net/records/Cube.h"
#include "net/records/Dictionary.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIListBox.h"

#include <algorithm>
#include <cstring>

namespace
{
    struct RotationClient : RecordingClient
    {
        RotationClient() { pclItemRotation = MakeOwned<cltItemRotationInfo>(); }
        // Kept apart from the constructor because the jar's demo part has to be written first,
        // which only the test of the jar does.
        void SetUpJar() { pclJar = MakeOwned<cltJarManagerClient>(); }
    };

    class WonderTest : public ItemWindowTest<RotationClient>
    {
    protected:
        WonderTest()
        {
            constexpr std::string_view parts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(parts));
        }
        // Makes the bytes of a new item as a message carries them. The count is set after SetNew,
        // which would otherwise have the last word on it.
        static ItemBytes Bytes(int16_t unique, int16_t count)
        {
            cltItem item;
            item.SetNew(unique);
            item.count = count;
            ItemBytes bytes;
            std::memcpy(bytes.bytes, static_cast<const void*>(&item), sizeof bytes);
            return bytes;
        }
    };
}

// The parcel holds 20 potions and 5 are asked for. The request must carry the parcel's own number,
// 77, and an item whose count is 5, not 20.
TEST_F(WonderTest, TakesPartOfAParcel)
{
    MallPage page{ .count = 12, .page = 1 };
    // Items and numbers run side by side, so both use index 1, the same row that is clicked below.
    // An index other than 0 also shows that the row is looked up.
    page.items[1] = Bytes(SmallModel::kPotion, 20);
    page.numbers[1] = 77;
    Open(CFItemMallReceiveItemDlg::kId);
    client.Receive(GAMEMSG_RESPONSE_ITEMMALLITEMLIST, page);
    client.Frame();
    Click(u"listview_buyitem", 1);
    Find<CDUIControl>(*window, u"editbox_itemnum")->SetCaptionText(u"5");
    Click(u"button_moveitem");
    client.AnswerQuestion(true);
    ASSERT_EQ(client.sent.size(), 1U);
    const auto request = client.sent[0].Body<MallTakeRequest>();
    ASSERT_TRUE(request);
    EXPECT_EQ(request->number, 77);
    cltItem taken;
    std::memcpy(static_cast<void*>(&taken), request->item.bytes, sizeof taken);
    EXPECT_EQ(taken.count, 5);

    // The page told was 1, so the button has to ask for 2. This is a request to the server, not a
    // turn within what is already here.
    Click(u"button_next");
    ASSERT_EQ(client.sent.size(), 2U);
    EXPECT_EQ(client.sent[1].Body<MallPageRequest>()->page, 2);
}

// The cube's result has arrived, but its request waits while the light runs. Ending the windows of
// the house cuts that short, and the request must still go out, exactly once.
TEST_F(WonderTest, WhatTheCubeGaveIsTakenWhenItsWindowEnds)
{
    CubeFound found;
    std::ranges::fill(found.uniques, int32_t(SmallModel::kPotion));
    std::ranges::fill(found.counts, 1);
    std::ranges::fill(found.grades, int32_t(cltItem::kPlainGrade));
    Open(CFCubeDlg::kId);
    client.Receive(GAMEMSG_RESPONSE_CUBESYSTEM_AUTOSEZRCH, found);
    client.Receive(GAMEMSG_RESPONSE_CUBESYSTEM_SYSTHESIS, Bytes(SmallModel::kPotion, 1));
    EXPECT_TRUE(client.sent.empty()) << "the light runs";
    client.Dialogs().EndOf(Moment::House);
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].GetType(), GAMEMSG_REQUEST_CUBESYSTEM_RESULT);
}

// Thresholds are 100, 200, 300 and 400. A stage begins at its threshold, so 100 is already stage
// 0, 99 is none, told by kStages, and 1000 stays in the last one.
TEST_F(WonderTest, AGaugeHasFourStages)
{
    cltItemRotationInfo rotation;
    RotationOpened facts{ .points = 150 };
    for (int32_t i = 0; i < 4; i++)
    {
        facts.stages[i] = i;
        facts.thresholds[i] = 100 * (i + 1);
        facts.ranges[i] = { i, i + 1 };
    }
    rotation.OnOpen(cltMsg(GAMEMSG_RESPONSE_ITEMROTATION_OPENUI, facts));
    EXPECT_EQ(rotation.StageOf(99), cltItemRotationInfo::kStages);
    EXPECT_EQ(rotation.StageOf(100), 0);
    EXPECT_EQ(rotation.StageOf(1000), 3);
    EXPECT_FLOAT_EQ(rotation.Gauge(0), 0);
    // Each stage fills a quarter of the gauge, evenly between its thresholds: 50 of the first 100
    // give 0.5 / 4 = 0.125, and 150 gives 0.25 + 0.125 = 0.375.
    EXPECT_FLOAT_EQ(rotation.Gauge(50), 0.125f);
    EXPECT_FLOAT_EQ(rotation.Gauge(150), 0.375f);
    EXPECT_FLOAT_EQ(rotation.Gauge(400), 1);
    int32_t lowest = -1, highest = -1;
    // Takes no points of its own but uses the 150 that were told: they lie in stage 0, whose range
    // is 0 to 1.
    ASSERT_TRUE(rotation.RangeOf(lowest, highest));
    EXPECT_EQ(lowest, 0);
    EXPECT_EQ(highest, 1);

    // With a first threshold of 0 even no points reach stage 0, and 199 still falls short of the
    // second threshold. Opening again must replace the former numbers.
    facts.thresholds[0] = 0; // open to everybody
    rotation.OnOpen(cltMsg(GAMEMSG_RESPONSE_ITEMROTATION_OPENUI, facts));
    EXPECT_EQ(rotation.StageOf(0), 0);
    EXPECT_EQ(rotation.StageOf(199), 0);
}

// The extremes of 32 bits must not overflow on their way to the display: INT32_MAX less INT32_MIN
// is 4294967295, which no int32_t holds. After one frame the points told at the opening must stand
// unchanged.
TEST_F(WonderTest, AnyNumberOfPointsIsShownAtOnce)
{
    cltItemRotationInfo rotation;
    RotationOpened facts{ .points = INT32_MAX };
    facts.stages[0] = cltItemRotationInfo::kStages - 1;
    facts.thresholds[0] = 1;
    rotation.OnOpen(cltMsg(GAMEMSG_RESPONSE_ITEMROTATION_OPENUI, facts));
    rotation.OnSynthesize(cltMsg(GAMEMSG_RESPONSE_ITEMROTATION_SYNTHESIZE, RotationResult{ .usedPoints = INT32_MIN }));
    client.Frame();
    EXPECT_EQ(rotation.GetPoints(), INT32_MAX);
}

// The same ranking comes twice and only the mode differs. In Mode1 it shows the leaders, but after
// the change to Mode0 it must not bring them back over what is shown there.
TEST_F(WonderTest, ALateRankingLeavesTheTrainingAlone)
{
    // Written before the jar's manager is made and before the window opens.
    constexpr std::string_view parts[] = { "Jar" };
    ASSERT_TRUE(WriteDemoParts(parts));
    client.SetUpJar();
    Open(FJarApplyDlg::kId);
    const CDUIDialog* const leaders = Find<CDUIListBox>(*window, u"listbox_Rank")->GetDialog();
    const JarRanks told{ .area = 3 };
    Click(u"button_Mode1");
    client.Receive(GAMEMSG_RESPONSE_JAR_AREARANK, told);
    EXPECT_TRUE(leaders->IsVisible());
    Click(u"button_Mode0");
    client.Receive(GAMEMSG_RESPONSE_JAR_AREARANK, told);
    EXPECT_FALSE(leaders->IsVisible());
}

// Three weapons make the set. The bonus is checked before each is registered and has to stay 0
// with none, one or two of them; only the third brings it to 5.
TEST_F(WonderTest, AFullSetEarnsItsBonus)
{
    constexpr int32_t strength = 2;
    ItemCollectState& collection = FindOwnChar()->GetItemCollection();
    uint64_t words = 0;
    for (const int32_t weapon : { 101, 103, 104 })
    {
        EXPECT_EQ(collection.GetBonusForAll(strength), 0);
        const auto* const place = std::ranges::find(demo::kCollected, weapon, &demo::Collected::unique);
        // The bits add up over the rounds, because the message tells the whole word of the book
        // and not just the new entry. Sending the new bit alone would describe a book without the
        // former weapons.
        words |= uint64_t(1) << place->place;
        client.Receive(GAMEMSG_RESPONSE_SETDICTIONARYINFO, DictionaryChange{ .registers = 1,
                                                               .book = uint8_t(place->book),
                                                               .entry = place->place,
                                                               .low = uint32_t(words),
                                                               .count = 1 });
        EXPECT_TRUE(FindOwnPerson()->GetDictionary().IsRegistered(place->book, place->place));
    }
    EXPECT_EQ(collection.GetBonusForAll(strength), 5);
}
