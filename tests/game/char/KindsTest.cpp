/*
 * Writes small tables of kinds, magic and defenders' dress into a test folder and checks what the
 * loaders make of them: which row wins, which faults are told and what can still be used after
 * one. The fixture first writes the demo's tables and loads its texts and indexes, because the
 * rows name kinds and attack types by key. Each test then saves rows of its own and loads the
 * manager it looks at. What the loaders complain about lands in prompts, so the number of prompts
 * shows whether a table was accepted.
 */
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/MagicIndex.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battle/cltBulletKindInfo.h"
#include "game/char/KindIndexHash.h"
#include "game/char/cltKindInfoSet.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/item/DefenceGroupItemList.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

using demo::TableRow;
using testing::SizeIs;

// The demo world's words, with tables of kinds and magic of the test's own.
class Kinds : public testing::Test
{
protected:
    Kinds()
    {
        EXPECT_TRUE(WriteDemoParts(kDemoTables));
        world.CheckEdition();
        LoadTextTables();
        LoadKindIndexes();
        LoadAttackTypeIndexes();
        LoadBulletIndex();
        world.pclAttackTypeInfoManager = MakeOwned<cltAttackTypeInfoManager>();
    }

    // A complete row with plain values. Tests change it by setting cells again, so a later Set has
    // to win over the one made here, as with cells 6 and 64 in the test of wrong cells.
    static TableRow Kind(const char16_t* code, const char16_t* language, int32_t nameText)
    {
        return TableRow(101)
            .Fill({ 7, 8, 9, 10, 11, 12, 14, 16, 18, 20, 44, 63, 70, 73 }, u"NULL")
            .Fill({ 57, 58, 59, 60, 61, 62, 101 }, u"")
            .Set(1, code)
            .Set(3, nameText)
            .Set(4, language)
            .Set(6, u"AT_SWORD")
            .Set(64, u"MOVE");
    }
    // Puts a new set in place of the last one, so use the reference returned by the latest call.
    // The result is dereferenced unchecked: the key must name a kind that the set holds.
    const cltKindInfo& Load(const char16_t* key, std::u16string_view rows)
    {
        demo::SaveRows(u"CharInfo/CharAttackInfo.ndt", u"-", rows);
        world.pclKindInfoSet = MakeOwned<cltKindInfoSet>();
        return *world.pclKindInfoSet->GetKindInfo(KindIndexHash::FindIndex(key));
    }

    static TableRow Magic(const char16_t* key, int32_t grade, int32_t power)
    {
        return TableRow(98)
            .Fill({ 15, 51, 62, 69, 74, 82 }, u"NULL")
            .Set(1, key)
            .Set(4, grade)
            .Set(8, u"ACTIVE")
            .Set(9, u"CTGRY_FLAME")
            .Set(10, u"ENEMY")
            .Set(11, u"AT_REACH_0")
            .Set(12, u"AT_GRID_ONE")
            .Set(17, power);
    }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
};

TEST_F(Kinds, TheRowOfTheOwnLanguageStands)
{
    // The row for eng must win over the one for ALL whichever comes first, so the level is 7 and
    // not 9. The kor rows around them are passed over without a message.
    for (const bool ownFirst : { false, true })
    {
        const std::u16string own = Kind(u"FOXF1", u"eng", 21).Set(43, 7).Text();
        const std::u16string all = Kind(u"FOXF1", u"ALL", 22).Set(43, 9).Text();
        const std::u16string other = Kind(u"FOXF1", u"kor", 23).Text();
        const cltKindInfo& fox = Load(u"KIND_FOXF1", other + (ownFirst ? own + all : all + own) + other);
        EXPECT_EQ(fox.GetLevel(), 7);
        EXPECT_EQ(std::u16string(world.pclKindInfoSet->GetKindName(301)), u"Fox");
    }
    EXPECT_THAT(prompts.Shown(), SizeIs(0));
}

