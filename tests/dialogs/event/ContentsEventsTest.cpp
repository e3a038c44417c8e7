// Events that lead through phases: who may apply, and the pull at the great fish.
#include "dialogs/event/CFEventFishApplyDlg.h"
#include "dialogs/event/CFEventFishGaugeDlg.h"
#include "dialogs/event/CFEventFlowerActionTextDlg.h"
#include "dialogs/event/CFEventOXQuizApplyDlg.h"
#include "game/char/Lookups.h"
#include "game/event/cltEventContentsFishManagerClient.h"
#include "game/event/cltEventContentsOXQuizManagerClient.h"
#include "game/event/cltEventFlowerActionManagerClient.h"
#include "net/GameMsg.h"
#include "net/records/EventContents.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

using Fishing = cltEventContentsFishManagerClient;

namespace
{
    // Adds the three managers of events, so that messages about flowers, fishing and the quiz find
    // somebody to take them.
    struct EventClient : RecordingClient
    {
        EventClient()
        {
            pclFlowerEvent = MakeOwned<cltEventFlowerActionManagerClient>();
            pclFishEvent = MakeOwned<Fishing>();
            pclOXEvent = MakeOwned<cltEventContentsOXQuizManagerClient>();
        }
    };

    class ContentsEventsTest : public ItemWindowTest<EventClient>
    {
    protected:
        ContentsEventsTest()
        {
            client.InstallLayout<CFEventFishApplyDlg>();
            client.InstallLayout<CFEventFishGaugeDlg>();
            client.InstallLayout<CFEventOXQuizApplyDlg>();
            FindOwnChar()->Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
            client.GetCharManager().AddChar(*FindOwnChar()); // he stands on no map
            // Twenty is just old enough for fishing, as 19 is refused, but not for the quiz.
            SetLevel(20);
        }

        // The level that counts is the one of the first entry among the player's own people, so
        // this is where it is set.
        static void SetLevel(int16_t level) { FindOwnPerson()->GetSol(0)->SetLevel(level); }

        void Phase(int32_t content, int32_t phase)
        {
            client.Receive(GAMEMSG_RESPONSE_EVENTCONTENTS_STATUS,
                EventContentsPhase{ .content = content, .phase = phase, .length = 90'000 });
        }

        // Two short frames follow the message, so that the gauge has taken over the new state
        // before a test looks at it or presses a key.
        void Fish(uint8_t state)
        {
            client.Receive(GAMEMSG_RESPONSE_EVENFISH_STATUS, FishStatus{ .state = state });
            client.Frame(20);
            client.Frame(20);
        }

        // Starts the game and then makes the player one of those who play, in team 7. What was
        // sent on the way is dropped, so the tests count only what fishing itself sends. The
        // result is null if no gauge has opened.
        CFEventFishGaugeDlg* BeginFishing()
        {
            Phase(Fishing::kFishing, 4);
            client.Receive(GAMEMSG_RESPONSE_EVENTCONTENTS_CHARSTATUS,
                EventContentsPart{ .content = Fishing::kFishing, .part = EventContentsPart::kPlays, .team = 7 });
            client.sent.clear();
            return client.GetDialog<CFEventFishGaugeDlg>();
        }

        // In gauge pixels, from the middle of the zone.
        static int32_t MarkFromZone(const CDialogInterface& gauge)
        {
            // The pictures differ in width, so their middles are compared and not their left
            // edges.
            const auto middle = [&](const char16_t* name)
            {
                const auto* const picture = Find<CDUIImageStatic>(gauge, name);
                return picture->GetX() + picture->GetWidth() / 2;
            };
            return std::abs(middle(u"imagestatic_event_fish_ind") - middle(u"imagestatic_hit_rect"));
        }

        // Asks before each frame and stops without running another, so the gauge is still as it
        // was when the condition held and a key can be pressed at that point. It gives up after
        // 700 frames of 20 ms, 14 seconds.
        bool StepUntil(auto isReached)
        {
            for (int32_t frame = 0; frame < 700; frame++, client.Frame(20))
                if (isReached())
                    return true;
            return false;
        }
    };
}

TEST_F(ContentsEventsTest, FormsAreForThoseWhoAreOldEnough)
{
    // At level 20 the form for the quiz exists but stays hidden.
    Phase(Fishing::kQuiz, 1);
    EXPECT_FALSE(client.GetDialog<CFEventOXQuizApplyDlg>()->IsVisible());
    SetLevel(19);
    Phase(Fishing::kFishing, 1);
    window = client.GetDialog<CFEventFishApplyDlg>();
    ASSERT_TRUE(window);
    EXPECT_FALSE(window->IsVisible());
    SetLevel(20);
    // The form has been there since the phase was told. The level is looked at whenever it is to
    // be shown, so growing older is enough and no new message is needed.
    window->Show();
    EXPECT_TRUE(window->IsVisible());
}

TEST_F(ContentsEventsTest, OneAppliesBeforeItBegins)
{
    Phase(Fishing::kFishing, 1);
    window = client.GetDialog<CFEventFishApplyDlg>();
    ASSERT_TRUE(window);
    client.Frame(700);
    client.sent.clear();
    Click(u"button_apply");
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].Body<EventContentsApply>()->content, Fishing::kFishing);
    // Once the game has begun nobody can apply any more, so the button disappears from the form
    // that is still open.
    Phase(Fishing::kFishing, 4);
    EXPECT_FALSE(Find<CDUIButton>(*window, u"button_apply")->GetVisible());
}

