/*
 * Builds letters by putting values at the offsets of their fields and checks the sentences that
 * the text tables make of them. The kind of a letter decides which pattern is used and where its
 * fields are looked for; the words between # signs are replaced by the values. The fixture writes
 * its own text and item tables, then loads the texts and after them the items, so that item
 * numbers turn into names.
 */
#include "demo/DemoPart.h"
#include "game/char/cltLetterUnit.h"
#include "game/common/Texts.h"
#include "game/item/cltItemManagerClient.h"
#include "platform/File.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

class Letter : public testing::Test
{
protected:
    Letter()
    {
        constexpr std::string_view parts[] = { "Texts", "Edition" };
        EXPECT_TRUE(WriteDemoParts(parts));
        AddTexts(u"Letter", u"113\t#village# earned #money#\r\n129\tPrize: %s\r\n141\tFrom the guild\r\n219\tGift\r\n"
                            u"388\t#num# #item# for #money# on #month#/#day# #hour#:#min#\r\n110\tSold #item#\r\n");
        AddTexts(u"MessageBox", u"231\t#itemname# x#itemnum#: #itemprice# each\r\n"
                                u"232\t#itemnum# #itemname# at #itemprice#, #totalprice# in all\r\n");
        folder.InstallWide(u"Item/Data/ItemTypeFood.ndt", u"//\r\n<data>\r\n-\r\n321\t\t1\tALL\tbread\r\n<end>\r\n");
        // Item 500 stands in two rows that differ in the third cell, 1 or 2, and in the last, the
        // number of the name: 2 is the oak bed, 3 the ash bed.
        folder.InstallWide(u"Item/Data/HouseItem/ItemTypeHouse_Bed.ndt",
            u"//\r\n<data>\r\n-\r\n500\t\t1\t0\t2\r\n500\t\t2\t0\t3\r\n<end>\r\n");
        AddTexts(u"Item", u"1\tBread\r\n2\tOak bed\r\n3\tAsh bed\r\n");
        world.CheckEdition();
        LoadTextTables();
        world.pclItemManager = MakeOwned<cltItemManagerClient>();
        world.pclItemManager->LoadData();
    }
    // Writes the characters as they lie in memory, two bytes each. Letters see the lines only once
    // LoadTextTables has run after this.
    void AddTexts(std::u16string_view table, std::u16string_view lines)
    {
        platform::WriteFile(u"LANG/eng/TextMgr/TextMgr_" + std::u16string(table) + u"_eng.ntx",
            std::string_view(reinterpret_cast<const char*>(lines.data()), lines.size() * 2));
    }
    static cltLetterUnit Make(int16_t kind)
    {
        cltLetterUnit letter;
        letter.SetKind(kind);
        return letter;
    }
    // Gives "(none)" for an empty text, which is what the tests expect from a letter with nothing
    // to say.
    std::u16string Text(const cltLetterUnit& letter, LetterAction* action = nullptr)
    {
        const std::u16string text = letter.GetText(action);
        return text.empty() ? u"(none)" : text;
    }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
};

TEST_F(Letter, SaysWhatWasSold)
{
    cltLetterUnit sale = Make(6);
    // The item lies at 4, the count at 12 and the price at 16. As long as the date at 32 is empty,
    // the short sentence is used, which leaves out count and price.
    sale.Put<int16_t>(4, 321);
    sale.Put<int16_t>(12, 5);
    sale.Put<int64_t>(16, 12'000);
    LetterAction action;
    EXPECT_EQ(Text(sale, &action), u"Sold Bread");
    EXPECT_EQ(action.kind, 1);
    sale.Put<uint32_t>(32, PackedTime::Make(25, 3, 14, 15, 9).value);
    EXPECT_EQ(Text(sale), u"5 Bread for 12,000 on 3/14 15:9");

    cltLetterUnit purchase = Make(8);
    purchase.Put<int16_t>(12, 321);
    // This field holds the price of all together: 600 for 3 makes 200 each. While the count at 20
    // is 0 there is nothing to divide by, and the letter has no text.
    purchase.Put<int64_t>(24, 600);
    EXPECT_EQ(Text(purchase), u"(none)") << "of nothing";
    purchase.Put<int16_t>(20, 3);
    EXPECT_EQ(Text(purchase), u"Bread x3: 200 each");
    purchase.Put<int16_t>(12, 500);
    // Tells which of the two beds numbered 500 is meant.
    purchase.Put<int16_t>(16, 1);
    EXPECT_EQ(Text(purchase), u"Oak bed x3: 200 each") << "beds of one number have names of their own";
    purchase.Put<int16_t>(12, 321);
    // Kind 9 has its fields in the same places, but its sentence tells the total as well.
    purchase.SetKind(9);
    EXPECT_EQ(Text(purchase), u"3 Bread at 200, 600 in all");
}

TEST_F(Letter, TitleFollowsTheField)
{
    cltLetterUnit prize = Make(19);
    // A value at 4 makes the letter a gift. Only when it is 0 does the item at 8 give the title,
    // so it is cleared first.
    prize.Put<int32_t>(4, 15);
    EXPECT_EQ(prize.GetTitle(), u"Gift");
    prize.Put<int32_t>(4, 0);
    prize.Put<int32_t>(8, 321);
    EXPECT_EQ(prize.GetTitle(), u"Prize: Bread");
    prize.Put<int32_t>(8, 999);
    EXPECT_EQ(prize.GetTitle(), u"") << "an unknown item";
    EXPECT_EQ(Make(5).GetTitle(), u"");
}

TEST_F(Letter, TwoNamesHaveTheirPlaces)
{
    AddTexts(u"Letter", u"24\t#charname# is #guildrank#\r\n414\t#oldname# is #newname#\r\n477\t#name1#, #name2#\r\n");
    LoadTextTables();
    // All three kinds keep the first name at 4 and the second at 56. Exchanged offsets would show
    // at once, as in "Bruno is Alba".
    for (const auto& [kind, text] : { std::pair<int16_t, std::u16string_view>{ 56, u"Alba is Bruno" },
             { 89, u"Alba is Bruno" }, { 97, u"Alba, Bruno" } })
    {
        cltLetterUnit letter = Make(kind);
        letter.PutText(4, u"Alba");
        letter.PutText(56, u"Bruno");
        EXPECT_EQ(Text(letter), text) << kind;
    }
}

TEST_F(Letter, SomeStayOutOfTheList)
{
    // Left unset because IsListed fills it in; it is read only after the call has returned true.
    uint8_t mark;
    EXPECT_TRUE(Make(138).IsListed(mark) && mark == 255);
    for (const int16_t hidden : { 1, 5, 107, 142 })
        EXPECT_FALSE(Make(hidden).IsListed(mark)) << hidden;
}
