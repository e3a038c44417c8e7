/*
 * Checks what the map manager makes of a few map and gate rows, and how it finds ways between
 * maps. The fixture installs the tables, loads the map types and then calls Init, which reads maps
 * and gates together. Look-ups hand back maps and cells through reference arguments and report
 * success as a bool. The time gates are tested apart, without tables.
 */
#include "core/Format.h"
#include "core/Geometry.h"
#include "game/common/cltCommonLogic.h"
#include "game/town/cltVillageManager.h"
#include "game/world/MapTypes.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapManager.h"
#include "platform/Prompt.h"
#include "tests/TestFolder.h"
#include "tests/game/ModelWorld.h"
#include "tests/game/world/MapRow.h"

#include <gtest/gtest.h>

namespace
{
    // Every gate made here starts at cell 10, 11 and ends at 20, 21. In the row a dungeon stands
    // right after the map it belongs with, so the arguments go in as from, fromDungeon, to,
    // toDungeon, unlike the parameters.
    std::u16string GateRow(int32_t id, int32_t from, int32_t to, int32_t toDungeon = 0, int32_t fromDungeon = 0)
    {
        return Format(
            u"%d\t1\t9\t%d\t%d\t10\t11\t%d\t%d\t20\t21\t0\tALL\t90\tFALSE\t0\t0\tFALSE\tNULL\tFALSE\tTOP\tSRC\t0\tFALSE\r\n",
            id, from, fromDungeon, to, toDungeon);
    }

    class MapManagerTest : public testing::Test
    {
    protected:
        MapManagerTest()
        {
            folder.InstallWide(u"NMap\\MapTypeIndex.ndt", u"//\r\n[MAPTYPE_INDEX]\r\nMAP_TYPE_A\talpha\t3\r\n");
            // Map 1 has parent 2, recommended level 8 and a link to map 2. Map 4 links to 0, and
            // maps 2 and 3 keep the default link of -1.
            folder.InstallWide(u"NMap\\MapInfo.ndt",
                u"//\r\n<data>\r\nheadings\r\n" + MapRow(u"1\t1\tx\talpha\t0\tNowhere\t2\t5\t8\t0", u"PARTY", 2) +
                    MapRow(u"2\t1\tx\tNULL\t0\tNowhere\t0\t0\t0\t1") +
                    MapRow(u"3\t1\tx\tunknown\t0\tNowhere\t0\t0\t0\t1") +
                    MapRow(u"4\t1\tx\tNULL\t0\tNowhere\t0\t0\t0\t1", u"NULL", 0) +
                    MapRow(u"9999\t1\tx\talpha\t0\tNowhere\t0\t0\t0\t1") + u"<end>\r\n");
            folder.InstallWide(u"NMap\\GateInfo.ndt", u"//\r\n<data>\r\nheadings\r\n" + GateRow(5, 1, 2) +
                                                          GateRow(5, 2, 1) + GateRow(6, 2, 0, 7) +
                                                          GateRow(70000, 1, 2) + u"<end>\r\n");
            // Map rows name their type by a word, so the types have to be known before Init reads
            // the maps; a word not found leaves the map undefined, as map 3 shows.
            LoadMapTypes();
            maps.Init();
        }

        TestFolder folder;
        platform::ScriptedPrompts prompts;
        ModelWorld world;
        cltVillageManager villages;
        // Keeps a pointer to the villages, so they must be declared before it: they are then built
        // earlier and destroyed later.
        cltMapManager maps{ &villages };
    };
}

