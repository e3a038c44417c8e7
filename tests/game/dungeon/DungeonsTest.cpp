// Dungeons, village structures and the props of villages, from their files.
#include "core/Format.h"
#include "core/Utf.h"
#include "demo/DemoPart.h"
#include "demo/SaveFile.h"
#include "demo/TableText.h"
#include "game/common/Texts.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/dungeon/cltIndunManagerClient_Old.h"
#include "game/dungeon/cltIndunMangerClient.h"
#include "game/dungeon/cltIndunSuccess.h"
#include "game/dungeon/cltPersonIndunManagerClient.h"
#include "game/dungeon/cltStrategyManager.h"
#include "game/event/cltEventMapManagerClient.h"
#include "game/starstone/cltSofumInfo.h"
#include "game/world/cltVillageStructureSet.h"
#include "platform/File.h"
#include "tests/game/ModelWorld.h"

#include <gtest/gtest.h>

// Each test writes its own files over the demo tables and then builds the manager under test,
// which reads them while it is being built or on its load call. A file saved after that point
// would go unread. Members are built top down and destroyed bottom up, so the folder stands before
// prompts and world and outlives both.
class Dungeons : public testing::Test
{
protected:
    Dungeons()
    {
        EXPECT_TRUE(WriteDemoParts(kDemoTables));
        world.CheckEdition();
    }

    // Six filler lines put before the rows of the lists and structure files. The rows a test cares
    // about start at the seventh line, and its expectations hold only with these lines in front.
    static constexpr char kHead[] = "1\r\n2\r\n3\r\n4\r\n5\r\n6\r\n";

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
};

