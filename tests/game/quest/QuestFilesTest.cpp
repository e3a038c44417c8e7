// Quests as their files tell them.
#include "core/Format.h"
#include "core/Utf.h"
#include "demo/DemoPart.h"
#include "demo/SaveFile.h"
#include "demo/TableText.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/QuestConditions.h"
#include "game/quest/QuestKeywords.h"
#include "game/quest/QuestTexts.h"
#include "game/quest/cltQuestManagerOld.h"
#include "platform/File.h"
#include "platform/TextCoding.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

// The world is set up once for the whole suite because only the quest manager changes between
// tests. Load writes the files of quest SUB1_1 and puts in a new manager that reads them. Files
// and prompts are shared, so what one test changes there stays for those after it.
class QuestFiles : public testing::Test
{
protected:
    static void SetUpTestSuite()
    {
        surroundings = new Surroundings;
        // These calls follow the constructor because it writes the demo files in its body, after
        // the world member is already built.
        surroundings->world.CheckEdition();
        surroundings->world.Init();
    }
    static void TearDownTestSuite() { delete surroundings; }

    // The limit text goes in right before the kind section, so a test can shift it by a line.
    // Other sections keep their order.
    static std::u16string Form(std::u16string_view limit = u"")
    {
        // Places 0 and 1 get steps, and the third row claims place 40, which does not exist. The
        // loop fills the remaining places with 0.
        std::u16string places = u"0\t7001\r\n1\t7002\r\n40\t7003\r\n";
        for (int32_t place = 3; place < cltQuestRecord::kSteps; place++)
            places += Format(u"%d\t0\r\n", place);
        return u"//\r\n<Form>\r\nmulti\r\n<Accept Condition>\r\nlevel\r\n12\r\n\r\n" + std::u16string(limit) +
               u"<Kind Condition>\r\nHUMAN\r\nBit\r\n" + places +
               u"<Title>\r\nT\r\n"
               u"<Greeting Conversation>\r\nG\r\n<GoodBye Conversation>\r\nB\r\n<Quest Location>\r\nmap\r\n1\t20\t30\t4\r\n";
    }
    // One step's section of the steps file. Anything in more follows the clear conditions and
    // still belongs to this step, up to the next QuestUnique line.
    static std::u16string Step(int32_t number, std::u16string_view conditions, std::u16string_view more = u"")
    {
        return Format(u"[QuestUnique:%d]\r\n<Accept Condition>\r\n//\r\n5\t-1\t0\t0\r\n<Clear Condition>\r\n//\r\n%s",
                   number, conditions) +
               std::u16string(more);
    }
    static std::u16string Condition(std::u16string_view kind, std::u16string_view a, std::u16string_view b)
    {
        return Format(u"QUEST_CLEAR_COND_%s\t%s\t%s\t1\t2\t3\t0\tNULL\t0\r\n", kind, a, b);
    }
    // The returned reference belongs to the manager in world, so the next call leaves earlier
    // references dead.
    cltQuestManagerOld& Load(std::u16string_view form, std::u16string_view steps)
    {
        demo::SaveTable(u"NewQuest/SUB1_1.ndt", form);
        demo::SaveTable(u"NewQuest/SUB1_1/Quest_SUB1_1_eng.ndt", steps);
        // G.3 is left out on purpose: the greeting is read as G.1, G.2 and so on and stops at the
        // first gap.
        demo::SaveFile(u"LANG/eng/TextMgr/TextMgr_Quest_eng.ntx",
            platform::EncodeText(u"T\tWolves\r\nG.1\tHello\r\nG.2\tThere are wolves.\r\nG.4\tNever read\r\nB\tBye\r\n",
                platform::TextEncoding::Utf16));
        surroundings->world.pclQuestManager = MakeOwned<cltQuestManagerOld>();
        surroundings->world.pclQuestManager->Init();
        return *surroundings->world.pclQuestManager;
    }

    static constexpr int32_t kQuest = 40; // SUB1_1

    struct Surroundings
    {
        Surroundings()
        {
            cltCommonLogic::ClearExitMark();
            EXPECT_TRUE(WriteDemoParts(kDemoTables));
            static constexpr std::string_view forms[] = { "QuestForms" };
            EXPECT_TRUE(WriteDemoParts(forms));
        }
        TestFolder folder;
        platform::ScriptedPrompts prompts;
        ModelWorld world;
    };
    static inline Surroundings* surroundings;
};

TEST_F(QuestFiles, AFormNamesItsSteps)
{
    // A different manager is loaded further down, so quests and quest may be used only up to
    // there.
    cltQuestManagerOld& quests = Load(Form(u"<LimitLevel Condition>\r\nlevel\r\n60\r\n"), Step(7001, u""));
    EXPECT_THAT(surroundings->prompts.Shown(), IsEmpty());
    const cltQuestRecord& quest = *quests.GetQuestInfo(kQuest);
    EXPECT_EQ(quest.formType, cltQuestRecord::kMulti);
    EXPECT_EQ(quest.typeLevel, 12);
    EXPECT_EQ(quest.limitLevel, 60);
    EXPECT_EQ(quest.GetStep(1), 7002);
    EXPECT_EQ(quest.FindStep(7003), -1) << "there is no place 40";
    EXPECT_EQ(ToUtf8(quest.GetTitle()), "Wolves");
    EXPECT_EQ(quest.greeting.lines.size(), 2u) << "the first missing line ends the talk";
    EXPECT_EQ(quest.location.y, 30);
    EXPECT_FALSE(quests.IsKindAllowedForQuest(kQuest, 302, true)) << "heroes alone";

    // The empty line in front moves the limit section down by one. It is then missed and the limit
    // stays 0, while the sections after it are still read.
    const cltQuestManagerOld& late = Load(Form(u"\r\n<LimitLevel Condition>\r\nlevel\r\n60\r\n"), u"//");
    EXPECT_EQ(late.GetQuestInfo(kQuest)->limitLevel, 0) << "one line too late";
    EXPECT_EQ(late.GetQuestInfo(kQuest)->GetStep(0), 7001);
}

