/*
 * Checks how item tables become item records and how the records are looked up, merged and turned
 * into items. Each test writes its tables with Add or straight into the language folder and then
 * calls Load, which builds a new manager and reads everything at once. Problems in the data are
 * reported as prompts, so several tests look at the prompts as well as at the records.
 */
#include "core/Format.h"
#include "game/common/Language.h"
#include "game/item/cltItemManagerClient.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::SizeIs;

// Tables of a few items each, read as at start-up.
class ItemTables : public testing::Test
{
protected:
    // Three lines precede the rows, and <end> closes the table. Rows have to bring their own line
    // ends.
    void Add(std::u16string_view table, std::u16string_view rows)
    {
        folder.InstallWide(u"Item/Data/" + std::u16string(table) + u".ndt",
            u"//\r\n<data>\r\nheadings\r\n" + std::u16string(rows) + u"<end>\r\n");
    }
    // Reads what has been added so far, so it comes after the last Add. The reference belongs to
    // the manager in world and would be dead after another Load.
    const cltItemManagerClient& Load()
    {
        world.pclItemManager = MakeOwned<cltItemManagerClient>();
        world.pclItemManager->LoadData();
        return *world.pclItemManager;
    }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
};

// unique, -, name, class, short, icon file and index, quality, …, durability in column 39, value 1 in column 40
static std::u16string Weapon(int32_t unique, std::u16string_view itemClass, int32_t durability, int32_t attack)
{
    // Writes eight columns, so the loop goes on with the ninth. Column 34 is the price and 35 the
    // level.
    std::u16string row = Format(u"%d\t\t1\t%s\tsword1\t3\t4\tRARE", unique, itemClass);
    for (int32_t column = 9; column < 39; column++)
        row += column == 30 ? u"\t1" : column == 34 ? u"\t5000" : column == 35 ? u"\t20" : u"\t0";
    return row + Format(u"\t%d\t%d\r\n", durability, attack);
}