// 50 groups of 3800 bytes from 32 on, 200 places of 10 bytes from 190042 on, the dungeon's number at 192044.
static std::string DungeonFile(int16_t number)
{
    // The groups end at 32 + 50 * 3800 = 190032 and the places at 190042 + 200 * 10 = 192042, so
    // the number at 192044 still fits in the 192048 bytes. Whatever is not put stays zero.
    std::string bytes(192'048, '\0');
    const auto put = [&](size_t at, int16_t value)
    {
        // Low byte first: 302 is 0x012E and is stored as 2E 01.
        bytes[at] = char(value & 0xFF);
        bytes[at + 1] = char(value >> 8);
    };
    const auto place = [&](size_t index, int16_t group, int16_t x)
    {
        put(190'042 + 10 * index, group);
        put(190'044 + 10 * index, x);
    };
    put(32, 302); // first group: a wolf of level 9, twice
    put(36, 302);
    put(32 + 36, 9);
    put(32 + 38, 12);
    put(32 + 3800, 301); // second group: a fox
    // Equals the number of places put below. Groups 0, 1 and 0 stand there, so the wolves get x 5
    // and x 7 and the fox x 6.
    put(190'040, 3);
    place(0, 0, 5);
    place(1, 1, 6);
    place(2, 0, 7);
    put(192'044, number);
    return bytes;
}

TEST_F(Dungeons, TheirMonstersStandInAFileEach)
{
    // The list holds a comment, an empty line and two names without a file, Hole and Gone. None of
    // them may keep Cave from being read. Only the word before the tab names the file.
    demo::SaveFile(
        u"Indun/IndunFileList.txt", std::string(kHead) + "// not this\r\nCave\tand more\r\nHole\r\n\r\nGone\r\n");
    demo::SaveFile(u"Indun/Cave.dat", DungeonFile(7));
    demo::SaveFile(u"LANG/eng/Indun/Cave.dat", DungeonFile(8)); // the edition's own counts
    const cltIndunManagerClient_Old dungeons;
    // Both files are called Cave.dat but carry different numbers, so finding 8 and not 7 shows
    // which of them was read.
    EXPECT_TRUE(dungeons.GetMonsterKinds(7, 10).empty());
    const std::vector<IndunMonster> kinds = dungeons.GetMonsterKinds(8, 10);
    ASSERT_EQ(kinds.size(), 2u) << "each once";
    EXPECT_EQ(kinds[0].level, 9);
    const std::vector<IndunCell> wolves = dungeons.GetKindPositions(302, 8, 10);
    ASSERT_EQ(wolves.size(), 2u);
    // The second wolf is the third place of the file, because the place between them belongs to
    // the fox's group.
    EXPECT_EQ(wolves[1].x, 7);
    EXPECT_EQ(GetIndunKindByName(u"solo"), 0);
    EXPECT_EQ(GetIndunKindByName(u"DRAGONTEST"), 8);
}

TEST_F(Dungeons, WhatClearsThemIsKept)
{
    world.pclStrategyManager = MakeOwned<cltStrategyManager>();
    // Columns checked below: 90 becomes 90'000, so the limit is kept in thousandths; 2 is the type
    // and 17 the dungeon. ARACHNE has two reward rows, and the values 5 and 3 must come from the
    // first, untouched by the 0 and 4 of the second.
    demo::SaveTable(u"LANG/eng/NMap/PersonIndunInfo.ndt",
        u"[PERSONINDUNINFO]\r\nARACHNE\t1\t90\t2\t1\tNest\t3\t17\tNONE\tALLKILL\r\nTEST\t1\t9\t2\t1\tTest\t3\t18\tNONE\tNEVER\r\n[REWARDTABLE]\r\nARACHNE\t0\t0\t5\t3\r\nARACHNE\t0\t0\t0\t4\r\n");
    // The 0 in this second table is what turns the dungeon off, while its other values stay as
    // loaded.
    demo::SaveTable(u"LANG/eng/NMap/PersonIndunNationInfo.ndt", u"[PERSONINDUNINFO]\r\nARACHNE\t0\r\n");
    cltPersonIndunManagerClient dungeons;
    dungeons.LoadIndunInfo();
    const IndunTypeInfo* const nest = dungeons.FindTypeInfoByDungeon(17);
    ASSERT_TRUE(nest);
    EXPECT_EQ(nest->type, 2);
    EXPECT_EQ(nest->timeLimit, 90'000);
    EXPECT_FALSE(nest->isEnabled);
    EXPECT_EQ(nest->condition->GetValues(), (std::array<int32_t, 2>{ 5, 3 }));
    EXPECT_EQ(dungeons.FindTypeInfoByDungeon(18), nullptr) << "the test's";
    EXPECT_EQ(dungeons.GetTypeInfo(41)->GetConditionKind(), 1);
}

TEST_F(Dungeons, RanksOfGuildsGoByTime)
{
    GuildIndunGroup group;
    for (int32_t step = 0; step < GuildIndunGroup::kSteps; step++)
        group.steps[size_t(step)].time = (step + 1) * 1000;
    // A time gets the first step whose own time is not below it: 1000 still counts for step 0 and
    // 1001 falls to step 1. Zero has no step and gives -1, and a time beyond the last step stays
    // at 9.
    const struct
    {
        int32_t time, step;
    } cases[] = { { 0, -1 }, { 1, 0 }, { 1000, 0 }, { 1001, 1 }, { 10'000, 9 }, { 10'001, 9 } };
    for (const auto& [time, step] : cases)
        EXPECT_EQ(group.GetRankStep(time), step) << time;
}

TEST_F(Dungeons, StructuresAreReadLineByLine)
{
    // Seventeen rows, more than a structure keeps: 14 are expected, and the row of zeros at the
    // start is one of them.
    std::string units;
    for (int32_t i = 0; i < 17; i++)
        units += Format("%d\t%d\t20\t0\r\n", i, i);
    demo::SaveFile(u"StructureInfo/StructureFilelist.txt", std::string(kHead) + "Bank\r\nBarn\r\n");
    // A rank row gives village level, money and the destroy flag, as the prompt text further down
    // spells out. Neither the row starting with x nor the null row may raise a prompt, since
    // Barn's is the only one expected.
    demo::SaveFile(u"StructureInfo/Bank/Bank.txt",
        std::string(kHead) + "5\t1\tRANKTYPE_BANK\t0\r\n3\t1000\t1\r\nx\t1\t1\t0\r\nnull\t0\t0\t0\r\n" + units);
    demo::SaveFile(u"StructureInfo/Barn/Barn.txt", std::string(kHead) + "6\t1\tRANKTYPE_BARN\t0\r\n-1\t0\t0\r\n");
    const cltVillageStructureSet structures;
    ASSERT_EQ(structures.FindStructureIndex(5), 0);
    EXPECT_EQ(structures.GetStructureRank(5), 2);
    EXPECT_EQ(structures.GetStructure(0)->units.size(), 14u) << "an empty place counts";
    // Barn's only rank asks for level -1. It is told in a prompt and leaves the structure at rank
    // -1.
    EXPECT_EQ(structures.GetStructureRank(6), -1);
    ASSERT_EQ(prompts.Shown().size(), 1u);
    EXPECT_EQ(ToUtf8(prompts.Shown()[0].text), "NeedVillageLevel : -1 \n NeedMoney : 0 \n Destroy(0 or 1) : 0");
}

TEST_F(Dungeons, MissingListsAreTold)
{
    // The demo tables brought both lists along, so they have to be deleted first. The prompts then
    // come in the order in which the two objects are built.
    for (const char16_t* const list : { u"Indun/IndunFileList.txt", u"StructureInfo/StructureFilelist.txt" })
        EXPECT_TRUE(platform::DeleteFile(list));
    const cltIndunManagerClient_Old dungeons;
    const cltVillageStructureSet structures;
    ASSERT_EQ(prompts.Shown().size(), 2u);
    EXPECT_EQ(ToUtf8(prompts.Shown()[0].text), "No IndunFileList.txt");
    EXPECT_EQ(ToUtf8(prompts.Shown()[1].text), "No StructureFilelist.txt");
}

TEST_F(Dungeons, PropsHaveNumbersBelowThreeHundred)
{
    // Three lines come before the rows. The row for 300 is otherwise usable but is dropped for its
    // number, the first one outside the range.
    demo::SaveTable(u"NModel/SofumInfo.ndt",
        u"//\r\n<data>\r\nheadings\r\n4\tTREE\t77\t-\t201\t9\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\r\n300\tTREE\t1\t-\t1\t1\r\n<end>\r\n");
    const cltSofumInfo props;
    EXPECT_EQ(props.GetFieldObjectKind(4), 77);
    EXPECT_EQ(props.GetSofumFee(4), 4);
    EXPECT_EQ(props.GetSofum(4)->kind, 9);
    EXPECT_EQ(props.GetSofum(300), nullptr);
    // The kind is written TREE in the table; the same word in small letters is not recognised.
    EXPECT_EQ(cltSofumInfo::ParseSofumKind(u"tree"), -1);
}

TEST(EventMaps, KeepTheirFirstValuesWhileOpen)
{
    const TestFolder folder;
    const ModelWorld world;
    cltEventMapManagerClient maps;
    maps.OpenEventMap(3, 12, 40, true);
    // Opening 3 again while it is open must change nothing, so map 12 stays and 13 is ignored.
    maps.OpenEventMap(3, 13, 1, true);
    EXPECT_TRUE(maps.IsEventMapOpen(3));
    EXPECT_EQ(maps.GetState(3)->map, 12);
    // Nothing is expected of number 42 except that the call does not disturb map 3.
    maps.OpenEventMap(42, 1, 1, true);
    maps.CloseEventMap(3);
    EXPECT_FALSE(maps.IsEventMapOpen(3));
}
