/*
 * Checks the tables that ShapePartTables and cltItemEffectManager read from installed files when
 * they are made. Rows can be found by id or by position, and the answers for unknown ids and
 * places outside a table are part of what callers rely on. Effects are reached in two steps, from
 * item type and level to a number, and from that number to the effect.
 */
#include "platform/Prompt.h"
#include "present/ShapePartTables.h"
#include "present/cltItemEffectManager.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

TEST(ShapePartTables, TheFirstRowOfAnIdCountsAndTenFit)
{
    TestFolder folder;
    platform::ScriptedPrompts prompts;
    // Two rows share the id 5, and nine more follow, eleven in all. The table takes ten, and the
    // one left over brings up a single box.
    std::u16string heads = u"//\r\n<data>\r\nId\tName\tCode\tValue\r\n5\t1\tFIRST\t0\r\n5\t1\tSECOND\t0\r\n";
    for (int i = 0; i < 9; i++)
        heads += u"9\t1\tMORE\t3\r\n";
    folder.InstallWide(u"Item/ShapeHeadPart.ndt", heads + u"<end>\r\n");
    folder.InstallWide(
        u"Item/ShapeHairMap.ndt", u"//\r\n<data>\r\nId\tName\tCode\tValue\r\n2\t1\tRED\t77\r\n<end>\r\n");
    const ShapePartTables tables;
    EXPECT_STREQ(tables.GetHeadCode(5), "FIRST");
    EXPECT_EQ(tables.GetHeadCode(1), nullptr);
    EXPECT_EQ(tables.CountEntries(kHeads), 10);
    EXPECT_EQ(prompts.Shown().size(), 1u);
    // The second row of id 5 is kept and can be reached by position. A search by id stops at the
    // first.
    EXPECT_STREQ(tables.GetEntry(kHeads, 1)->code, "SECOND");
    EXPECT_EQ(tables.GetEntry(kHeads, 10), nullptr);
    EXPECT_EQ(tables.GetEntry(4, 0), nullptr);
    char code[32] = "as before";
    // An unknown id gives 0 and leaves the caller's buffer as it was, so the result has to be
    // checked before the code is used.
    EXPECT_EQ(tables.GetHairMapCode(3, code), 0);
    EXPECT_STREQ(code, "as before");
    EXPECT_EQ(tables.GetHairMapCode(2, code), 77);
    EXPECT_STREQ(code, "RED");
}

TEST(cltItemEffectManager, LevelFiveBeginsToGlow)
{
    TestFolder folder;
    // Level 5 reads the row numbered 0, with one column for each type. The next row is numbered
    // 40, so level 6 finds nothing there: the number counts, not the order.
    folder.InstallWide(u"Item/WeaponEffectRankInfo.ndt",
        u"//\r\n<data>\r\nheadings\r\n0\tEV_WPN_SWD1\tNULL\tEV_WPN_AXE2\r\n40\tEV_WPN_SWD4\r\n<end>\r\n");
    const cltItemEffectManager effects;
    // The answer is -1 for levels 4 and 17 and for type 8. It is 0 where the table says NULL or
    // has no entry, as for types 2 and 9.
    const struct
    {
        int32_t type, level, effect;
    } cases[] = {
        { 1, 5, 44 },
        { 1, 4, -1 },
        { 1, 6, 0 },
        { 1, 17, -1 },
        { 2, 5, 0 },
        { 3, 5, 13 },
        { 8, 5, -1 },
        { 9, 5, 0 },
    };
    for (const auto& c : cases)
        EXPECT_EQ(effects.GetEffectForRank(ItemClass(c.type), c.level), c.effect) << c.type << " " << c.level;
    // The 0 that stands for no entry leads to no effect, so callers need to check the pointer.
    EXPECT_EQ(effects.GetEffect(0), nullptr);
    ASSERT_TRUE(effects.GetEffect(44));
    EXPECT_EQ(effects.GetEffect(44)->key, "ITEM|WPN_SWD1");
    EXPECT_EQ(effects.GetEffect(62), nullptr);
    EXPECT_EQ(effects.FindEffectByName(u"ITEMSET_ARMOR")->node, "BODYDM1");
}
