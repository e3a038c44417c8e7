// A talk with a quest giver, from the first page to the thanks.
#include "net/records/QuestTalk.h"

#include "dialogs/quest/CFNewQuestDlg.h"
#include "dialogs/quest/CFQuestSelectItemDlg.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/quest/QuestConditions.h"
#include "game/quest/QuestMessages.h"
#include "game/quest/QuestWays.h"
#include "game/quest/cltQuestManagerOld.h"
#include "net/GameMsg.h"
#include "net/records/QuestNews.h"
#include "tests/dialogs/world/VillageWindows.h"
#include "ui/CDUIColorStatic.h"

namespace
{
    // kSlot is the place of the step within its quest, kStep the number by which progress messages
    // name it. The bit for a finished step comes from the place: 1 << 2 is 4.
    constexpr int32_t kQuest = 41, kStep = 1011, kSlot = 2, kGuard = 7002;
    constexpr int32_t kNext = 2117, kStart = 2118, kAnswer = 2126, kWords = 2106;

    // Puts the player's own character and a quest of one step into the client, so that a test can
    // play the server with Tell and watch the windows. The character is a member here, while the
    // character manager is only handed its address.
    struct QuestTalk : VillageWindows
    {
        QuestTalk()
        {
            client.pclPersonInfoManager = MakeOwned<cltPersonInfoManager>();
            client.pclQuestManager = MakeOwned<cltQuestManagerOld>();
            client.GetCharManager().PlaceChar(kOwnSlot, &self);
            self.Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);

            cltQuestRecord& quest = *client.GetQuestManager().GetQuestInfo(kQuest);
            cltQuestStepInfo& step = *quest.AddStep(kSlot, kStep);
            // The last test sets level 51, one above this limit, to be refused the step.
            step.accept.limitLevel = 50;
            // One condition, a quiz, is what makes the talk show its answer box once the step is
            // under way.
            step.conditionCount = 1;
            step.conditions[0].kind = 230; // a quiz
            cltQuestStepText& text = *quest.EditStepText(kSlot);
            // Two greeting pages mean two clicks on kNext: the first turns the page, the second
            // sends the request.
            text.greeting.lines.resize(2);
            text.greeting.lines[0].Set(u"a", u"Halt!");
            text.greeting.lines[1].Set(u"b", u"What burns all night?");
            text.middle.lines.resize(1);
            text.middle.lines[0].Set(u"c", u"Well?");
            text.complete.lines.resize(1);
            text.complete.lines[0].Set(u"d", u"The lamp!");
            // Has to follow the adding of steps; a test that adds another step calls it again.
            client.GetQuestManager().BuildStepIndex();
        }

        // The slot is emptied first, since self is destroyed before the base that holds the
        // client, and the manager would otherwise keep a pointer to a character that is gone.
        ~QuestTalk() override { client.GetCharManager().PlaceChar(kOwnSlot, nullptr); }

        // Plays the server's news about the quest and runs a frame so that open windows can
        // follow. A currentStep of 0 means that no step is being done: with a bit in done the step
        // was finished, without one the quest was given up.
        void Tell(int32_t currentStep, int16_t stage, uint32_t done = 0)
        {
            QuestUpdate update{ .quest = kQuest, .entry = {} };
            update.entry.currentStep = currentStep;
            update.entry.stage = stage;
            update.entry.doneSteps = done;
            client.Receive(GAMEMSG_RESPONSE_UPDATEQUEST, update);
            client.Frame(200);
        }
        cltCharClient self{ &client.GetCharManager() };
        // Counts all requests sent since the test began, so the expected numbers add up over a
        // talk: 1 for taking the step, 2 with the answer, 3 with the end.
        size_t CountRequests() { return size_t(std::ranges::count(client.sent, QuestGoingRequest::kType)); }
    };
}