TEST_F(Kinds, WrongCellsAreToldAndTheRestStands)
{
    // An unknown code, an unknown attack type and a misspelt flag are told, one message each. The
    // bad flag costs only itself: HERO and SOL are taken in spite of the blanks around them. MOVE
    // is missing because the cell was set anew.
    const cltKindInfo& fox = Load(u"KIND_FOXF1",
        Kind(u"NOBODY", u"ALL", 1).Text() + Kind(u"WOLFF1", u"ALL", 22).Set(6, u"AT_NOTHING").Set(43, 5).Text() +
            Kind(u"FOXF1", u"ALL", 21).Set(64, u" HERO + SOL +MISSPELT").Set(65, -3).Set(71, 25).Set(43, 3).Text());
    EXPECT_THAT(prompts.Shown(), SizeIs(3));
    EXPECT_EQ(fox.GetLevel(), 3);
    EXPECT_TRUE(fox.HasAtbFlag(KindFlag::HERO) && fox.HasAtbFlag(KindFlag::SOL) && !fox.HasAtbFlag(KindFlag::MOVE));
    EXPECT_EQ(fox.GetBfMoveRange(), 5);
    EXPECT_EQ(fox.GetCellWidth(), 10);
    EXPECT_EQ(std::u16string(world.pclKindInfoSet->GetKindName(302)), u"Wolf") << "renamed before the fault was seen";
}

TEST_F(Kinds, TablesNameThemByCodeOrWholeKey)
{
    for (const char16_t* const name : { u"FOXF1", u"KIND_FOXF1" })
    {
        EXPECT_EQ(Load(u"KIND_FOXF1", Kind(name, u"ALL", 21).Set(43, 3).Text()).GetLevel(), 3);
        EXPECT_EQ(world.pclKindInfoSet->FindKindIndexByWideCode(name), 301);
    }
    // An unknown kind gives 0, whereas FindMagicIndex answers -1 for a name it does not find.
    EXPECT_EQ(world.pclKindInfoSet->FindKindIndexByCode("KIND_NOBODY"), 0);
}

TEST_F(Kinds, GradesThatMagicLacksRepeatTheOneBefore)
{
    constexpr const char16_t* kKey = u"MAGIC_FIREBALL1";
    // The table has grades 0 and 3 only. The gaps are filled from below, so 1 and 2 get 10 and all
    // from 4 to 9 get 40. After that the edition's rows replace single grades: 0 becomes 11 and 4
    // becomes 99, while their neighbours keep what they had. The PVP table is asked with battle 1
    // and gives 44 for grade 3.
    demo::SaveRows(u"Magic/Magic.ndt", u"-",
        Magic(kKey, 0, 10).Set(51, u"WPNTYPE_SWD+WPNTYPE_BOW").Text() + Magic(kKey, 3, 40).Text());
    demo::SaveRows(u"Magic/MagicPVP.ndt", u"-", Magic(kKey, 3, 44).Text());
    demo::SaveRows(
        LanguagePath(u"Magic/Magic.ndt"), u"-", Magic(kKey, 0, 11).Set(5, u"").Text() + Magic(kKey, 4, 99).Text());
    CMagicMgr magics;
    magics.LoadMagicData(false);
    EXPECT_THAT(prompts.Shown(), SizeIs(0));

    const int32_t fireball = FindMagicIndex(kKey);
    const auto power = [&](int32_t grade, int32_t battle = 0)
    { return magics.GetAttribute(fireball, grade, battle)->powerBase; };
    EXPECT_EQ(power(0), 11) << "the edition's own value";
    EXPECT_EQ(power(2), 10) << "filled before the edition's values came";
    EXPECT_EQ(power(4), 99);
    EXPECT_EQ(power(9), 40) << "the table's last, not the edition's";
    EXPECT_EQ(power(3, 1), 44);
    // Grade 9 still has an answer and grade 10 has none. Magic 1119, one above
    // MAGIC_ANGELEXIONDECO1, gives null as well.
    EXPECT_EQ(magics.GetAttribute(fireball, 10), nullptr);
    EXPECT_EQ(magics.GetAttribute(1119, 0), nullptr);
    EXPECT_EQ(FindMagicIndex(u"NULL"), -1);
    EXPECT_EQ(FindMagicIndex(u"MAGIC_ANGELEXIONDECO1"), 1118);
}

