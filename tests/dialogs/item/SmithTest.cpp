// The player carries things from his bag into a smith's places; what the smith does goes to the server.
#include "core/WindowIds.h"
#include "dialogs/item/CFEnchantnRepair.h"
#include "dialogs/item/CFNpcRepairItem.h"
#include "game/common/cltRepairData.h"
#include "game/item/ItemEntry.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"
#include "tests/dialogs/ItemWindowTest.h"

#include <gtest/gtest.h>

#include <array>
#include <cstring>
#include <utility>

namespace
{
    using enum SmallModel::ItemNumber;
    constexpr int16_t kStone = 21574, kMendingKit = 21564;
    constexpr WindowId kStrengthening = kStrengthenWindow;

    struct SmithClient : RecordingClient
    {
        // Not done in a constructor: the base builds the client before the body of the fixture
        // writes the demo parts, and the repair table is one of them.
        void LoadRepairs() { pclRepairData = MakeOwned<cltRepairData>(); }
    };

    class SmithTest : public ItemWindowTest<SmithClient>
    {
    protected:
        // The parts come first, then the repair data, then the stacks: twenty stones in slot 19
        // and twenty kits in slot 20, which the tests below expect there.
        SmithTest()
        {
            constexpr std::string_view parts[] = { "Layouts", "Repairs" };
            EXPECT_TRUE(WriteDemoParts(parts));
            client.LoadRepairs();
            model.Put(19, kStone, 20);
            model.Put(20, kMendingKit, 20);
        }

        // Messages carry an entry as plain bytes. They are copied into a real ItemEntry instead of
        // being cast, so that neither alignment nor object lifetime matters.
        static ItemEntry Entry(const ItemEntryBytes& bytes)
        {
            ItemEntry entry;
            std::memcpy(static_cast<void*>(&entry), bytes.bytes, sizeof entry);
            return entry;
        }
    };
}

// The place shows how many stones the step takes, 3 at grade 7, while the request carries the
// entry of the whole stack of 20.
TEST_F(SmithTest, StrengthensWithTheStonesThatItTakes)
{
    Open(kStrengthening);
    model.Slot(15).grade = 7;
    Carry(17, u"listview_targetitem");
    EXPECT_FALSE(Shown(u"listview_targetitem")) << "a potion";
    Carry(15, u"listview_targetitem");
    ASSERT_TRUE(Shown(u"listview_targetitem"));
    ASSERT_TRUE(Shown(u"listview_material")) << "found in the bag";
    EXPECT_EQ(Shown(u"listview_material")->count, 3);

    Click(u"button_start");
    // The request is looked for only after more than a second has passed since the click.
    client.Frame(1100);
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].GetType(), GAMEMSG_REQUEST_ENCHANT5);
    const auto request = client.sent[0].Body<StrengthenRequest>();
    ASSERT_TRUE(request);
    EXPECT_EQ(Entry(request->target).slot, 15);
    EXPECT_EQ(Entry(request->target).item.unique, kSword);
    EXPECT_EQ(Entry(request->material).item.count, 20) << "the whole stack";
    // No answer has come from the server and the sword still lies in the bag, yet the target's
    // place has to be empty by now.
    client.Frame(700);
    EXPECT_FALSE(Shown(u"listview_targetitem"));
}

// The first click on the place picks the thing up and the second lays it back. The third picks it
// up again, and the click on another place lets it go.
TEST_F(SmithTest, AThingLeavesItsPlaceWhenItIsLetGoBesideIt)
{
    Open(kStrengthening);
    Carry(15, u"listview_targetitem");
    ASSERT_TRUE(Shown(u"listview_targetitem"));
    Click(u"listview_targetitem");
    Click(u"listview_targetitem");
    EXPECT_TRUE(Shown(u"listview_targetitem"));
    Click(u"listview_targetitem");
    Click(u"listview_material");
    EXPECT_FALSE(Shown(u"listview_targetitem"));
}

