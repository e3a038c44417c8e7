// Small tables of contents: what they make of their files.
#include "core/Format.h"
#include "core/Utf.h"
#include "game/battle/MagicIndex.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/battle/cltBattleGageSlots.h"
#include "game/char/cltEmoManager.h"
#include "game/char/cltHeroSpecializationTable.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/dungeon/cltJarManagerClient.h"
#include "game/dungeon/cltPopStageBuffTable.h"
#include "game/event/CFishManager.h"
#include "game/event/cltEventAreaManager.h"
#include "game/event/cltMentorManager.h"
#include "game/event/cltVoteManager.h"
#include "game/item/cltAuctionData.h"
#include "game/item/cltItemManagerClient.h"
#include "game/item/cltItemSetManager.h"
#include "game/quest/cltMissionTable.h"
#include "game/starstone/CKZStoneUseManager.h"
#include "tests/NumberedTexts.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

using testing::HasSubstr;
using testing::Not;

// Gives the tests a folder, recorded prompts and a world, with eng as the default language, which
// is why many tables below lie under LANG/eng. A test that needs a table installs it first and
// then builds the object under test, because the constructor does the reading.
class ContentTables : public testing::Test
{
protected:
    ContentTables()
    {
        SetLanguageCode(2);
        folder.InstallWide(u"PatchInfo/PatchInfo.ndt", u"[Default Language]\r\neng\r\n");
        // EXPECT and not ASSERT, since ASSERT returns from the function on failure, which
        // GoogleTest does not allow in a constructor.
        EXPECT_TRUE(LoadDefaultLanguage());
    }
    // Frames the rows with a data line, a line of headings and an end line. Files divided by names
    // in square brackets have another shape and are installed directly.
    void Rows(std::u16string_view path, std::u16string_view rows)
    {
        folder.InstallWide(path, Format(u"//\r\n<data>\r\nheadings\r\n%s<end>\r\n", rows));
    }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
};

TEST_F(ContentTables, ThresholdsOfMentorsAddUp)
{
    // Rows 1 and 3 share group 1, so their thresholds become 10 and 10 + 5 = 15. Row 2 belongs to
    // group 2 and stays out of the sum. The repeated id 3 is refused with a prompt; if it counted,
    // there would be a third threshold.
    Rows(u"LANG/eng/Mentor/Mentor.ndt", u"1\t1\t10\t0\t0\r\n2\t2\t7\t0\t0\r\n3\t1\t5\t0\t0\r\n3\t1\t5\t0\t0\r\n");
    cltMentorManager mentors;
    EXPECT_EQ(prompts.Shown().size(), 1u) << "an id twice";
    const auto rewards = mentors.ListRewards(1);
    ASSERT_EQ(rewards.size(), 2u);
    EXPECT_TRUE(rewards.contains(15));
    // The border lies between these two numbers: 159 makes a pupil, 160 a master.
    mentors.AddMember(u"Ada", 5, 159);
    mentors.AddMember(u"Ben", 6, 160);
    EXPECT_TRUE(mentors.ListMembers(cltMentorManager::kPupils).contains(5));
    EXPECT_TRUE(mentors.ListMembers(cltMentorManager::kMasters).contains(6));
}

TEST_F(ContentTables, MissionsTakeTheirTargetFromTheTypesColumn)
{
    // Both missions have the same numbers in the same columns, so the different targets come from
    // the type word alone. The first is written in small letters and is still recognized.
    folder.InstallWide(u"LANG/eng/Mission/Mission.ndt",
        u"[MissionData]\r\n1\tmonsterkill\t1\t2\t3\t4\t5\t6\t302\t201\t0\t0\t0\t9\r\n"
        u"2\tCRAFTWORK\t1\t2\t3\t4\t5\t6\t302\t201\t0\t0\t0\t9\r\n[StartData]\r\n7\tITEM\t201\t0\tNever\t0\r\n");
    const cltMissionTable missions;
    ASSERT_TRUE(missions.FindMission(1) && missions.FindMission(2));
    EXPECT_EQ(missions.FindMission(1)->target, 302);
    EXPECT_EQ(missions.FindMission(2)->target, -1);
    EXPECT_EQ(missions.FindStartIndex(MissionStart::kItem, 201), 7);
    // Row 7, marked Never, gives -1, whereas index 8, which has no row, gives 1.
    EXPECT_EQ(missions.GetStartKind(7), -1);
    EXPECT_EQ(missions.GetStartKind(8), 1);
}

