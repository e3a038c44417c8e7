// Who stands where, and the squads of events, from their files.
#include "core/Format.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/MapWays.h"
#include "game/char/KindIndexHash.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltKindInfoSet.h"
#include "game/common/Texts.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/community/cltCorpsManager.h"
#include "game/dungeon/cltStrategyManager.h"
#include "game/event/cltEventCharManager.h"
#include "game/town/cltVillageManager.h"
#include "game/world/MapTypes.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltNPCManagerClient.h"
#include "platform/File.h"
#include "tests/game/ModelWorld.h"

#include <gtest/gtest.h>

// Writes the demo tables, then loads the kind indexes, the kind set and the squads of events, in
// that order. The groups member is built before any of this is on disk, so it has to be filled by
// a later call in the test.
class NPCGroups : public testing::Test
{
protected:
    NPCGroups()
    {
        EXPECT_TRUE(WriteDemoParts(kDemoTables));
        world.CheckEdition();
        LoadKindIndexes();
        world.pclKindInfoSet = MakeOwned<cltKindInfoSet>();
        world.pclEventCharTable = MakeOwned<cltEventCharManager>();
    }

    // map, group, its most, x, y, …, kind, name, number, captain, level
    static std::u16string Row(int32_t group, int32_t kind, int32_t country = 0, int32_t eventChar = 0)
    {
        // The x of a group is ten times its number, so a position shows which group was read:
        // group 9 stands at 90.
        return Format(u"1\t%d\t1\t%d\t20\t0\t1.5\t0\t0\t%d\t1\t1\t0\t%d\t0\t0\t0\t0\t0\t0\t%d\tname\t3\t0\t7\r\n",
            group, group * 10, eventChar, country, kind);
    }
    void Install(std::u16string_view rows)
    {
        demo::SaveTable(u"npcgroup/NPCGroupInfo.ndt", u"\r\n[NPCGroupFileData]\r\n" + std::u16string(rows));
    }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
    cltNPCManagerClient groups;
};

// The corps test below reaches the same two kinds through the codes FOXF1 and WOLFF1.
static constexpr int32_t kFox = 301, kWolf = 302;

TEST_F(NPCGroups, LinesOfOneNumberAreOneGroup)
{
    // A mask with every bit set except that of the own service area, which counts from 1: for area
    // 2 it clears bit 1. A country of 0, as in the other rows, does not restrict the group.
    const int32_t elsewhere = ~(1 << (world.GetServiceArea() - 1));
    Install(Row(7, kFox) + Row(7, kWolf) + Row(9, kWolf) + Row(11, kFox, elsewhere));
    // No other call comes between saving the file and the look-ups, so choosing the side is what
    // loads the groups.
    groups.SetSide(0);
    // Groups are placed from 1 in the order they appear, not under their numbers in the file: 7 is
    // at place 1 and 9 at place 2.
    ASSERT_TRUE(groups.GetGroup(0, 1));
    EXPECT_EQ(groups.GetGroup(0, 1)->members.size(), 2u);
    EXPECT_EQ(groups.GetGroup(0, 1)->radius, 1);
    EXPECT_EQ(groups.GetGroup(0, 2)->x, 90);
    EXPECT_FALSE(groups.GetGroup(0, 3)) << "of another country";
    // The wolf is in groups 7 and 9, which makes two positions. The next check counts kinds
    // instead, where the wolf of two groups counts once.
    EXPECT_EQ(groups.ListGroupPositionsWithKind(0, kWolf, 1, 10).size(), 2u);
    EXPECT_EQ(groups.ListKindsOnMap(0, 1, 10).size(), 2u);
}

TEST_F(NPCGroups, NumbersBeginAnewWithTheSecondSide)
{
    std::u16string rows;
    for (int32_t group = 1; group <= 10; group++)
        rows += Row(group, kFox);
    // After group 10 the numbers fall back to 1, and from there the rows belong to side 1. Without
    // that rule the two wolf rows would join groups 1 and 2 of side 0.
    Install(rows + Row(1, kWolf) + Row(2, kWolf));
    groups.LoadGroups(cltNPCManagerCommon::kBothSides, false);
    EXPECT_TRUE(groups.GetGroup(0, 10)->HasKind(kFox));
    EXPECT_FALSE(groups.GetGroup(0, 11));
    EXPECT_TRUE(groups.GetGroup(1, 2)->HasKind(kWolf));
}

