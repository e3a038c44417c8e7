// Each wide table, read from one row in which no two numbers are alike: what comes from the column beside its own
// shows.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/MagicIndex.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battle/cltBulletKindInfo.h"
#include "game/char/KindIndexHash.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltKindInfoSet.h"
#include "game/common/Texts.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/item/cltItemManagerClient.h"
#include "game/town/cltVillageManager.h"
#include "game/world/MapTypes.h"
#include "game/world/cltMapManager.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

using demo::TableRow;

// Prepares what the tables refer to by name, such as kinds, attack types and bullets, from the
// demo tables. Each test then overwrites one table with its own row, loads it through the manager
// concerned and compares figures.
class TellingRows : public testing::Test
{
protected:
    TellingRows()
    {
        // The tables are written first because the calls below read them. ASSERT_TRUE cannot be
        // used in a constructor, since it returns a value from it.
        EXPECT_TRUE(WriteDemoParts(kDemoTables));
        world.CheckEdition();
        LoadTextTables();
        LoadKindIndexes();
        LoadAttackTypeIndexes();
        LoadBulletIndex();
        world.pclAttackTypeInfoManager = MakeOwned<cltAttackTypeInfoManager>();
    }

    // A figure names its column: 127 can only come from column 27. Columns count from 1. Tests
    // replace the columns that need words, flags or small numbers, and these then lose their
    // telling value.
    static TableRow Numbered(int32_t columns) // 101, 102, 103 …
    {
        TableRow row(columns);
        for (int32_t column = 1; column <= columns; column++)
            row.Set(column, 100 + column);
        return row;
    }

    struct Figure
    {
        const char* what;
        int64_t is;
        int64_t expected;
    };
    // EXPECT_EQ goes on after a mismatch, so one run names all figures that are wrong.
    static void Check(std::initializer_list<Figure> figures)
    {
        for (const auto& [what, is, expected] : figures)
            EXPECT_EQ(is, expected) << what;
    }

    // Members are destroyed in reverse order: the world goes before the folder its tables lie in.
    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
};