TEST_F(ContentsEventsTest, SpaceCatchesOnlyInTheZone)
{
    CFEventFishGaugeDlg* const gauge = BeginFishing();
    ASSERT_TRUE(gauge);
    gauge->OnSpaceKey(); // nothing bites yet
    Fish(Fishing::kBites);
    // More than 60 pixels from the middle of the zone is a clear miss, and pulling there must send
    // nothing.
    ASSERT_TRUE(StepUntil([&] { return MarkFromZone(*gauge) > 60; }));
    gauge->OnSpaceKey();
    EXPECT_TRUE(client.sent.empty());
    // The miss has used up the first bite, so another is needed before a pull can count.
    Fish(Fishing::kBites);
    ASSERT_TRUE(StepUntil([&] { return MarkFromZone(*gauge) < 8; }));
    gauge->OnSpaceKey();
    gauge->OnSpaceKey(); // one pull a bite
    ASSERT_EQ(client.sent.size(), 1U);
    // The catch is reported for the team, the 7 that BeginFishing() gave the player.
    EXPECT_EQ(client.sent[0].Body<EventContentsAct>()->value, 7);
}

TEST_F(ContentsEventsTest, WhoSleepsOverFiveBitesIsOut)
{
    ASSERT_TRUE(BeginFishing());
    // Before each of the five bites nothing may have been sent, so four missed ones are still
    // forgiven. After the fifth a single message gives the player up, with 2 as its reason.
    for (int32_t bite = 0; bite < 5; bite++)
    {
        EXPECT_TRUE(client.sent.empty());
        Fish(Fishing::kBites);
        Fish(Fishing::kGotAway);
    }
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].Body<EventContentsGiveUp>()->reason, 2);
}

TEST_F(ContentsEventsTest, WhoPlayedBesideThePlayerIsHimselfAgainAfterwards)
{
    cltCharClient& other = *client.GetCharManager().GetChar({ 6 });
    // Sets the part of somebody else directly, as if the server had told it, so that the end of
    // the event has something to clear.
    other.GetEventContents() = { Fishing::kFishing, EventContentsPart::kPlays };
    Phase(Fishing::kFishing, 4);
    EXPECT_EQ(other.GetEventContents().part, EventContentsPart::kPlays);
    // Phase 4 leaves his part alone and phase 7 takes it from him, though no message speaks of him
    // by himself.
    Phase(Fishing::kFishing, 7);
    EXPECT_EQ(other.GetEventContents().part, EventContentsPart::kNone) << "else his name would stay away";
}

TEST(ContentsEventsWordsTest, FlowerWordsCountWithoutMarks)
{
    // The pieces join to "Rose - s..!". Only R, o, s, e and s count, which makes five; blanks,
    // dash, dots and exclamation mark do not.
    CFEventFlowerActionTextDlg words;
    words.AppendText(u"Ro");
    words.AppendText(u"se - s..!");
    EXPECT_EQ(words.CountLetters(), 5);
}