TEST_F(NPCGroups, BothFilesKeepEverything)
{
    EXPECT_TRUE(platform::MakeFolders(u"npcgroup"));
    groups.NewGroup(0, 1);
    // Initialized from left to right, so the deleted group has the lower place and leaves a gap
    // before the one that is kept.
    const int32_t deleted = groups.NewGroup(1, 1), place = groups.NewGroup(1, 1);
    groups.DeleteGroup(1, deleted);
    NPCGroup& group = *groups.GetGroup(1, place);
    // One half is exact in binary, so it can be compared for equality after passing through text.
    group.look = 0.5f;
    group.minimapText = 12;
    group.AddMember({ .kind = kWolf, .count = 2, .level = 9, .notCaptain = 1 });
    EXPECT_FALSE(group.AddMember({ .kind = kWolf })) << "once is enough";
    // The same groups go through the binary file first and the table second. A new manager reads
    // them each time, so nothing can be left over from memory.
    for (const bool table : { false, true })
    {
        ASSERT_TRUE(table ? groups.ExportGroupFileNdt() : groups.WriteGroupFileDat());
        cltNPCManagerClient other;
        if (table)
            other.ReadGroupFileNdt(cltNPCManagerCommon::kBothSides, false);
        else
            other.ReadGroupFileDat(cltNPCManagerCommon::kBothSides, false);
        EXPECT_TRUE(other.GetGroup(0, 1));
        EXPECT_FALSE(other.GetGroup(0, 2)) << "nothing of one side comes to the other";
        // The binary file keeps the gap, so the group is still at its own place; from the table it
        // moves up into the deleted one's.
        const NPCGroup* const read = other.GetGroup(1, table ? deleted : place); // a table has no free places
        ASSERT_TRUE(read);
        EXPECT_EQ(read->look, 0.5f);
        EXPECT_EQ(read->minimapText, 12);
        EXPECT_EQ(read->members[0].level, 9);
        EXPECT_EQ(read->members[0].notCaptain, 1);
    }
}

TEST_F(NPCGroups, SquadsOfEventsComeBackFromTheirFile)
{
    cltEventCharManager& squads = world.GetEventCharTable();
    ASSERT_TRUE(squads.AddRecord("Wolves"));
    EventCharRecord& record = *squads.GetEventChar(1);
    record.captain = kWolf;
    // The flag is set by its name in small letters and looked up by its constant after reading,
    // which ties the two together.
    record.flags = cltEventCharManager::GetFlagByName("training");
    record.AddSlot({ .kind = kFox, .level = 12 });
    ASSERT_TRUE(squads.SaveFile(u"CharInfo/EventChar.dat"));

    // The constructor reads the file, so the squads must be saved before this line.
    cltEventCharManager read;
    ASSERT_TRUE(read.GetEventChar(1));
    EXPECT_EQ(read.GetEventChar(1)->captain, kWolf);
    EXPECT_EQ(read.GetEventChar(1)->slots[0].level, 12);
    EXPECT_EQ(read.GetRecordsWithFlag(EventCharFlag::Training), std::vector<int32_t>{ 1 });
    EXPECT_EQ(read.GetEventChar(1200), nullptr);

    // The row names the wolf and refers to squad 1. Loading adds the squad's fox to the group and
    // puts the captain first.
    Install(Row(1, kWolf, 0, 1));
    groups.LoadGroups(0, false);
    EXPECT_TRUE(groups.GetGroup(0, 1)->HasKind(kFox)) << "whom the event brings";
    EXPECT_EQ(groups.GetGroup(0, 1)->members[0].kind, kWolf) << "its captain stands for all";
}

TEST_F(NPCGroups, SquadsKeepWhomThisEditionLacks)
{
    constexpr char16_t file[] = u"CharInfo/EventChar.dat";
    // Squad records take 2012 bytes each after a head of 4, and record 0 comes before squad 1,
    // which therefore starts at 2016. The captain's code lies at 2272 and the first member's 32
    // bytes later, at 2304. A change to the record's layout has to be followed here.
    constexpr size_t squad = 4 + 2012, captain = squad + 256, member = squad + 288, codeSize = 32;
    cltEventCharManager& squads = world.GetEventCharTable();
    ASSERT_TRUE(squads.AddRecord("Wolves"));
    squads.GetEventChar(1)->captain = kWolf;
    squads.GetEventChar(1)->AddSlot({ .kind = kFox, .level = 12 });
    ASSERT_TRUE(squads.SaveFile(file));
    std::string bytes = *platform::ReadFile(file), stranger = "STRANGER";
    // Growing a string fills it with zero bytes, so the code keeps its fixed width and the
    // replacement does not shift what follows.
    stranger.resize(codeSize);
    // The changes add up: the first round has an unknown member, the second an unknown captain as
    // well.
    for (const size_t place : { member, captain })
    {
        bytes.replace(place, codeSize, stranger);
        ASSERT_TRUE(platform::WriteFile(file, bytes));
        cltEventCharManager read;
        ASSERT_TRUE(read.SaveFile(file));
        // Comparing the whole file shows that a code without a kind is written back as it was, not
        // cleared or dropped.
        EXPECT_EQ(*platform::ReadFile(file), bytes);
    }
}