TEST_F(SmithTest, LetsGoOfWhatIsNoLongerInTheBag)
{
    Open(kStrengthening);
    Click(u"button_autoinsert");
    ASSERT_TRUE(Shown(u"listview_targetitem"));
    // Slots 15 and 16 are both emptied, so that the test need not know which of them the button
    // chose. The stones stay in slot 19, yet their place must empty as well, since nothing is left
    // to use them on.
    model.Slot(15).Init();
    model.Slot(16).Init();
    client.Frame(700);
    EXPECT_FALSE(Shown(u"listview_targetitem"));
    EXPECT_FALSE(Shown(u"listview_material"));
    // Without a target the button must not begin anything, so even after the usual wait nothing is
    // sent.
    Click(u"button_start");
    client.Frame(1100);
    EXPECT_TRUE(client.sent.empty());
}

TEST_F(SmithTest, WorksOnTheSameThingWhenTheBagWasSorted)
{
    Open(kStrengthening);
    Carry(15, u"listview_targetitem");
    Click(u"button_start");
    // The swap falls between the click and the sending. The request must therefore look up the
    // sword anew: a slot remembered from the click would still say 15, where another thing lies
    // now.
    std::swap(model.Slot(15), model.Slot(16));
    client.Frame(1100);
    ASSERT_EQ(client.sent.size(), 1U);
    const auto request = client.sent[0].Body<StrengthenRequest>();
    EXPECT_EQ(Entry(request->target).slot, 16);
    EXPECT_EQ(Entry(request->target).item.unique, kSword);
}

// The request goes out only after the question is answered with yes. It names the damaged thing by
// its slot, and the kit by both number and slot.
TEST_F(SmithTest, RepairsOnceThePlayerAgrees)
{
    Open(CFNpcRepairItem::kId);
    model.Slot(15).maxDurability = 100;
    model.Slot(15).durability = 65;
    Click(u"listview_solinven");
    Click(u"button_repairitem");
    client.AnswerQuestion(true);
    ASSERT_EQ(client.sent.size(), 1U);
    const auto request = client.sent[0].Body<NpcRepairRequest>();
    ASSERT_TRUE(request && client.sent[0].GetType() == GAMEMSG_REQUEST_NPCREPAIRITEM);
    EXPECT_EQ(request->slot, 15);
    EXPECT_EQ(request->material, kMendingKit);
    EXPECT_EQ(request->materialSlot, 20);
}

TEST_F(SmithTest, TheNextThingStaysChosenWhenTheFormerIsRepaired)
{
    Open(CFNpcRepairItem::kId);
    model.Slot(15).maxDurability = 100;
    model.Slot(15).durability = 65;
    Click(u"listview_solinven");
    // The answer tells of the jerkin, while the sword in slot 15 is chosen. Had the choice been
    // dropped here, the click that follows would have nothing to repair and no request would be
    // sent.
    client.Receive(GAMEMSG_RESPONSE_NPCREPAIRITEM, std::array{ int32_t(kJerkin) });
    Click(u"button_repairitem");
    client.AnswerQuestion(true);
    EXPECT_EQ(client.sent.size(), 1U);
}

TEST_F(SmithTest, ThePlayerRepairsWhenTheServerLetsHim)
{
    Open(CFEnchantnRepair::kId);
    model.Slot(15).maxDurability = 100;
    model.Slot(15).durability = 65;
    Carry(15, u"listview_target");
    ASSERT_TRUE(Shown(u"listview_material"));
    // The sword lacks 100 - 65 = 35 points: three full tens and one begun make 4 kits.
    EXPECT_EQ(Shown(u"listview_material")->count, 4) << "one for each ten points begun";
    Click(u"button_repair"); // asks the server whether he can
    // The filling bytes are spelled out, so that the body has no hidden padding and all of its 16
    // bytes are set.
    struct
    {
        int32_t kind = 0, unused = 0;
        uint8_t able = 1, unused9[3] = {};
        int32_t unique = 0;
    } answer;
    client.Receive(GAMEMSG_RESPONSE_ISSKILLMASTERREPAIR, answer);
    client.Frame(1100);
    ASSERT_FALSE(client.sent.empty());
    // The last message is read, not the first, because the question to the server may have been
    // recorded before it.
    const auto request = client.sent.back().Body<ItemWorkRequest>();
    ASSERT_TRUE(request);
    EXPECT_EQ(request->command, ItemWorkRequest::Repair);
}