TEST_F(MapManagerTest, KeepsWhatTheTableSays)
{
    EXPECT_EQ(maps.GetMapType(1), 3);
    EXPECT_EQ(maps.GetRecommendedLevel(1), 8);
    EXPECT_EQ(maps.GetAccessKind(1), kAccessParty);
    // MapRow puts 7 into this column of every row, so maps 1 and 2 are of one dungeon kind and the
    // lowest number answers for both.
    EXPECT_EQ(maps.GetFirstMapOfIndunKind(7), 1);
    EXPECT_EQ(maps.GetFirstAlike(2), 1) << "another company's";
    EXPECT_EQ(maps.GetFirstAlike(44), 44) << "no dungeon";
    EXPECT_EQ(maps.GetMapGroup(1), 0);
    EXPECT_TRUE(maps.HasMapFlag(1, MapFlag(0x200)));
    EXPECT_FALSE(maps.HasMapFlag(1, MapFlag(0x2 | 0x100)));
    EXPECT_TRUE(maps.IsDefinedMap(2));  // a map without files
    EXPECT_FALSE(maps.IsDefinedMap(3)); // its type is unknown

    // The argument is replaced by the linked map on success: 1 becomes 2. Map 2 has the link -1,
    // so the second call fails.
    int32_t map = 1;
    EXPECT_TRUE(maps.ResolveLinkedMap(map));
    EXPECT_EQ(map, 2);
    EXPECT_FALSE(maps.ResolveLinkedMap(map));
    map = 4;
    EXPECT_FALSE(maps.ResolveLinkedMap(map)) << "0 is no map";
    EXPECT_TRUE(maps.AreAlike(1, 2));
    EXPECT_FALSE(maps.AreAlike(1, 44));
    for (const int32_t outside : { -1, cltMapManager::kMaps })
    {
        EXPECT_EQ(maps.GetMapName(outside), nullptr);
        EXPECT_EQ(maps.GetMapVillage(outside), -1);
        EXPECT_FALSE(maps.SetCurrentMap(outside));
    }
}

TEST_F(MapManagerTest, FindsWaysThroughGates)
{
    const cltGateManager& gates = maps.GetGateManager();
    EXPECT_EQ(gates.GetGates()[5].source.map, 1); // the second of the same number is refused

    int32_t map = 0, x = 0, y = 0;
    // Gate 5 leads from map 1 to 2, so its far end is the target. No gate leads to map 33.
    EXPECT_TRUE(gates.GetTravelTarget(2, x, y, 0));
    EXPECT_EQ(Point({ x, y }), Point({ 20, 21 }));
    EXPECT_FALSE(gates.GetTravelTarget(33, x, y, 0));
    EXPECT_TRUE(gates.FindDungeonEntrance(7, map, x, y));
    EXPECT_EQ(map, 2);

    EXPECT_TRUE(maps.FindReturnPosition(2, 44, map, x, y)); // one itself
    EXPECT_EQ(map, 2);
    // The row that led from 2 to 1 was refused for its repeated number. The way found is gate 6,
    // from map 2 into dungeon 7. Its cell is 10, 11 in the table, and the result lies one further
    // on both axes.
    EXPECT_TRUE(maps.FindGateCellBetween(2, 1, x, y)); // map 1 is the dungeon's first
    EXPECT_EQ(Point({ x, y }), Point({ 11, 12 }));
}

TEST_F(MapManagerTest, ADungeonWithoutAParentIsLeftByItsOwnGate)
{
    // Both tables are replaced and Init runs again, since the fixture has already loaded the
    // earlier ones. Map 1 now has parent -1, and gate 8 starts from dungeon 7 instead of a map, so
    // the way out comes from the gate's target.
    folder.InstallWide(u"NMap\\MapInfo.ndt",
        u"//\r\n<data>\r\nheadings\r\n" + MapRow(u"1\t1\tx\talpha\t0\tNowhere\t-1\t5\t8\t0") + u"<end>\r\n");
    folder.InstallWide(u"NMap\\GateInfo.ndt", u"//\r\n<data>\r\nheadings\r\n" + GateRow(8, 0, 2, 0, 7) + u"<end>\r\n");
    maps.Init();
    int32_t map = 0, x = 0, y = 0;
    EXPECT_TRUE(maps.FindReturnPosition(1, 0, map, x, y));
    EXPECT_EQ(map, 2);
    EXPECT_EQ(Point({ x, y }), Point({ 20, 21 }));
}

TEST(TimeGates, MayCrossMidnight)
{
    // Both end hours are open: 8 to 10 includes 10 but not 11. When the first hour is greater than
    // the last, the span wraps: with 22 to 3, hour 23 is past the start, 2 is before the end, and
    // 12 is neither.
    const struct
    {
        int32_t first, last, hour;
        bool open;
    } cases[] = {
        { 22, 3, 23, true },
        { 22, 3, 2, true },
        { 22, 3, 12, false },
        { 8, 10, 10, true },
        { 8, 10, 11, false },
    };
    for (const auto& c : cases)
        EXPECT_EQ(cltTimeGateManager::IsOpenAt({ .firstHour = c.first, .lastHour = c.last }, c.hour), c.open) << c.hour;
}