// The kind of a squad's captain decides.
TEST_F(NPCGroups, TroopsOfDungeonsTellWhoFightsFromWhatStands)
{
    // Squads are numbered from 1 in the order they are added below; number 4 is added by nobody.
    constexpr int32_t wolves = 1, tower = 2, nobodys = 3, unknown = 4;
    cltEventCharManager& squads = world.GetEventCharTable();
    const std::pair<const char*, int32_t> captains[] = { { "Wolves", kWolf }, { "Tower", kFox }, { "Nobody's", 0 } };
    for (int32_t number = wolves; const auto& [name, captain] : captains)
    {
        squads.AddRecord(name);
        squads.GetEventChar(number++)->captain = captain;
    }
    // This flag makes the fox count as something that stands, so the squad it leads belongs with
    // the special ones.
    world.pclKindInfoSet->GetKindInfo(kFox)->AddAtbFlag(KindFlag::GUARDTOWER);
    LoadTextTables();
    LoadMapTypes();
    world.pclMapPosInfo = MakeOwned<cltMapPosInfoManager>();
    world.pclCharManager = MakeOwned<cltCharManager>();
    world.pclVillageManager = MakeOwned<cltVillageManager>();
    world.pclMapManager = MakeOwned<cltMapManager>(world.pclVillageManager.get());
    // The troop files name their map by the name that the loaded table gives it, so the maps have
    // to be ready before install runs.
    world.pclMapManager->Init();

    // A list is its count, a line to skip, the rows and a closing line; the count is passed apart
    // and must match the rows.
    const auto list = [](std::u16string_view rows, int32_t count)
    { return Format(u"count\t%d\r\n-\r\n%s-\r\n", count, rows); };
    std::u16string eleven;
    for (int32_t i = 0; i < 11; i++)
        eleven += u"x\t1\t2\r\n";
    const auto install = [&](const char16_t* file, int32_t third)
    {
        // The same three squads go into two lists of the file. In the troop of guards, the wolves
        // end up among the ordinary ones, the tower among the special ones and the unknown number
        // in neither.
        const std::u16string three = list(Format(u"%d\t0\t0\r\n%d\t0\t0\r\n%d\t0\t0\r\n", wolves, tower, third), 3);
        demo::SaveRows(Format(u"Indun/TroopInfo/%s", file), u"-",
            world.pclMapManager->GetMapName(demo::kLakeMap) + std::u16string(u"\r\n-\r\n") + three + three +
                list(u"", 0) + list(eleven, 11) + u"-\r\n-\r\n4\t60\r\n-\r\n" + list(u"", 0));
    };
    install(u"known.ndt", unknown);
    install(u"nobodys.ndt", nobodys);
    demo::SaveRows(u"Indun/TroopInfo/TroopInfo.ndt", u"-", u"1\tnobody's\tnobodys.ndt\r\n2\tguards\tknown.ndt\r\n");

    cltStrategyManager troops;
    troops.LoadTroopInfoData();
    // A squad whose captain is 0 costs the whole troop its place, while a number without a squad
    // is merely skipped.
    EXPECT_EQ(troops.FindTroopIndex(u"nobody's"), -1) << "a captain without a kind";
    const TroopInfo* const guards = troops.GetTroop(troops.FindTroopIndex(u"guards"));
    ASSERT_TRUE(guards);
    ASSERT_EQ(guards->ordinary.size(), 1u);
    EXPECT_EQ(guards->ordinary[0].eventChar, wolves);
    ASSERT_EQ(guards->special.size(), 1u);
    EXPECT_EQ(guards->special[0].eventChar, tower);
    // Eleven rows were written and ten are kept; the 4 read after them shows that the reader still
    // found the right line.
    EXPECT_EQ(guards->pairs.size(), 10u) << "a longer list spoils nothing";
    EXPECT_EQ(guards->limit, 4);
}

TEST_F(NPCGroups, CorpsLimitTheLevel)
{
    // Fox and wolf both have 150 in their rows, but the word differs: true leaves the fox at 200,
    // false holds the wolf to 150. Small letters are accepted here, unlike in the village table.
    // The third row names no known kind and does not disturb the others.
    demo::SaveTable(u"CharInfo/CharCorps.ndt",
        u"[CHAR_CORPS_INFO]\r\n1\tFOXF1\t1\t1\t1\ttrue\t150\t4\r\n"
        u"2\tWOLFF1\t2\t1\t0\tfalse\t150\t4\r\n3\tNOBODY\t1\t1\t1\tno\t1\t1\r\n");
    const cltCorpsManager corps;
    EXPECT_EQ(corps.GetLevelCap(kFox), 200);
    EXPECT_EQ(corps.GetLevelCap(kWolf), 150);
    EXPECT_TRUE(corps.IsCorpsKind(kFox));
    EXPECT_FALSE(corps.IsCorpsKind(kWolf));
    EXPECT_EQ(corps.GetCorpsOfKind(kWolf), 2);
    EXPECT_EQ(corps.GetCorpsOfKind(1), kNoCorps);
}