TEST_F(ItemTables, WeaponsAreFoundByNumberClassAndKeyword)
{
    // The second row differs in the spelling of its class: sword in small letters gets no class
    // and so no type record.
    Add(u"ItemTypeWeapon", Weapon(101, u"SWORD", 40, 100) + Weapon(102, u"sword", 0, 0));
    const auto& items = Load();
    const cltItemInfo* const sword = items.GetItemInfo({ 101 });
    ASSERT_TRUE(sword);
    EXPECT_EQ(sword->GetClass(), ItemClass::Sword);
    EXPECT_EQ(sword->GetQuality(), 2);
    EXPECT_EQ(sword->GetPrice(), 5000);
    EXPECT_EQ(sword->GetLevel(), 20);
    EXPECT_EQ(sword->GetBaseItem().maxDurability, 40);
    EXPECT_EQ(sword->GetEquipValue(1), 100);
    EXPECT_TRUE(items.HasItemInfoFlag(101, cltItemInfo::Auction));
    EXPECT_EQ(items.GetItemTypeIndex(102), ItemClass::None) << "keywords are compared exactly";
    EXPECT_EQ(items.GetTypeRecordOfItem(102), nullptr);
    EXPECT_EQ(items.GetItemInfo({ 0 }), nullptr);
    // Neither zero nor a number without a row may lead to a record; both give null.
    EXPECT_EQ(items.GetItemInfo({ 30'000 }), nullptr);
    EXPECT_THAT(prompts.Shown(), SizeIs(0)) << "missing tables are no fault";
}

TEST_F(ItemTables, TheFirstRowForTheOwnEditionWins)
{
    const auto food = [](int32_t unique, std::u16string_view nation, int32_t icon)
    { return Format(u"%d\t\t1\t%s\tbread\t%d\r\n", unique, nation, icon); };
    const std::u16string own = GetLanguageFolder();
    // For item 1 the own edition's 11 replaces the general 10, and then 12 and 13 are both
    // ignored. Item 2 belongs to another edition and is left out. Item 3 has only general rows,
    // where the later 31 replaces 30 and the overlap is told.
    Add(u"ItemTypeFood", food(1, u"ALL", 10) + food(1, own, 11) + food(1, u"ALL", 12) + food(1, own, 13) +
                             food(2, u"nowhere", 20) + food(3, u"ALL", 30) + food(3, u"ALL", 31));
    const auto& items = Load();
    EXPECT_EQ(items.GetItemInfo({ 1 })->GetIconFile(), 11);
    EXPECT_EQ(items.GetItemInfo({ 2 }), nullptr);
    EXPECT_EQ(items.GetItemInfo({ 3 })->GetIconFile(), 31);
    ASSERT_THAT(prompts.Shown(), SizeIs(1));
    // Only item 3 is told. The rows of item 1 overlap too but are settled by edition without a
    // prompt. Both type numbers are 29 since both rows stand in the same table.
    EXPECT_EQ(prompts.Shown()[0].text, u"Item unique overlap : UID = 3 already_siType = 29 new_sitype = 29");
}

TEST_F(ItemTables, HouseItemsAreFiledByVariant)
{
    // The fourth column is ten times the variant, so the value read back shows which row a record
    // came from.
    const auto bed = [](int32_t variant) { return Format(u"500\t\t%d\t%d\r\n", variant, variant * 10); };
    Add(u"HouseItem/ItemTypeHouse_Bed", bed(1) + bed(2) + bed(99));
    const auto& items = Load();
    EXPECT_EQ(items.GetItemInfo({ 500, 1 })->GetClassValue(2), 10);
    EXPECT_EQ(items.GetItemInfo({ 500, 2 })->GetClassValue(2), 20);
    // Asked for without a variant, the number gives the last row that was accepted. That is
    // variant 2, because 99 is out of range and not filed.
    EXPECT_EQ(items.GetItemInfo({ 500 }), items.GetItemInfo({ 500, 2 })) << "the last one";
    EXPECT_EQ(items.GetItemInfo({ 500, 99 }), nullptr);
    EXPECT_TRUE(items.HasItemInfoFlag(500, cltItemInfo::FitsBody));
}

TEST_F(ItemTables, AnEditionOverwritesWhatItNames)
{
    Add(u"ItemTypeWeapon", Weapon(101, u"SWORD", 40, 100));
    std::u16string row = u"101\t\tLEGEND";
    // This table has its own layout: the price stands in column 29 and the first equip value in
    // column 35, not in 34 and 40 as in the main table.
    for (int32_t column = 4; column < 35; column++)
        row += column == 29 ? u"\t77" : u"\t0";
    folder.InstallWide(u"LANG/" + std::u16string(GetLanguageFolder()) + u"/Item/ItemTypeWeapon.ndt",
        u"//\r\n<data>\r\n\r\n" + row + u"\t200\r\n999\t\tLEGEND\r\n<end>");
    const auto& items = Load();
    EXPECT_EQ(items.GetItemInfo({ 101 })->GetQuality(), 4);
    EXPECT_EQ(items.GetItemInfo({ 101 })->GetPrice(), 77);
    EXPECT_EQ(items.GetItemInfo({ 101 })->GetEquipValue(1), 200);
    // Neither row reaches as far as value 10, and a missing value reads as -1, not 0.
    EXPECT_EQ(items.GetItemInfo({ 101 })->GetEquipValue(10), -1);
    // The icon is not among the things overwritten and stays as the main table gave it.
    EXPECT_EQ(items.GetItemInfo({ 101 })->GetIconFile(), 3);
    // An edition row changes items that exist already; it does not create one.
    EXPECT_EQ(items.GetItemInfo({ 999 }), nullptr);
}

TEST_F(ItemTables, MaterialsAreParsedOnceAllItemsAreThere)
{
    const auto mineral = [](int32_t unique, std::u16string_view materials)
    { return Format(u"%d\t\t1\tore\t0\t0\tNORMAL\t1\t1\t0\t0\tNULL\t0\t100\t2\t%s\t0\r\n", unique, materials); };
    // Item 10 names 11 and 12, whose rows come later, so materials can be resolved only after the
    // whole table is read. Of its four parts 12(0) falls away for its count and 77 for having no
    // record, while the spaces in " 12 (3)" do no harm. In item 12 the leading NULL ends the list
    // before 11(2).
    Add(u"ItemTypeMineral",
        mineral(10, u"11(5)+12(0)+ 12 (3)+77(1)") + mineral(11, u"") + mineral(12, u"NULL(1)+11(2)"));
    const auto& items = Load();
    const auto* const made = items.GetItemInfo({ 10 });
    // Both are filled only by a successful GetMaterial; the && keeps them from being read after a
    // failure.
    int32_t unique, count;
    EXPECT_TRUE(made->GetMaterial(0, &unique, &count) && unique == 11 && count == 5);
    EXPECT_TRUE(made->GetMaterial(1, &unique, &count) && unique == 12 && count == 3);
    EXPECT_FALSE(made->GetMaterial(2, &unique, &count)) << "an unknown item is no material";
    EXPECT_FALSE(items.GetItemInfo({ 12 })->GetMaterial(0, &unique, &count));

    // 23 / 5 allows 4 rounds and 9 / 3 allows 3. The scarcer material decides, and 3 rounds of 2
    // pieces make 6.
    const cltItemInfo::CarriedItem carried[] = { { 11, 23 }, { 12, 9 } };
    const auto list = items.ListMakeableItems({}, carried);
    ASSERT_THAT(list, SizeIs(1));
    EXPECT_EQ(list[0].count, 6) << "three times the yield";
}

TEST_F(ItemTables, CollectionPlacesOfTwoItemsClash)
{
    // Writes value and slot in the reverse order of the parameters.
    const auto cap = [](int32_t unique, int32_t slot, int32_t value)
    { return Format(u"%d\t\tRARE\t1\t\t0\t%d\t%d\t0\r\n", unique, value, slot); };
    Add(u"ItemTypeCap", u"1\t\t1\tcap\r\n2\t\t1\tcap\r\n3\t\t1\tcap\r\n");
    const std::u16string lang = u"LANG/" + std::u16string(GetLanguageFolder()) + u"/Item/";
    // Caps 1 and 2 share value 8 and quality but have different slots, and that is the clash. Cap
    // 3 has a slot out of range, so it gets no dictionary value.
    folder.InstallWide(
        lang + u"ItemTypeCap.ndt", u"//\r\n<data>\r\n\r\n" + cap(1, 5, 8) + cap(2, 6, 8) + cap(3, 1280, 9) + u"<end>");
    folder.InstallWide(lang + u"ItemNationInfo.ndt", u"//\r\n<data>\r\n\r\n<end>");
    Load();
    // Taken from world again because Load hands out a const reference.
    auto& items = *world.pclItemManager;
    EXPECT_EQ(items.GetDictionaryValue(1), 8);
    EXPECT_EQ(items.GetDictionaryValue(3), -1);
    ASSERT_TRUE(items.FindDictionaryEntry(ItemClass::Cap, 8, 2));
    // Of two items in one place the first keeps it.
    EXPECT_EQ(items.FindDictionaryEntry(ItemClass::Cap, 8, 2)->unique, 1);
    ASSERT_TRUE(items.FindDictionaryEntry(ItemClass::Cap, 8, 0)) << "whatever its quality";
    EXPECT_EQ(items.FindDictionaryEntry(ItemClass::Cap, 8, 1), nullptr) << "the place has no plain one";
    EXPECT_EQ(items.FindDictionaryEntry(ItemClass::Cap, 8, 4), nullptr);
    std::vector<std::u16string> texts;
    for (const auto& prompt : prompts.Shown())
        texts.push_back(prompt.text);
    // The clash is told twice, once from the side of each item.
    EXPECT_THAT(texts, ElementsAre(u"CapItemGrade Overlap Type 21\nUnique 2 Unique 1",
                           u"CapItemGrade Overlap Type 21\nUnique 1 Unique 2"));
}

TEST_F(ItemTables, MadeItemsFollowTheirClass)
{
    Add(u"ItemTypeWeapon", Weapon(101, u"SWORD", 40, 100));
    Add(u"ItemTypeCap", u"102\t\t1\tcap\r\n");
    const auto& items = Load();
    world.SetCurDateTime(PackedTime::Make(25, 1, 1, 0));
    cltItem item;
    ASSERT_TRUE(items.MakeItem({ 101 }, 9, 48, &item));
    EXPECT_EQ(item.grade, 9);
    EXPECT_EQ(item.period.hours, 48);
    EXPECT_EQ(item.durability, 40);
    // The same object is made again, so nothing of the first item may remain. A period of -1 is
    // stored as 0 hours, and at grade 15 the maximum durability is 0.
    ASSERT_TRUE(items.MakeItem({ 101 }, 15, -1, &item));
    EXPECT_EQ(item.maxDurability, 0);
    EXPECT_EQ(item.period.hours, 0);
    EXPECT_FALSE(items.MakeItem({ 7 }, 5, 0, &item));
    EXPECT_FALSE(items.MakeItem({ 101 }, 5, 0, nullptr));
}