TEST_F(ContentTables, AreasBelongToGroups)
{
    // SEA is missing from the group index. Its area spans 0 to 99 both ways and would contain the
    // point 1, 1, so the last check shows that -1 does not match an area whose group is unknown.
    folder.InstallWide(u"NMap/EventAreaInfo.ndt",
        u"[GROUPTYPE_INDEX]\r\nLAKE\t3\r\n[EVENTTYPE_INDEX]\r\nSWIM\t1\r\n"
        u"[EVENTAREA_INFO]\r\nLAKE\t5\tEast\t10\t20\t30\t40\t1\tSWIM\t0\r\nSEA\t5\tWest\t0\t99\t0\t99\t1\tSWIM\t0\r\n");
    const cltEventAreaManager areas;
    EXPECT_EQ(areas.GetGroupType(u"LAKE"), 3);
    // The row's numbers are the lowest and highest x, then the lowest and highest y, ends
    // included: x 20 is inside 10 to 20 and 21 is not.
    EXPECT_TRUE(areas.IsInArea(3, 5, 20, 40));
    EXPECT_FALSE(areas.IsInArea(3, 5, 21, 40));
    EXPECT_FALSE(areas.IsInArea(-1, 5, 1, 1)) << "of an unknown group";
}

TEST_F(ContentTables, TheLaterTackleCounts)
{
    // Each part states how many rows it has, here 2, 1 and 1, so a row added to a part needs its
    // number changed too. Rod 81 appears twice with levels 1 and 2, and the second replaces the
    // first.
    Rows(u"LANG/eng/Fish/Fish.ndt",
        u"2\r\ntackle\r\n81\tRod\t1\t5\t6\r\n81\tRod\t2\t7\t8\r\nfish\r\n1\r\n90\t3\tCarp\t1\t2\t3\t0\t4\t5\r\n"
        u"exchange\r\n1\r\n90\tCarp\t1\t2\t3\t4\t10\t20\t0\r\n");
    const CFishManager fishing;
    ASSERT_TRUE(fishing.GetTackle(81));
    EXPECT_EQ(fishing.GetTackle(81)->level, 2);
    EXPECT_FALSE(fishing.IsEventBait(90));
    EXPECT_TRUE(fishing.IsExchangeable(90));
    EXPECT_EQ(fishing.GetAllBaits().size(), 1);
}

TEST_F(ContentTables, BossesComeEveryFifthStage)
{
    std::u16string stages, bosses;
    for (int32_t stage = 1; stage <= 31; stage++)
    {
        stages += Format(u"%d", stage);
        for (int32_t column = 1; column < 15; column++)
            stages += u"\t0";
        stages += u"\r\n";
    }
    // There is one row more than stage 30 needs in both lists: 31 stages, and 7 bosses where 30 /
    // 5 = 6. The values are the stage number and the boss number times 100, so a result tells
    // which row it came from.
    for (int32_t boss = 1; boss <= 7; boss++)
        bosses += Format(u"%d\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\r\n", boss * 100);
    folder.InstallWide(
        u"LANG/eng/PopStage/StageMonBuff2.ndt", u"[NORMALSTAGEINFO]\r\n" + stages + u"[BOSSSTAGEINFO]\r\n" + bosses);
    const cltPopStageBuffTable table;
    EXPECT_EQ(table.GetValue(2, 0, 30, false), 30);
    // Stage 10 is the second boss stage, 10 / 5 = 2, hence 200. Stage 11 is no multiple of 5 and
    // has no boss value.
    EXPECT_EQ(table.GetValue(2, 0, 10, true), 200);
    EXPECT_EQ(table.GetValue(2, 0, 11, true), 0);
    EXPECT_EQ(table.GetValue(7, 0, 1, false), 0) << "the first series";
}