TEST_F(TellingRows, AKind)
{
    // Columns read as names get words the game knows, those without use here get NULL or nothing.
    // The kind is written without its prefix: FOXF1 is found as KIND_FOXF1.
    demo::SaveRows(u"CharInfo/CharAttackInfo.ndt", u"-",
        Numbered(101)
            .Fill({ 9, 10, 12, 14, 16, 18, 20, 63, 70, 73 }, u"NULL")
            .Fill({ 57, 58, 59, 60, 61, 62, 101 }, u"")
            .Set(1, u"FOXF1")
            .Set(3, 21)
            .Set(4, u"ALL")
            .Set(6, u"AT_BOW")
            .Set(7, u"WPNTYPE_GUN")
            .Set(8, u"ESCAPE_HARD")
            .Set(11, u"SYN_DEVIL")
            .Set(44, u"JT_MELEE")
            .Set(45, 4)
            .Set(64, u"MOVE")
            .Set(71, 6)
            .Set(72, 7)
            .Text());
    world.pclKindInfoSet = MakeOwned<cltKindInfoSet>();
    const cltKindInfo& fox = *world.pclKindInfoSet->GetKindInfo(KindIndexHash::FindIndex(u"KIND_FOXF1"));
    // Words turn into numbers, as AT_BOW into 3; other figures are 100 plus their column. Vitality
    // comes before intelligence here, in columns 40 and 41, the reverse of the weapon table. The
    // duration is given in seconds: column 99 holds 199, which becomes 199'000 milliseconds.
    Check({ { "how it strikes", fox.GetAttackType(), 3 }, { "with what", int32_t(fox.GetWeaponType()), 5 },
        { "its class", int32_t(fox.GetAttackClass()), 1 }, { "what it is", int32_t(fox.GetSynType()), 8 },
        { "how it lets others go", fox.GetEscapeRateIndex(), 2 }, { "least damage", fox.GetMinDamage(), 127 },
        { "greatest damage", fox.GetMaxDamage(), 128 }, { "strength", fox.GetStat(0), 138 },
        { "dexterity", fox.GetStat(1), 139 }, { "vitality", fox.GetStat(2), 140 },
        { "intelligence", fox.GetStat(3), 141 }, { "experience", fox.GetDefExp(), 142 },
        { "level", fox.GetLevel(), 143 }, { "least energy", fox.GetMinPower(), 146 },
        { "greatest energy", fox.GetMaxPower(), 147 }, { "steps on a battlefield", fox.GetBfMoveRange(), 165 },
        { "least reach", fox.GetBfMinAttackRange(), 166 }, { "greatest reach", fox.GetBfAttackRange(), 167 },
        { "sight", fox.GetBfSightRange(), 168 }, { "width", fox.GetCellWidth(), 6 },
        { "depth", fox.GetCellHeight(), 7 }, { "milliseconds", fox.GetDurationMs(), 199'000 } });
}

TEST_F(TellingRows, AWeapon)
{
    demo::SaveRows(u"Item/Data/ItemTypeWeapon.ndt", u"-",
        Numbered(56)
            .Fill({ 2, 5, 50 }, u"")
            .Fill({ 13, 26, 32, 33, 48, 49 }, u"NULL")
            .Fill({ 9, 31, 45, 51 }, u"0")
            .Set(1, 101)
            .Set(4, u"SWORD")
            .Set(8, u"RARE")
            .Set(11, -1)
            .Set(30, 1)
            .Set(42, u"AT_BOW")
            .Text());
    world.pclItemManager = MakeOwned<cltItemManagerClient>();
    world.pclItemManager->LoadData();
    const cltItemInfo* const sword = world.pclItemManager->GetItemInfo({ 101 });
    ASSERT_TRUE(sword);
    cltItem item;
    // The durability is checked on an item made from the entry, not on the entry itself.
    ASSERT_TRUE(world.pclItemManager->MakeItem({ 101 }, 5, 0, &item));
    const auto value = [&](int32_t number) { return sword->GetEquipValue(number); };
    // Here intelligence, column 16, stands before vitality, column 17; copying the order of the
    // kinds would swap the two. The attack type comes from the word in column 42, so it is 3 and
    // not 142.
    Check({ { "picture", sword->GetIconFile(), 106 }, { "its place", sword->GetIconIndex(), 107 },
        { "price", sword->GetPrice(), 134 }, { "level", sword->GetLevel(), 135 },
        { "craft", sword->GetCraftSkillLevel(), 137 }, { "durability", item.maxDurability, 139 },
        { "least damage", value(equip::MinDamage), 140 }, { "greatest damage", value(equip::MaxDamage), 141 },
        { "strength", value(equip::Strength), 114 }, { "dexterity", value(equip::Dexterity), 115 },
        { "intelligence", value(equip::Intelligence), 116 }, { "vitality", value(equip::Vitality), 117 },
        { "how it strikes", value(equip::AttackType), 3 }, { "how far", value(equip::AttackRange), 143 },
        { "against magic", value(equip::MagicDefence), 146 }, { "skills", value(equip::SkillLevel), 147 } });
}

TEST_F(TellingRows, APieceOfFurniture)
{
    // The 500 of column 1 and the 2 of column 3 return as the pair by which the bed is looked up.
    demo::SaveRows(u"Item/Data/HouseItem/ItemTypeHouse_Bed.ndt", u"-",
        Numbered(43)
            .Fill({ 2, 6 }, u"")
            .Fill({ 11, 21, 23 }, u"NULL")
            .Fill({ 12, 14, 19 }, u"0")
            .Set(1, 500)
            .Set(3, 2)
            .Set(13, 1)
            .Text());
    world.pclItemManager = MakeOwned<cltItemManagerClient>();
    world.pclItemManager->LoadData();
    const cltItemInfo* const bed = world.pclItemManager->GetItemInfo({ 500, 2 });
    ASSERT_TRUE(bed);
    // The class values do not lie side by side: the first four come from columns 16, 4, 30 and 32,
    // the ninth from column 43.
    Check({ { "picture", bed->GetIconFile(), 109 }, { "its place", bed->GetIconIndex(), 110 },
        { "price", bed->GetPrice(), 115 }, { "craft", bed->GetCraftSkillLevel(), 117 },
        { "durability", bed->GetBaseItem().maxDurability, 120 }, { "first value", bed->GetClassValue(1), 116 },
        { "second value", bed->GetClassValue(2), 104 }, { "third value", bed->GetClassValue(3), 130 },
        { "fourth value", bed->GetClassValue(4), 132 }, { "last value", bed->GetClassValue(9), 143 } });
}

TEST_F(TellingRows, AMagic)
{
    demo::SaveRows(u"Magic/Magic.ndt", u"-",
        Numbered(98)
            .Fill({ 51, 69, 74, 82 }, u"NULL")
            .Fill({ 64, 77, 78, 84 }, u"FALSE")
            .Set(1, u"MAGIC_FIREBALL1")
            .Set(4, 0)
            .Set(8, u"ACTIVE")
            .Set(9, u"CTGRY_FLAME")
            .Set(10, u"HEAL")
            .Set(11, u"AT_REACH_1")
            .Set(12, u"AT_GRID_ONE")
            .Set(15, u"MAGIC_RAIN")
            .Set(62, u"MAGIC_LIGHTNING1")
            .Text());
    CMagicMgr magics;
    magics.LoadMagicData(false);
    const MagicAttribute& magic = *magics.GetAttribute(FindMagicIndex(u"MAGIC_FIREBALL1"), 0);
    // Level 11 is ten steps above the first, which tells a growth per level from a step that is
    // added once.
    constexpr int32_t level = 11;
    // Mana grows with each level after the first: column 60 plus ten times column 61, 160 + 1610 =
    // 1770. Power does the same with columns 17 and 18, while the level value adds column 14 just
    // once: 113 + 114 = 227. The greatest life stands before the least, in columns 66 and 67.
    Check({ { "highest level", magic.maxLevel, 105 }, { "whom it meets", magic.target, 19 },
        { "reach", magic.reach, 1 }, { "mana", magic.GetManaCost(level), 160 + 10 * 161 },
        { "level value", magic.GetLevelValue(level), 113 + 114 },
        { "power", magic.GetPowerValue(level, 0, 100, 0), 117 + 10 * 118 },
        { "what follows", magic.secondMagic, FindMagicIndex(u"MAGIC_RAIN") },
        { "what follows that", magic.thirdMagic, FindMagicIndex(u"MAGIC_LIGHTNING1") },
        { "the most life", magic.lifeMax, 166 }, { "the least life", magic.lifeMin, 167 } });
    // First column of each pair, with its step in the column after it. The order is that of the
    // growth numbers, not of the table: the last pair lies in columns 38 and 39, after those from
    // 90 to 93.
    constexpr int32_t firstColumns[] = { 26, 28, 30, 32, 34, 36, 40, 42, 90, 92, 38 };
    for (int32_t pair = 0; pair < int32_t(std::size(firstColumns)); pair++)
    {
        const int32_t base = 100 + firstColumns[pair], step = base + 1;
        // Only pair 0 grows with each level: 126 + 10 * 127 = 1396. The others add their step once
        // at level 11, as pair 1 does: 128 + 129 = 257.
        EXPECT_EQ(magic.GetGrowth(pair, level), base + (pair ? step : 10 * step)) << "pair " << pair;
    }
}

TEST_F(TellingRows, AMap)
{
    demo::SaveRows(u"NMap/MapInfo.ndt", u"-",
        Numbered(49)
            .Fill({ 3 }, u"")
            .Fill({ 21, 40, 41 }, u"NULL")
            .Fill({ 35, 36, 37, 42, 44 }, u"FALSE")
            .Set(1, 50)
            .Set(4, u"sample1")
            .Set(5, 0)
            .Set(6, u"Heartland")
            .Set(16, u"Sunny")
            .Set(38, 38)
            .Text());
    world.pclMapPosInfo = MakeOwned<cltMapPosInfoManager>();
    world.pclCharManager = MakeOwned<cltCharManager>();
    LoadMapTypes();
    // Declared before the map manager, which is given its address, and so destroyed after it.
    const cltVillageManager villages;
    cltMapManager maps(&villages);
    maps.Init();
    constexpr int32_t map = 50;
    // The battle map is looked up the other way round: 124, from column 24, must lead back to map
    // 50. The group is kept one lower than written, so the 38 in column 38 becomes 37.
    Check({ { "who is too strong", maps.GetLevelLimit(map), 108 },
        { "for whom it is", maps.GetRecommendedLevel(map), 109 }, { "where it lies", maps.GetParentMap(map), 107 },
        { "its dungeon", maps.GetIndunKind(map), 120 }, { "where one fights", maps.FindMapByBattleMap(124), map },
        { "music", maps.GetMusicSet(map), 131 }, { "music of fights", maps.GetBattleMusicSet(map), 143 },
        { "its group", maps.GetMapGroup(map), 37 } });
}