TEST_F(QuestTalk, GoesFromTheFirstPageToTheThanks)
{
    client.OpenDialog(CFNewQuestDlg::kId);
    auto& talk = *client.GetDialog<CFNewQuestDlg>();
    talk.OpenForNpc(kGuard, kQuest, false);
    client.Frame(200);
    const auto& words = dynamic_cast<const CDUIColorStatic&>(*talk.FindControl(kWords));
    EXPECT_EQ(std::u16string_view(words.GetText()), u"Halt!");
    Click(talk, kNext);
    EXPECT_EQ(std::u16string_view(words.GetText()), u"What burns all night?");
    EXPECT_EQ(CountRequests(), 0u);
    Click(talk, kNext); // past the last page: he takes it
    EXPECT_EQ(CountRequests(), 1u);

    // The talk moves on only with the server's word: the click before sent a request, and this
    // reply brings up the question.
    Tell(kStep, QuestProgressEntry::UnderWay);
    ASSERT_TRUE(talk.FindControl(kAnswer)->GetVisible());
    EXPECT_FALSE(words.GetVisible());
    // The box must have the focus before text is typed, and Pump delivers the typed characters
    // before the next click.
    Click(talk, kAnswer);
    TypeText("lamp");
    Pump();
    Click(talk, kStart);
    EXPECT_EQ(CountRequests(), 2u);

    Tell(kStep, QuestProgressEntry::Complete);
    EXPECT_EQ(std::u16string_view(words.GetText()), u"The lamp!");
    Click(talk, kNext);
    EXPECT_EQ(CountRequests(), 3u);
    // No current step and the bit for slot 2, so the quest is over and the talk closes itself. The
    // window is gone only after the queue of closing dialogs has been worked off.
    Tell(0, 0, 1 << kSlot);
    client.Dialogs().CloseQueuedDialogs();
    EXPECT_FALSE(IsShown(CFNewQuestDlg::kId));
}

TEST_F(QuestTalk, TheChoiceOfARewardEndsWhenHeTalksToSomebodyElse)
{
    constexpr int32_t kOtherQuest = 42, kOtherStep = 1021, kCook = 7003;
    client.GetQuestManager().GetQuestInfo(kOtherQuest)->AddStep(0, kOtherStep);
    // With two rewards to choose from, kStart opens the selection window instead of finishing the
    // step at once.
    client.GetQuestManager().GetQuestInfo(kQuest)->EditStepInfo(kSlot)->completeReward.choices.resize(2);
    client.GetQuestManager().BuildStepIndex();
    Tell(kStep, QuestProgressEntry::UnderWay);
    client.OpenDialog(CFNewQuestDlg::kId);
    auto& talk = *client.GetDialog<CFNewQuestDlg>();
    talk.OpenForNpc(kGuard, kQuest, false);
    client.Frame(200);
    Click(talk, kStart);
    ASSERT_TRUE(IsShown(CFQuestSelectItemDlg::kId));
    // No frame runs between this call and the check, so opening the second talk must itself close
    // the selection. A choice left open would still belong to the guard's quest.
    talk.OpenForNpc(kCook, kOtherQuest, false);
    EXPECT_FALSE(IsShown(CFQuestSelectItemDlg::kId)) << "one of the cook's would be given";
}

TEST_F(QuestTalk, PagesOfQuestsFillTheTable)
{
    PersonQuestPage page;
    // A page carries consecutive entries from its start: the first lands in 600, so 599 must stay
    // 0, and 651 is the last the table holds.
    page.start = 600;
    for (QuestProgressEntry& entry : page.entries)
        entry.counter = 7;
    client.Receive(GAMEMSG_RESPONSE_PERSON_QUEST, page);
    const PersonQuestProgress& progress = *client.GetPersonInfoManager().GetQuestInfo(kOwnSlot);
    EXPECT_EQ(progress.GetEntry(599)->counter, 0);
    EXPECT_EQ(progress.GetEntry(651)->counter, 7);
    client.Receive(GAMEMSG_RESPONSE_UPDATEQUEST, QuestUpdate{ .quest = 652, .entry = {} }); // there is none
}