TEST_F(ContentTables, SetsTellHowManyPartsAreWorn)
{
    // Each text reads as its own number, such as Interface 777, so the checks below can tell which
    // text was chosen.
    InstallNumberedTexts(folder);
    world.pclItemManager = MakeOwned<cltItemManagerClient>();
    std::u16string stats;
    for (int32_t stat = 0; stat < 13; stat++)
        stats += stat == 0 ? u"\t9" : u"\t0";
    // A bonus row for the given number of parts: the first of 13 stats is 9 and the rest are 0,
    // then comes one effect and an empty second one.
    const auto bonus = [&](int32_t parts)
    { return Format(u"row\t%d%s\tSPEEDUP_15\tAT_SOL\tNONE\tNULL\t\t\tWhole\r\n", parts, stats); };
    folder.InstallWide(u"LANG/eng/Item/NewItemSetInfo.ndt",
        u"[GROUP]\r\nDRAGON\tDragon\t101\t102\t103\t0\t0\t777\r\n[DRAGON]\r\n" + bonus(2) + bonus(3));
    const cltNewItemSetManager sets;
    // 101 and 103 are parts of the set and 500 is not, so two count as worn. That reaches the
    // bonus for 2 parts but not the one for 3.
    const int32_t worn[] = { 101, 103, 500 };
    ASSERT_TRUE(sets.FindSetOfItem(102));
    EXPECT_EQ(sets.FindSetOfItem(102)->CountWorn(worn), 2);
    const ItemSetBonus::Effect& effect = sets.FindSetOfItem(102)->bonuses[0].effects[0];
    // SPEEDUP_15 is taken apart into a kind and the value 15 after the underscore, and AT_SOL
    // becomes the target.
    EXPECT_EQ(effect.kind, 34);
    EXPECT_EQ(effect.value, 15);
    EXPECT_EQ(effect.target, ItemSetBonus::kMercenaries);
    std::u16string text;
    EXPECT_TRUE(sets.MakeSetItemExplanation(102, text, worn));
    EXPECT_THAT(ToUtf8(text), HasSubstr("[Interface 777]"));
    // The reached bonus is wrapped in a colour tag; the line for 3 parts, checked next, starts
    // without one.
    EXPECT_THAT(ToUtf8(text), HasSubstr("\n<C25>2 Interface 5932 : </C>"));
    EXPECT_THAT(ToUtf8(text), HasSubstr("\n3 Interface 5932 : "));
    EXPECT_THAT(ToUtf8(text), HasSubstr(" Interface 5346 : 9"));
    EXPECT_FALSE(sets.MakeSetItemExplanation(500, text, worn));
}

