// Rod and bait find each other, and Albert takes as many fish as the player says.
#include "demo/world/Fishing.h"
#include "demo/world/MapWays.h"
#include "dialogs/world/CFFishDlg.h"
#include "dialogs/world/CFFishPoint.h"
#include "game/char/cltEmoManager.h"
#include "game/item/ItemEntry.h"
#include "net/records/Fishing.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"

#include <gtest/gtest.h>

#include <cstring>
#include <string_view>

namespace
{
    constexpr int16_t kRoach = int16_t(demo::kFish[0].unique);

    // Gives the player what fishing needs: the skill at level 1, and in the bag a rod in slot 19,
    // 8 worms in 20 and 6 roaches in 21.
    class FishTest : public ItemWindowTest<>
    {
    protected:
        FishTest()
        {
            constexpr std::string_view parts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(parts));
            // The number of the skill comes from the fishing gesture's own entry, so the test
            // follows the data.
            const int32_t skill = client.GetEmoticonInfo().GetOption1(cltEmoManager::kGestures, demo::kFishingGesture);
            client.GetPersonInfoManager().GetPersonInfo(kOwnSlot)->GetMakeSkill(skill)->level = 1;
            model.Put(19, demo::kRod);
            model.Put(20, demo::kWorms, 8);
            model.Put(21, kRoach, 6);
        }

        // Turns the plain bytes of a request into an entry by copying, so that nothing depends on
        // how they are aligned.
        static ItemEntry Entry(const ItemEntryBytes& bytes)
        {
            ItemEntry entry;
            std::memcpy(static_cast<void*>(&entry), bytes.bytes, sizeof entry);
            return entry;
        }
    };
}

TEST_F(FishTest, ARodBringsItsBait)
{
    // The player has to be at the lake and have a character before the window opens.
    client.GetPersonInfoManager().GetPersonInfo(kOwnSlot)->SetMapIndex(demo::kLakeMap);
    client.GetCharManager().GetChar(kOwnSlot)->Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
    Open(CFFishDlg::kId);
    Carry(17, u"listview_target");
    EXPECT_FALSE(Shown(u"listview_target")) << "a potion";
    Carry(19, u"listview_target");
    ASSERT_TRUE(Shown(u"listview_target"));
    // Only the rod was carried here; the worms have come by themselves, with the full count of
    // slot 20.
    ASSERT_TRUE(Shown(u"listview_sacrifice"));
    EXPECT_EQ(Shown(u"listview_sacrifice")->count, 8);
    model.Slot(20).count = 7;
    // More than a second, after which the window shows the count that the bag has now.
    client.Frame(1100);
    EXPECT_EQ(Shown(u"listview_sacrifice")->count, 7);
    // With the last worms the rod leaves its place as well, not just the bait.
    model.Slot(20).Init();
    client.Frame(1100);
    EXPECT_FALSE(Shown(u"listview_target")) << "there is no bait any more";
}

TEST_F(FishTest, AlbertTakesAsManyAsThePlayerSays)
{
    Open(CFFishPoint::kId);
    Click(u"listview_solinven", 0);
    EXPECT_FALSE(Shown(u"listview_inven")) << "a sword";
    // Row 6 of the bag is slot 15 + 6 = 21, the roaches.
    Click(u"listview_solinven", 6);
    ASSERT_TRUE(Shown(u"listview_inven"));
    const auto* const points = Find<CDUIStatic>(*window, u"statictext_fishpoint");
    // A roach is worth 2 to 4 points, so the 6 of them bring 12 to 24.
    EXPECT_EQ(std::u16string_view(points->GetText()), u"12 ~ 24");
    auto* const amount = Find<CDUIEditBox>(*window, u"editbox_exchangenum");
    // Only 6 fish are there, so 20 becomes 6, while 0 and 4 stay as typed.
    for (const auto& [typed, taken] : { std::pair{ u"20", u"6" }, { u"0", u"0" }, { u"4", u"4" } })
    {
        amount->SetText(typed);
        // The change is reported by hand, since the text was set by the test and not typed.
        window->SendEvent(EVENT_DUI_EDITBOX_CHANGE, true, amount);
        client.Frame(300);
        EXPECT_EQ(std::u16string_view(amount->GetText()), taken);
    }
    EXPECT_EQ(std::u16string_view(points->GetText()), u"8 ~ 16");
    amount->SetText(u"3");
    window->SendEvent(EVENT_DUI_EDITBOX_CHANGE, true, amount);
    // No frame passes between typing and clicking. The request must carry the 3 all the same, and
    // not the 4 from before.
    Click(u"button_exchange"); // at once
    ASSERT_EQ(client.sent.size(), 1U);
    const auto request = client.sent[0].Body<FishRequest>();
    ASSERT_TRUE(request);
    EXPECT_EQ(request->mode, FishRequest::Exchange);
    // The field named rod holds the fish in an exchange: slot 21, with the count that was typed.
    EXPECT_EQ(Entry(request->rod).slot, 21);
    EXPECT_EQ(Entry(request->rod).item.count, 3);
    EXPECT_FALSE(Shown(u"listview_inven"));
}
