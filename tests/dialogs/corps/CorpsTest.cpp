// The corps: an invitation, somebody who waits, and a hall whose places the server tells.
#include "demo/world/Corps.h"

#include "demo/TableText.h"
#include "dialogs/corps/CFCorpsCreate.h"
#include "dialogs/corps/CFCorpsCreateAlarmDlg.h"
#include "dialogs/corps/CFCorpsSolSelect.h"
#include "dialogs/corps/CFCorpsWaitDlg.h"
#include "dialogs/quest/CFQuestAlarmDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/community/cltCorpsManager.h"
#include "game/quest/QuestAlarmManager.h"
#include "game/quest/QuestMessages.h"
#include "game/quest/cltQuestManagerOld.h"
#include "net/GameMsg.h"
#include "net/records/Corps.h"
#include "tests/dialogs/ItemWindowTest.h"

using namespace demo;

namespace
{
    // ItemWindowTest supplies the client, the current window, and Open() and Click(), which act on
    // that window. The tests here feed in corps messages and look at windows, at the hall or at
    // what was sent.
    class CorpsTest : public ItemWindowTest<>
    {
    protected:
        CorpsTest()
        {
            // A cltCorpsManager reads its tables when it is constructed, so they have to be
            // written first. The client's own manager is older than these files; tests that need
            // its tables assign it a new one.
            constexpr std::string_view parts[] = { "Layouts", "Corps" };
            EXPECT_TRUE(WriteDemoParts(parts));
            FindOwnChar()->Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
        }
    };
}

TEST_F(CorpsTest, ReadsWhoBelongsToWhich)
{
    // A manager of the test's own, made after the tables were written, so it knows them without
    // touching the client's.
    const cltCorpsManager corps;
    std::vector<int32_t> kinds;
    corps.CollectCorpsKinds(1, kinds);
    EXPECT_EQ(kinds, (std::vector{ 138, 148 }));
    // The kind is drawn at random, so the test can only ask whether it belongs to some corps, not
    // which one it is.
    EXPECT_TRUE(corps.IsCorpsKind(corps.GetRandomAlarmKind()));
    ASSERT_TRUE(corps.GetHallRow(2));
    // Hall levels count from one and the demo array from zero, so the row of level 2 is compared
    // with element 1.
    EXPECT_EQ(corps.GetHallRow(2)->values[0], kHallLevels[1].places);
}

TEST_F(CorpsTest, InvitesUntilHeHasJoined)
{
    client.Receive(GAMEMSG_RESPONSE_CORPS_SOL_ETC, CorpsStateNews{ .hallLevel = 1 });
    EXPECT_TRUE(client.GetDialog<CFCorpsCreateAlarmDlg>());
    // Naming a kind that waits turns the invitation into the waiting window. The same message
    // raises the hall from level 1 to 2, and that has to reach the player's character.
    client.Receive(GAMEMSG_RESPONSE_CORPS_SOL_ETC, CorpsStateNews{ .state = 1, .waitingKind = 148, .hallLevel = 2 });
    client.Frame();
    EXPECT_FALSE(client.GetDialog<CFCorpsCreateAlarmDlg>());
    EXPECT_TRUE(client.GetDialog<CFCorpsWaitDlg>());
    EXPECT_EQ(FindOwnChar()->GetHallLevel(), 2);
    // The window was opened by a message and not by Open(), so it has to be made the current one
    // before Click() can find its control.
    window = client.GetDialog(CFCorpsWaitDlg::kId);
    // Drops what was sent before, so that the one message counted afterwards is the click's.
    client.sent.clear();
    Click(u"imagestatic_text");
    ASSERT_EQ(client.sent.size(), 1U);
    // The state is still 1 but no kind is named, which means that nobody waits any longer, and the
    // window has to go.
    client.Receive(GAMEMSG_RESPONSE_CORPS_SOL_ETC, CorpsStateNews{ .state = 1, .hallLevel = 2 });
    client.Frame();
    EXPECT_FALSE(client.GetDialog<CFCorpsWaitDlg>());
}

TEST_F(CorpsTest, TheCorpsThatHeJoinsEndsTheInvitation)
{
    client.Receive(GAMEMSG_RESPONSE_CORPS_SOL_ETC, CorpsStateNews{});
    // Joining is told by another message than the state of the corps. The invitation has to end on
    // this one too, without news of the state in between.
    client.Receive(GAMEMSG_RESPONSE_CORPS_INFO, CorpsNews{ .corps = 1, .isSelected = 1, .closes = 1 });
    client.Frame();
    EXPECT_FALSE(client.GetDialog<CFCorpsCreateAlarmDlg>());
}

TEST_F(CorpsTest, TheHallIgnoresPlacesThatItLacks)
{
    CorpsHallNews news;
    // Entry i speaks of place 115 + i, so places[0] is meant for 115 and places[9] for 124. The
    // first has to arrive, and the other must not end up in a neighbouring place.
    for (int32_t i = 0; i < CorpsHallNews::kOnce; i++)
        news.indexes[i] = 115 + i;
    news.places[0].kind = 138;
    news.places[9].kind = 138;
    client.Receive(GAMEMSG_RESPONSE_TGAMEMSG, news);
    const cltPersonInfoManager& persons = client.GetPersonInfoManager();
    EXPECT_EQ(persons.GetSecondTableEntry(kOwnSlot, 115)->GetKind(), 138);
    // The entry for place 116 came with no kind, so the place must still be empty.
    EXPECT_EQ(persons.GetSecondTableEntry(kOwnSlot, 116)->GetKind(), 0);
}