TEST_F(QuestFiles, AStepAsksAndGives)
{
    // Six conditions for a step that keeps five; the 600 at the end is the one dropped. Names are
    // turned into numbers: WOLFF1 into 302 and RING into 11.
    const std::u16string six = Condition(u"KILLMON", u"WOLFF1", u"10") + Condition(u"ITEM", u"201", u"2") +
                               Condition(u"ENCHANTITEM3", u"0", u"3") + Condition(u"EQUIPPOS", u"RING", u"1") +
                               Condition(u"MONEY", u"0", u"500") + Condition(u"MONEY", u"0", u"600");
    const cltQuestManagerOld& quests = Load(
        Form(), Step(7001, six,
                    u"<TimeAttack>\r\n90\r\n<Complete Reward>\r\n//\r\n3\tMONEY\t5000000000\t0\r\n1\tITEM\t201\t7\r\n"
                    u"2\tCHAREXP\t40\t0\r\n0\t0\t0\t0\r\n") +
                    Step(7002, Condition(u"MONEY", u"0", u"1") + u"0\t0\t0\r\n",
                        u"<Complete Select Reward>\r\n//\r\n101\t1\r\n102\t2\r\n0\t0\r\n"));
    ASSERT_TRUE(quests.FindQuestByKey(7001));
    const cltQuestStepInfo& step = *quests.FindQuestByKey(7001);
    ASSERT_EQ(step.GetConditionCount(), 5);
    EXPECT_EQ(step.GetCondition(0)->value, 302);
    // The row asks for 3 above plain, and plain is 5.
    EXPECT_EQ(step.GetCondition(2)->target, 8) << "grades count from five";
    EXPECT_EQ(step.GetCondition(3)->value, 11);
    // The file gives 90 seconds and the step keeps milliseconds.
    EXPECT_EQ(step.timeLimit, 90'000u);
    EXPECT_EQ(step.accept.skill, 0);
    const auto& rewards = step.completeReward.entries;
    ASSERT_EQ(rewards.size(), 3u);
    // Rewards are ordered by the number in their first column, not by their place in the file: 1
    // is the item, 2 the experience and 3 the money. The row of zeros ends the list.
    EXPECT_EQ(rewards[0].value, 201);
    EXPECT_EQ(rewards[0].amount, 7);
    // Too large for 32 bits, so the amount has to be kept in a wider type all the way from the
    // file.
    EXPECT_EQ(rewards[2].amount, 5'000'000'000);
    EXPECT_TRUE(step.completeReward.choices.empty()) << "those of the next step";
    EXPECT_EQ(quests.FindQuestByKey(7002)->completeReward.choices.size(), 2u);
}

TEST_F(QuestFiles, AStepWithoutAGoodConditionEndsTheQuest)
{
    // Five ways to spoil a first condition: an equipment place, a monster and an item that are not
    // known, a kind in small letters, and a row with no kind at all.
    for (const std::u16string& first :
        { Condition(u"EQUIPPOS", u"SHIELD", u"1"), Condition(u"KILLMON", u"NOBODY", u"1"),
            Condition(u"ITEM", u"29999", u"1"), Condition(u"killmon", u"WOLFF1", u"1"), std::u16string(u"0\t0\r\n") })
    {
        const cltQuestManagerOld& quests =
            Load(Form(), Step(7001, first) + Step(7002, Condition(u"MONEY", u"0", u"1")));
        EXPECT_EQ(quests.FindQuestByKey(7001)->GetConditionCount(), 0) << ToUtf8(first);
        // The condition of 7002 is a good one by itself, yet it is not kept. One step without
        // conditions ends the reading of those behind it.
        EXPECT_EQ(quests.FindQuestByKey(7002)->GetConditionCount(), 0);
    }
}

TEST_F(QuestFiles, MissingFilesAreTold)
{
    // The file is not put back, so a test added after this one in the suite would find it missing.
    EXPECT_TRUE(platform::DeleteFile(u"NewQuest/SUB4_1.ndt"));
    Load(Form(), u"//");
    std::vector<std::string> told;
    for (const platform::Prompt& prompt : surroundings->prompts.Shown())
        told.push_back(ToUtf8(prompt.text));
    // The prompts are those of the whole suite, so exactly one means that no earlier test raised
    // any. A new test that causes a prompt would change this list.
    EXPECT_THAT(told, ElementsAre("QuestInfo Load Error : NewQuest/SUB4_1.ndt"));
}

TEST(QuestKeywords, HashesAreStored)
{
    EXPECT_EQ(HashQuestText(u""), 0);
    // In numbers: 2 << 5 is 64, 64 ^ 97 is 33, and 33 << 5 is 1056.
    EXPECT_EQ(HashQuestText(u"a"), 1056); // ((2 << 5 ^ 'a') << 5)
    EXPECT_TRUE(HasQuestConditionFlag(79, QuestConditionFlag::TakesAny));
    EXPECT_EQ(FindQuestCondition(u"QUEST_CLEAR_COND_KILLMON")->code, QuestCondition::KILLMON);
}