TEST_F(ContentTables, CodesOfHeroSkillsFollowWeaponDirectionAndLevel)
{
    // A code is the weapon's thousands, plus 3 for every ten levels above 130, plus 0 for ATK, 1
    // for DEF or 2 for SUB. STFSUB170 is 2000 + 4 * 3 + 2 = 2014. Level 135 falls between two
    // steps, small letters do not match, and ATK130 lacks a weapon; all three give -1.
    const struct
    {
        const char16_t* name;
        int32_t code;
    } cases[] = { { u"SWDATK130", 1000 }, { u"STFSUB170", 2014 }, { u"SHBOWDEF140", 13'004 }, { u"SWDATK135", -1 },
        { u"swdatk130", -1 }, { u"ATK130", -1 } };
    for (const auto& [name, code] : cases)
        EXPECT_EQ(FindHeroSpecCode(name), code) << ToUtf8(name);
}

TEST(Auction, ChargesByTimeAndPrice)
{
    const cltAuctionData auction;
    // A low price pays the least fee, 5000. At 2,000,000 the fee is a hundredth of the price for 8
    // and twice that for 24.
    EXPECT_EQ(auction.GetListingFee(8, 999), 5000);
    EXPECT_EQ(auction.GetListingFee(8, 2'000'000), 20'000);
    EXPECT_EQ(auction.GetListingFee(24, 2'000'000), 40'000);
    EXPECT_EQ(cltVoteManager::MakeVoteRewardKey(6, 1), -1);
    // The first number is shifted up by eight bits: 2 * 256 + 3 = 515. A first number of 6 is
    // refused with -1.
    EXPECT_EQ(cltVoteManager::MakeVoteRewardKey(2, 3), 515);
}

TEST_F(ContentTables, GaugeSkillsGoByTheirIdsAndMagics)
{
    folder.InstallWide(u"Magic/BattleGageSkillInfo.ndt",
        u"[BATTLEGAGESKILLINFO]\r\nSKILL_ONE\t7\t0\tMAGIC_SILENCE\t0\t0\tNULL\t0\t0\t0\r\n"
        u"SKILL_TWO\t8\t0\tNULL\t0\t0\tNULL\t0\t0\t0\r\n");
    const cltBattleGageSkillManager skills;
    EXPECT_EQ(skills.FindByKey(u"SKILL_TWO"), 8);
    // An unknown key gives 0, not -1 as in many other look-ups here, so 0 cannot serve as the id
    // of a skill.
    EXPECT_EQ(skills.FindByKey(u"SKILL_THREE"), 0);
    EXPECT_EQ(skills.GetMagicIndex(7), FindMagicIndex(u"MAGIC_SILENCE"));
    EXPECT_TRUE(skills.IsGageSkill(skills.GetMagicIndex(7)));
    // SKILL_TWO names no magic, and still -1 is not taken for its magic.
    EXPECT_FALSE(skills.IsGageSkill(-1)) << "a magic that nobody knows";
}

// Learning and firing are kept apart: up to 20 skills may be learned, while one of them at a time
// is active, in place 0.
TEST(BattleGageSlots, OneLearnedSkillFires)
{
    cltBattleGageSlots slots;
    EXPECT_FALSE(slots.ActivateSkill(0, 3)) << "not learned";
    for (int32_t id = 1; id <= 20; id++)
        EXPECT_TRUE(slots.LearnSkill(id, 1));
    EXPECT_FALSE(slots.LearnSkill(3, 1));
    EXPECT_FALSE(slots.LearnSkill(21, 1)) << "full";
    EXPECT_FALSE(slots.ActivateSkill(1, 3)) << "there is one place";
    EXPECT_TRUE(slots.ActivateSkill(0, 3));
    EXPECT_FALSE(slots.ActivateSkill(0, 3)) << "already";
    EXPECT_EQ(slots.ForgetSkill(5), 1);
    EXPECT_EQ(slots.CountLearned(), 19);
    EXPECT_TRUE(slots.Deactivate(0));
    // HasSkill speaks of the active place, not of what is learned: 19 learned skills were counted
    // just before.
    EXPECT_FALSE(slots.HasSkill());
}

TEST_F(ContentTables, JarAreasBelongToModes)
{
    // The second mode row differs from the first in letter case alone, so its text 51 lands under
    // kNoMode and does not overwrite 50.
    folder.InstallWide(u"LANG/eng/jar/AreaInfo.ndt",
        u"[mode]\r\nTRAINING\t50\r\ntraining\t51\r\n[AreaData]\r\n4\tTACTICS\t60\t61\tButton.tga\t10\t20\r\n"
        u"5\tTRAINING\t62\t63\tButton.tga\t30\t40\r\n[Mission]\r\nStageClear\t201\r\n");
    cltJarManagerClient jar;
    EXPECT_EQ(jar.GetModeText(cltJarManagerClient::kTraining), 50);
    EXPECT_EQ(jar.GetModeText(cltJarManagerClient::kNoMode), 51) << "words keep their letter case";
    ASSERT_EQ(jar.CollectAreas(cltJarManagerClient::kTactics).size(), 1u);
    EXPECT_EQ(jar.CollectAreas(cltJarManagerClient::kTactics)[0]->id, 4);
    JarAreaState state;
    // No area has been chosen yet, so a state for area 5 is dropped and the fee stays 0.
    state.area = 5;
    state.fee = 100;
    jar.SetAreaInfo(state);
    EXPECT_EQ(jar.GetAreaInfo().fee, 0) << "of another area than the chosen one";
    EXPECT_FALSE(jar.CanStart());
}

TEST_F(ContentTables, ScrollsHaveSixTimers)
{
    // Eight rows are two more than there is room for; the surplus is left out. The -1 is the
    // number of a text that does not exist, which makes the name in the row stand in.
    std::u16string rows;
    for (int32_t i = 0; i < 8; i++)
        rows += Format(u"%d\tTimer\t-1\t1\t2\t3\tIt ticks\t4\r\n", i);
    folder.InstallWide(u"LANG/eng/CharScrollData.ndt",
        u"[TimerFuncData]\r\n" + rows + u"[InitSkillPoint]\r\n1\tfirst\t2\r\n3\tsecond\t4\r\n");
    const CKZStoneUseManager stones;
    ASSERT_EQ(stones.GetTimerFunctions().size(), CKZStoneUseManager::kTimerFunctions);
    EXPECT_EQ(stones.GetTimerFunctions()[5].values[2], 3);
    EXPECT_EQ(stones.GetTimerFunctions()[5].name, u"Timer") << "without a text of its own";
    // Of the two rows the last one counts, with item 3 and its count 4.
    EXPECT_EQ(stones.GetInitItem(), 3);
    EXPECT_EQ(stones.GetInitItemCount(), 4);
}
