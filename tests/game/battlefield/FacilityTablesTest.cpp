// The tables of battlefields and houses, as start-up reads them.
#include "demo/DemoPart.h"
#include "game/battlefield/BFRateTables.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/housing/cltHousingMovingInfo.h"
#include "game/housing/cltHousingSofumInfo.h"
#include "tests/game/ModelWorld.h"

#include <gtest/gtest.h>

#include <vector>

namespace
{
    // Writes the common demo tables and those for battlefields, housing and furniture, then lets
    // the world read them in its normal start. The parts must be written before Init, and the
    // tests only look at what was loaded.
    class FacilityTables : public testing::Test
    {
    protected:
        FacilityTables()
        {
            std::vector<std::string_view> parts(std::begin(kDemoTables), std::end(kDemoTables));
            parts.insert(parts.end(), { "Battlefields", "Housing", "Furniture" });
            EXPECT_TRUE(WriteDemoParts(parts));
            world.CheckEdition();
            world.Init();
        }

        TestFolder folder;
        platform::ScriptedPrompts prompts;
        ModelWorld world;
    };
}

TEST_F(FacilityTables, OfBattlefields)
{
    BattlefieldData& data = world.GetBattlefieldData();
    // Reading the tables must not have raised any message.
    EXPECT_TRUE(prompts.Shown().empty());
    const BFObjectInfo& keep = *data.GetObjectInfo(FindObjectKindIndex(u"OBJ_KEEP"));
    EXPECT_EQ(keep.kind, 1);
    EXPECT_EQ(keep.flags, bf::Building | bf::Main | bf::Upgrade);
    EXPECT_TRUE(keep.column17);
    EXPECT_EQ(keep.column24, 1) << "at least one";
    EXPECT_EQ(keep.column26, 2) << "at least two";
    // A kind without a row still has an entry, with kind 0. Only an index beyond the table, such
    // as kObjectKinds itself, gives null.
    EXPECT_EQ(data.GetObjectInfo(3)->kind, 0) << "not in the index";
    EXPECT_FALSE(data.GetObjectInfo(BattlefieldData::kObjectKinds));

    ASSERT_TRUE(data.GetProduct(0));
    EXPECT_EQ(data.GetProduct(0)->charKind, 101);
    ASSERT_TRUE(data.GetProduct(1));
    // Products are numbered without gaps: a row that is switched off takes no index, so the one
    // after it moves up to 1 and index 2 is empty.
    EXPECT_EQ(data.GetProduct(1)->charKind, 352) << "the row between is switched off";
    EXPECT_FALSE(data.GetProduct(2));
    EXPECT_EQ(data.FindHall(5)->roomKind, bf::Guild);
    EXPECT_EQ(data.FindHall(6)->roomKind, bf::Raid) << "what has no known room";

    int32_t cost = 0;
    EXPECT_TRUE(data.GetUsePointCost(3, 2, cost));
    EXPECT_EQ(cost, 140);
    // A row that is not in the table is reported by the return value, so the cost must not be used
    // without checking it.
    EXPECT_FALSE(data.GetUsePointCost(4, 0, cost));

    ASSERT_EQ(data.GetUpgradeTable(1).size(), 2U) << "no level above five";
    // -1 stands for no requirement; the next level needs the upgrade named below.
    EXPECT_EQ(data.GetUpgrade(1, 0)->needKinds[0], -1);
    EXPECT_EQ(data.GetUpgrade(1, 1)->needKinds[0], bf::FindUpgradeKind(u"DEFENCEUP_FAC"));
    EXPECT_EQ(data.GetUpgrade(1, 1)->targetJobs, 3U);
    EXPECT_TRUE(data.GetUpgradeTable(2).empty());
    EXPECT_EQ(GetUnitRevision(1, 0), -5) << "of life";
}

TEST_F(FacilityTables, OfHouses)
{
    const cltHousingSofumInfo& furniture = world.GetHousingSofumInfo();
    EXPECT_EQ(furniture.FindSofumKindByItem({ 405 }), 405);
    // The second part of the item's id counts too: the same 405 with a 1 there is a different item
    // and finds nothing.
    EXPECT_EQ(furniture.FindSofumKindByItem({ 405, 1 }), -1);
    EXPECT_EQ(furniture.FindListEntryById(402)->placement, SofumKind::Floor);
    EXPECT_EQ(furniture.FindByDecoration(7005)->storage, SofumKind::Other);

    const cltHousingMovingInfo& moving = world.GetHousingMovingInfo();
    EXPECT_EQ(moving.FindMovingStones(HouseType::House, HouseType::Mansion).count, 3);
    // Moves go upwards only. For the way back the answer is a count of 0, not a failure.
    EXPECT_EQ(moving.FindMovingStones(HouseType::Mansion, HouseType::House).count, 0);
    EXPECT_EQ(moving.ListMovingTargets(HouseType::House).size(), 1U) << "the manor";
}
