// The ways of strengthening for which the server tells its tables only when a window asks for them.
#include "core/WindowIds.h"
#include "demo/TableText.h"
#include "dialogs/item/FEnchantTalismanDlg.h"
#include "game/char/Lookups.h"
#include "game/item/ItemEntry.h"
#include "game/item/cltItemInfo.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIColorStatic.h"

#include <gtest/gtest.h>

#include <cstring>

namespace
{
    using enum SmallModel::ItemNumber;
    constexpr int16_t kStone = 21574, kTalisman = 9001;
    constexpr WindowId kSpecial = kSpecialStrengthenWindow, kTalismans = FEnchantTalismanDlg::kId;

    struct StrengthenClient : RecordingClient
    {
        // Installs a talisman table of a single row before any window can ask for it: one
        // talisman, whose strengthening takes three stones.
        StrengthenClient()
        {
            const std::u16string row = demo::TableRow(39)
                                           .Fill({ 2, 4, 5 }, u"")
                                           .Set(1, kTalisman)
                                           .Set(8, u"NORMAL")
                                           .Set(33, 2) // its set
                                           .Set(34, kStone)
                                           .Set(35, 3) // of them
                                           .Set(36, 1)
                                           .Text();
            // The text follows the form of the table files: a comment line, the data mark, a line
            // for the columns, the rows and the end mark, each closed by a carriage return and a
            // line feed.
            folder.InstallWide(
                u"Item\\Data\\ItemTypeTalisman.ndt", u"//\r\n<data>\r\n39 columns\r\n" + row + u"<end>\r\n");
        }
    };

    class StrengthenTest : public ItemWindowTest<StrengthenClient>
    {
    protected:
        StrengthenTest()
        {
            constexpr std::string_view parts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(parts));
        }
        // Plays the server's answer with the stone counts. It is called after the window is open,
        // and the frame that follows gives the window time to take the table in before anything is
        // carried to it.
        void TellSpecialTable()
        {
            // The body is laid out just as it is sent. It holds nothing but 32-bit numbers, 10 +
            // 11 + 2 * 200 * 13 = 5221 of them, so no padding can shift the two lists.
            struct Table
            {
                int32_t keys[10] = { kStone, -1, -1, -1, -1, -1, -1, -1, -1, -1 };
                int32_t chances[11] = {};
                int32_t ordinary[200][13] = {}, safe[200][13] = {}; // group, stone, how many for each step
            } table;
            // The group is read from the sword itself, so that the rows fit it whatever rule
            // number the demo data gives it. The first step then takes 2 stones the ordinary way
            // and 7 the safe way.
            const int32_t group = FindItemInfo({ kSword })->GetRuleNumber();
            const int32_t row[] = { group, kStone, 2, 3, 4 }, safeRow[] = { group, kStone, 7, 8, 9 };
            std::ranges::copy(row, table.ordinary[0]);
            std::ranges::copy(safeRow, table.safe[0]);
            client.Receive(GAMEMSG_RESPONSE_SPECIALSTRENTHEN_INFO, table);
            client.Frame(700);
        }
        std::u16string Text(const char16_t* name) const { return Find<CDUIColorStatic>(*window, name)->GetText(); }
        // Copies the bytes into an entry of its own before reading the slot, as the body of a
        // message promises no alignment.
        static int32_t SlotOf(const ItemEntryBytes& bytes)
        {
            ItemEntry entry;
            std::memcpy(static_cast<void*>(&entry), bytes.bytes, sizeof entry);
            return entry.slot;
        }
    };
}

// Both ways run in the same open window with the same sword and stack. Only the button differs,
// and with it the type of the request, its mode and the number of stones.
TEST_F(StrengthenTest, TheSafeWayTakesOtherNumbersOfStones)
{
    constexpr struct
    {
        const char16_t* button;
        uint16_t request;
        int32_t mode, count;
    } ways[] = { { u"button_Normal", GAMEMSG_REQUEST_ENCHANT3, 2, 2 },
        { u"button_Safe", GAMEMSG_REQUEST_ENCHANT4, 3, 7 } };
    model.Put(19, kStone, 20);
    Open(kSpecial);
    TellSpecialTable();
    for (const auto& way : ways)
    {
        // Forgets the request of the way before, so that one message is expected in each round.
        client.sent.clear();
        Click(way.button);
        Carry(15, u"listview_target");
        ASSERT_TRUE(Shown(u"listview_material"));
        EXPECT_EQ(Shown(u"listview_material")->count, way.count);
        Click(u"button_start");
        client.Frame(1100);
        ASSERT_EQ(client.sent.size(), 1U);
        EXPECT_EQ(client.sent[0].GetType(), way.request);
        const auto request = client.sent[0].Body<SpecialStrengthenRequest>();
        ASSERT_TRUE(request);
        EXPECT_EQ(request->mode, way.mode);
        EXPECT_EQ(request->rule, FindItemInfo({ kSword })->GetRuleNumber());
        EXPECT_EQ(SlotOf(request->target), 15);
        EXPECT_EQ(SlotOf(request->material), 19);
    }
}

// The ordinary step takes 2 stones and the bag holds 1, so the sword is refused and the
// explanation names the number needed.
TEST_F(StrengthenTest, WhoLacksTheStonesReadsHowManyItTakes)
{
    model.Put(19, kStone, 1);
    Open(kSpecial);
    TellSpecialTable();
    Carry(15, u"listview_target");
    EXPECT_FALSE(Shown(u"listview_target"));
    // The blanks around the digit keep a 2 inside a longer number, such as 12 or 20, from passing
    // for it.
    EXPECT_NE(Text(u"colorstatic_explain").find(u" 2 "), std::u16string::npos);
}

// The talisman in slot 21 cannot be its own sacrifice, so it is refused until a second one lies in
// slot 22. That one is then placed without being carried, as are the stones from slot 19.
TEST_F(StrengthenTest, ATalismanTakesAnotherOneOfItsKind)
{
    model.Put(19, kStone, 3);
    model.Put(21, kTalisman);
    Open(kTalismans);
    Carry(21, u"listview_target");
    EXPECT_FALSE(Shown(u"listview_target")) << "it is the only one";
    model.Put(22, kTalisman);
    // Time passes here so that the open window can notice the new talisman before the first is
    // carried again.
    client.Frame(700);
    Carry(21, u"listview_target");
    ASSERT_TRUE(Shown(u"listview_sacrifice"));
    Click(u"button_run");
    client.Frame(1100);
    ASSERT_EQ(client.sent.size(), 1U);
    const auto request = client.sent[0].Body<TalismanEnchantRequest>();
    ASSERT_TRUE(request && client.sent[0].GetType() == GAMEMSG_REQUEST_PERSON_TALISMAN_ENCHANT);
    EXPECT_EQ(SlotOf(request->target), 21);
    EXPECT_EQ(SlotOf(request->sacrifice), 22);
    EXPECT_EQ(SlotOf(request->material), 19);
}
