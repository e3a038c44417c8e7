/*
 * Builds the explanation text of items from small language and item tables and checks its lines.
 * SetUp picks the language, writes the texts and loads them, then writes a weapon and a potion and
 * loads the item manager, so the later steps rely on the earlier ones. Explain makes an item of a
 * given grade and returns its whole text. The last test asks for the same content in separate
 * blocks with different colour marks.
 */
#include "core/Format.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/item/cltItemManagerClient.h"
#include "platform/TextCoding.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

using testing::HasSubstr;
using testing::Not;

// Texts as the game's language files give them, and two swords and a potion to explain.
class ItemExplanation : public testing::Test
{
protected:
    void SetUp() override
    {
        // Chooses eng, the folder and file ending that Texts writes to. It has to succeed before
        // LoadTextTables.
        folder.InstallWide(u"PatchInfo/PatchInfo.ndt", u"[Default Language]\r\neng\r\n");
        ASSERT_TRUE(LoadDefaultLanguage());
        // In each row the doubled backslash leaves a literal backslash and r inside the text,
        // while the real \r\n ends the row. %d and #name# are two separate ways of filling in
        // values.
        Texts(u"TextMgr_ItemHelper", u"114\tDamage %d - %d\\r\r\n24\tDurability #curdurability#/#maxdurability#\\r\r\n"
                                     u"109\tLevel %d\\r\r\n116\tLife %d\\r\r\n2823\t%s\\r\r\n4392\tOptions\\r\r\n"
                                     u"4395\tExperience #ATTEXP#%%\\r\r\n");
        // Row 8 names a count and row 9 does not. A count flag of 1 leads to "Potion x1: " and 0
        // to "Sabre: ".
        Texts(u"TextMgr_ToolTip", u"8\t#itemname# x#itemnum#: #itemdesc#\r\n9\t#itemname#: #itemdesc#\r\n");
        Texts(u"TextMgr_Item", u"1\tSabre\r\n2\tPotion\r\n");
        Texts(u"TextMgr_TextMgr", u"50\tSword\r\n78\tMedicine\r\n");
        LoadTextTables();
        std::u16string sword = u"101\t\t1\tSWORD\t\t3\t4\tRARE";
        // Columns count from 1 and eight are already written. Column 35 is the level; after the
        // loop come 40 for durability in column 39, then 100 and 120 as the damage range, and
        // HITEXP_5 in column 50.
        for (int32_t column = 9; column < 39; column++)
            sword += column == 35 ? u"\t20" : u"\t0";
        sword += u"\t40\t100\t120\t0\t0\t0\t0\t0\t0\t\t\tHITEXP_5\r\n";
        Install(u"ItemTypeWeapon", sword);
        std::u16string potion = u"201\t\t2\t\t0\t0\tNORMAL";
        // Seven columns are written already, so 8 to 30 are filled here and the 250 for life lands
        // in column 31.
        for (int32_t column = 8; column < 31; column++)
            potion += u"\t0";
        Install(u"ItemTypeHeal", potion + u"\t250\t0\r\n");
        world.pclItemManager = MakeOwned<cltItemManagerClient>();
        world.pclItemManager->LoadData();
        world.SetCurDateTime(PackedTime::Make(25, 1, 1, 0));
    }
    void Texts(std::u16string_view table, std::u16string_view lines)
    {
        folder.Install(
            Format(u"LANG/eng/TextMgr/%s_eng.ntx", table), platform::EncodeText(lines, platform::TextEncoding::Utf16));
    }
    void Install(std::u16string_view table, std::u16string_view rows)
    {
        folder.InstallWide(u"Item/Data/" + std::u16string(table) + u".ndt",
            u"//\r\n<data>\r\nheadings\r\n" + std::u16string(rows) + u"<end>\r\n");
    }
    // Grade 5 is the plain one. The length passed on counts char16_t units, not bytes, and must
    // match the array.
    std::string Explain(int32_t unique, uint8_t grade, int32_t countFlag = 0)
    {
        cltItem item;
        world.pclItemManager->MakeItem({ unique }, grade, 0, &item);
        char16_t text[1024] = {};
        EXPECT_TRUE(world.pclItemManager->MakeItemExplanation(&item, text, 1024, countFlag, -1));
        return Format("%s", text);
    }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
};

TEST_F(ItemExplanation, NamesWhatAWeaponDoes)
{
    const std::string plain = Explain(101, 5);
    EXPECT_THAT(plain, HasSubstr("Sabre: "));
    EXPECT_THAT(plain, HasSubstr("Level 20"));
    EXPECT_THAT(plain, HasSubstr("Damage 100 - 120"));
    EXPECT_THAT(plain, HasSubstr("Durability 40/40"));
    EXPECT_THAT(plain, HasSubstr("Experience 5%"));
    // One grade above plain adds a fifth here: 100 becomes 120 and 120 becomes 144.
    EXPECT_THAT(Explain(101, 6), HasSubstr("Damage 120 - 144")) << "grades raise it";
    EXPECT_THAT(Explain(201, 5, 1), HasSubstr("Potion x1: "));
    EXPECT_THAT(Explain(201, 5), HasSubstr("Life 250"));
}

TEST_F(ItemExplanation, BrokenItemsDoNothingAndUnknownOnesAreNotExplained)
{
    cltItem item;
    world.pclItemManager->MakeItem({ 101 }, 5, 0, &item);
    // Only the current durability drops; the maximum stays 40. The damage line must vanish while
    // the durability line still shows 0/40.
    item.durability = 0;
    char16_t text[1024] = {};
    EXPECT_TRUE(world.pclItemManager->MakeItemExplanation(&item, text, 1024, 0, -1));
    EXPECT_THAT(Format("%s", text), Not(HasSubstr("Damage")));
    EXPECT_THAT(Format("%s", text), HasSubstr("Durability 0/40"));
    // No table has a row for 999, so there is nothing to explain and the call reports false, as it
    // does for a null item.
    item.SetNew(999);
    EXPECT_FALSE(world.pclItemManager->MakeItemExplanation(&item, text, 1024, 0, -1));
    EXPECT_FALSE(world.pclItemManager->MakeItemExplanation(nullptr, text, 1024, 0, -1));
}

TEST_F(ItemExplanation, BlocksCarryTheirColours)
{
    cltItem item;
    cltItemManagerClient::TextBlock head = {}, values = {}, notes = {}, sockets = {}, options = {};
    world.pclItemManager->MakeItem({ 101 }, 5, 0, &item);
    const struct
    {
        uint8_t colours;
        const char* head;
    } modes[] = { { 0, "Sword" }, { 1, "<C02>Sword" }, { 2, "<font color=\"#" } };
    // The same blocks are reused in each pass, so a call has to overwrite them: text merely
    // appended would leave the old head at the front and fail the comparison.
    for (const auto& mode : modes)
    {
        EXPECT_TRUE(world.pclItemManager->MakeItemExplanationParts(
            &item, head, values, notes, sockets, options, mode.colours, false, 0, 0));
        // Compares only as much as the expected start is long, which leaves the colour value after
        // the # open.
        EXPECT_EQ(Format("%s", head).substr(0, strlen(mode.head)), mode.head);
        EXPECT_THAT(Format("%s", values), HasSubstr("Damage 100 - 120"));
        EXPECT_THAT(Format("%s", options), HasSubstr("Experience 5%"));
    }
}