TEST_F(CorpsTest, TeachersLeaveAfterALesson)
{
    CorpsHallNews hall;
    // Here entry and place have the same number, so the places filled below are 0, 3 and 4 of the
    // hall.
    for (int32_t i = 0; i < CorpsHallNews::kOnce; i++)
        hall.indexes[i] = i;
    for (const int32_t place : { 0, 3, 4 })
        hall.places[place] = { .kind = 138, .level = 5 };
    client.Receive(GAMEMSG_RESPONSE_TGAMEMSG, hall);
    CorpsLessonNews news{ .learner = 3, .exp = 1440, .success = 1, .level = 7 };
    // Container 0 means that there is no such teacher. Their index keeps its default and must not
    // be read as a place, which is why place 0 is filled and has to survive the lesson.
    for (HallMemberRef& teacher : news.teachers)
        teacher.container = 0;
    // The only real teacher, at place 4. He is used up by the lesson, while the learner at place 3
    // gets level 7 and experience 1440.
    news.teachers[0] = { .index = 4 };
    client.Receive(GAMEMSG_RESPONSE_CORPS_SOL_COMPOSE, news);
    const cltPersonInfoManager& persons = client.GetPersonInfoManager();
    EXPECT_TRUE(persons.GetSecondTableEntry(kOwnSlot, 0)->IsUsed());
    EXPECT_EQ(persons.GetSecondTableEntry(kOwnSlot, 3)->GetLevel(), 7);
    EXPECT_EQ(persons.GetSecondTableEntry(kOwnSlot, 3)->GetExp(), 1440);
    EXPECT_FALSE(persons.GetSecondTableEntry(kOwnSlot, 4)->IsUsed());
}

TEST_F(CorpsTest, TheChoiceTurnsAndLeadsToItsPeople)
{
    client.GetCorpsManager() = cltCorpsManager(); // reads what has been written since
    Open(CFCorpsCreate::kId);
    Click(u"button_right");
    // Eight steps of 120 ms give the turning 960 ms to come to rest before the choice is accepted.
    for (int32_t step = 0; step < 8; step++)
        client.Frame(120);
    Click(u"button_accept");
    EXPECT_TRUE(client.GetDialog<CFCorpsSolSelect>());
    EXPECT_FALSE(client.GetDialog<CFCorpsCreate>());
}

TEST_F(CorpsTest, TheChoiceDoesNotCoverAFight)
{
    client.GetCorpsManager() = cltCorpsManager();
    Open(CFCorpsCreate::kId);
    // The window is hidden and not closed, so the pointer stays good through the fight, and
    // leaving the arena brings the same window back.
    client.EnterStage(Stage::Arena);
    EXPECT_FALSE(window->IsVisible());
    client.LeaveStage(Stage::Arena);
    EXPECT_TRUE(window->IsVisible());
}

TEST_F(CorpsTest, HisMainOneBringsNewsOfItsQuests)
{
    constexpr int32_t quest = 41; // SUB2_1
    client.GetCorpsManager() = cltCorpsManager();
    cltQuestManagerOld& quests = client.GetQuestManager();
    // Gives the quest one step, so there is something left to do in it. The update at the end
    // marks this step as done.
    ASSERT_TRUE(quests.GetQuestInfo(quest)->AddStep(0, 1011));
    // Ties the quest to corps 1 and to no other. The file has to be saved before
    // LoadQuestAlarmInfo() reads it, and the quest has to be known under its name by then.
    ASSERT_TRUE(SaveTable(u"LANG\\eng\\NewQuest\\QuestAlamInfo.ndt",
        u"// who tells of which\r\n[QuestAlamInfo]\r\ncorps1\tSUB2_1\t1\t1\tNULL\tguard.tga\r\n"));
    quests.GetAlarms().LoadQuestAlarmInfo(quests);
    client.Receive(GAMEMSG_RESPONSE_CORPS_INFO, CorpsNews{ .corps = 1, .isSelected = 1 });
    client.Receive(GAMEMSG_RESPONSE_UPDATEQUEST, QuestUpdate{ .quest = quest, .entry = {} });
    EXPECT_FALSE(client.GetDialog<CFQuestAlarmDlg>())
        << "he may have done what it needs long ago: most is not told yet";
    // Corps 2 becomes the main one before the last page of quests arrives. When that page
    // completes what is known, nothing may be shown, because the table has no row for corps 2.
    client.Receive(GAMEMSG_RESPONSE_CORPS_MAINSELECT, std::array{ 2 });
    client.Receive(GAMEMSG_RESPONSE_PERSON_QUEST, PersonQuestPage{ .start = 600, .isLast = 1 });
    EXPECT_FALSE(client.GetDialog<CFQuestAlarmDlg>());
    // Now everything has been told and the main corps has news, so choosing it is enough to open
    // the window at once.
    client.Receive(GAMEMSG_RESPONSE_CORPS_MAINSELECT, std::array{ 1 });
    EXPECT_TRUE(client.GetDialog<CFQuestAlarmDlg>());
    client.Receive(GAMEMSG_RESPONSE_CORPS_MAINSELECT, std::array{ 2 });
    client.Frame();
    EXPECT_FALSE(client.GetDialog<CFQuestAlarmDlg>()) << "those of the former one go with it";
    client.Receive(GAMEMSG_RESPONSE_CORPS_MAINSELECT, std::array{ 1 });
    EXPECT_TRUE(client.GetDialog<CFQuestAlarmDlg>());
    // With its only step done the quest needs no news any more, and the open window has to close
    // although the main corps has not changed.
    client.Receive(GAMEMSG_RESPONSE_UPDATEQUEST, QuestUpdate{ .quest = quest, .entry = { .doneSteps = 1 } });
    client.Frame();
    EXPECT_FALSE(client.GetDialog<CFQuestAlarmDlg>()) << "a game master has spared him the quest";
}