TEST_F(QuestTalk, GivenUpItLeavesRoomForTheNextThatHasToBeDoneInTime)
{
    const PersonQuestProgress& progress = *client.GetPersonInfoManager().GetQuestInfo(kOwnSlot);
    // The time limit may be told before the quest itself. The update to the same step that follows
    // must keep it; giving the quest up then clears it.
    client.Receive(GAMEMSG_RESPONSE_TIMEATTACKQUESTTIME, QuestTimeAttack{ .quest = kQuest, .step = kStep });
    Tell(kStep, QuestProgressEntry::UnderWay);
    EXPECT_EQ(progress.GetTimeAttackStep(), kStep);
    Tell(0, 0);
    EXPECT_EQ(progress.GetTimeAttackStep(), 0);

    Tell(kStep, QuestProgressEntry::UnderWay);
    client.Receive(GAMEMSG_RESPONSE_TIMEATTACKQUESTTIME, QuestTimeAttack{ .quest = kQuest, .step = kStep });
    // The entries of this page are empty, and isLast ends the list, so the quest taken above
    // counts as gone along with its time limit.
    PersonQuestPage all;
    all.isLast = 1;
    client.Receive(GAMEMSG_RESPONSE_PERSON_QUEST, all);
    EXPECT_EQ(progress.GetTimeAttackStep(), 0) << "all quests are told anew, and it is not among them";
}

TEST_F(QuestTalk, WhatWasDoneInTimeNoLongerRunsOut)
{
    const PersonQuestProgress& progress = *client.GetPersonInfoManager().GetQuestInfo(kOwnSlot);
    Tell(kStep, QuestProgressEntry::UnderWay);
    client.Receive(GAMEMSG_RESPONSE_TIMEATTACKQUESTTIME, QuestTimeAttack{ .quest = kQuest, .step = kStep });
    // The step is still the current one here, but its stage alone is enough to clear the time
    // limit.
    Tell(kStep, QuestProgressEntry::Complete);
    EXPECT_EQ(progress.GetTimeAttackStep(), 0);
}

TEST_F(QuestTalk, SendsToEachPlaceOnce)
{
    cltQuestStepInfo& step = *client.GetQuestManager().GetQuestInfo(kQuest)->EditStepInfo(kSlot);
    step.conditionCount = 2;
    for (int32_t i = 0; i < 2; i++)
    {
        step.conditions[i].kind = int16_t(QuestCondition::GOMAPPOS);
        // The two places differ only in x, 10 and 100, so the result shows which goal was picked.
        step.conditions[i].location = { .map = 5, .x = 10 + 90 * i, .y = 20 };
    }
    Tell(kStep, QuestProgressEntry::UnderWay);
    QuestLocation way;
    EXPECT_TRUE(GetQuestGoalLocation(kQuest, 1, way));
    EXPECT_EQ(way.x, 100) << "the second goal's place, not the first's";

    QuestProgressEntry& entry = *client.GetPersonInfoManager().GetQuestInfo(kOwnSlot)->GetEntry(kQuest);
    // Tell sends an entry with empty conditions. For a step already under way the count of 1 must
    // survive that, or the player would be sent to the same place again; after giving up and
    // taking the step anew it starts from 0.
    entry.conditions[0].count = 1; // he has been there
    Tell(kStep, QuestProgressEntry::UnderWay);
    EXPECT_EQ(entry.conditions[0].count, 1) << "news of another goal";
    Tell(0, 0);
    Tell(kStep, QuestProgressEntry::UnderWay);
    EXPECT_EQ(entry.conditions[0].count, 0) << "taken anew";
}

TEST_F(QuestTalk, WhoHasOutgrownAStepStillEndsIt)
{
    const cltQuestStepInfo& step = *client.GetQuestManager().GetQuestInfo(kQuest)->GetStepInfo(kSlot);
    client.GetPersonInfoManager().GetPersonInfo(kOwnSlot)->GetMaster().SetLevel(51);
    int32_t reason = -1;
    EXPECT_FALSE(self.CanAcceptQuest(step, reason, 0));
    Tell(kStep, QuestProgressEntry::UnderWay);
    // The level limit guards only the taking of a step. Level 51 is above 50, so the step is
    // refused at first, but once it is under way the same call lets it through.
    EXPECT_TRUE(self.CanAcceptQuest(step, reason, 0));
}