TEST_F(Kinds, MagicThatStandsTwiceEndsTheTable)
{
    // The second row repeats magic and grade of the first, which ends the reading: 10 stays, and
    // MAGIC_RAIN behind it is not reached. Its attribute can still be asked for, but is an empty
    // record with magic 0.
    demo::SaveRows(u"Magic/Magic.ndt", u"-",
        Magic(u"MAGIC_FIREBALL1", 0, 10).Text() + Magic(u"MAGIC_FIREBALL1", 0, 20).Text() +
            Magic(u"MAGIC_RAIN", 0, 30).Text());
    CMagicMgr magics;
    magics.LoadMagicData(false);
    ASSERT_THAT(prompts.Shown(), SizeIs(1));
    EXPECT_EQ(prompts.Shown()[0].text, u"Magic Kind Overlap:MAGIC_FIREBALL1");
    EXPECT_EQ(magics.GetAttribute(FindMagicIndex(u"MAGIC_FIREBALL1"), 0)->powerBase, 10);
    EXPECT_EQ(magics.GetAttribute(FindMagicIndex(u"MAGIC_RAIN"), 0)->magic, 0);
}

TEST_F(Kinds, MagicIsShownInOneOfAHundredPlaces)
{
    demo::SaveRows(u"Magic/MagicThunderInfo.ndt", u"-", u"");
    CMagicMgr magics;
    magics.LoadMagicData(false);
    MagicStartInfo start;
    start.magic = FindMagicIndex(u"MAGIC_FIREBALL1");
    // Places are given from 0 upwards, and when all are taken the answer is -1.
    for (int32_t slot = 0; slot < CMagicMgr::kMaxObjects; slot++)
        EXPECT_EQ(magics.CreateMagic(start, false, false), slot);
    EXPECT_EQ(magics.CreateMagic(start, false, false), -1);
    magics.Action(); // without figures they land unseen
    EXPECT_EQ(magics.CreateMagic(start, false, false), 0);
    // Cleared so that there is surely room, and the -1 below comes from the magic number alone.
    magics.ClearMagicObjects();
    start.magic = 1119;
    EXPECT_EQ(magics.CreateMagic(start, false, false), -1);
}

TEST_F(Kinds, DefendersAreDressedByTheirHeroAndTheirWayOfFighting)
{
    // Gives the two heroes the numbers 7 and 8, by which the list is asked below. The indexes are
    // read again before the list is built, or these numbers would not be known.
    demo::SaveTable(u"CharInfo\\CharKindInfo.ndt",
        u"// kinds\r\n[CHARKIND_INFO]\r\nKIND_KESTROSTF2\t7\t0\t0\r\nKIND_SUPERHEROFBOW2\t8\t0\t0\r\n");
    LoadKindIndexes();
    demo::SaveRows(u"CharInfo/DefenceGroupItemList.ndt", u"-",
        u"0\tJT_RANGE\t1\t2\t3\t4\t5\t0\r\n1\tJT_MAGIC\t11\t0\t0\t0\t0\t0\r\n"
        u"1\tJT_MAGIC\t12\t0\t0\t0\t0\t0\r\n2\tJT_OTHER\t21\t0\t0\t0\t0\t0\r\n9\tJT_BOMB\t91\t0\t0\t0\t0\t0\r\n");
    const DefenceGroupItemList items;
    // The first cell of a row is the group, and the index after GetForKind is the way of fighting:
    // JT_RANGE lies at 2, JT_MAGIC at 3, JT_OTHER at 0. Kind 7 is dressed from group 1, kind 8
    // from group 2 and kind 1 from group 0. A way without a row stays 0.
    EXPECT_EQ(items.GetForKind(1)[2].boots, 5);
    EXPECT_EQ(items.GetForKind(7)[3].helmet, 12); // the later row
    EXPECT_EQ(items.GetForKind(8)[0].helmet, 21);
    EXPECT_EQ(items.GetForKind(8)[4].helmet, 0);
}
