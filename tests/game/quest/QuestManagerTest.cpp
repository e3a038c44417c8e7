/*
 * Fills a quest manager by hand and looks its steps up by unique, key and index, with
 * BuildStepIndex between the adding and the looking up. A second test asks a manager straight from
 * its constructor about its quest forms.
 */
#include "game/quest/cltQuestManagerOld.h"

#include <gtest/gtest.h>

TEST(QuestManager, FindsStepsByTheirNumber)
{
    cltQuestManagerOld quests;
    quests.GetQuestInfo(2)->AddStep(3, 700)->timeLimit = 5;
    quests.GetQuestInfo(2)->AddStep(31, 701);
    quests.GetQuestInfo(9)->AddStep(0, 700); // the first quest keeps it
    // Quest 9 already has a step 0, so a second unique for that number gives null.
    EXPECT_EQ(quests.GetQuestInfo(9)->AddStep(0, 702), nullptr);
    quests.BuildStepIndex();

    EXPECT_EQ(quests.FindQuestOfUnique(700), 2);
    EXPECT_EQ(quests.FindQuestByKey(700)->timeLimit, 5u);
    EXPECT_EQ(quests.FindQuestByKey(703), nullptr);
    EXPECT_EQ(quests.FindStepIndex(2, 701), 31);
    // Quests 0 and -1 hold no steps, but they answer differently: 0 for the first, -1 for the
    // second.
    EXPECT_EQ(quests.FindStepIndex(0, 701), 0);
    EXPECT_EQ(quests.FindStepIndex(-1, 701), -1);
    EXPECT_EQ(quests.GetStepUnique(2, 32), 0);
    EXPECT_EQ(quests.GetQuestInfo(0), nullptr);
    EXPECT_EQ(quests.GetQuestInfo(cltQuestManagerOld::kQuests), nullptr);
}

TEST(QuestManager, KnowsTheForms)
{
    const cltQuestManagerOld quests;
    EXPECT_EQ(quests.GetQuestFormCount(), 630);
    EXPECT_EQ(quests.FindQuestNumberByForm(u"scn27_1"), 458);
    EXPECT_EQ(quests.FindQuestNumberByForm(u"none"), -1);
    EXPECT_TRUE(quests.IsKindAllowedForQuest(1, 1, false));
    EXPECT_FALSE(quests.IsKindAllowedForQuest(181, 1, false)); // a number that no quest has
}
