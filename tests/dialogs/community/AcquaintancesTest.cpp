// What players do for each other: a good word, a lesson.
#include "dialogs/community/CFInstructInfoDlg.h"
#include "dialogs/community/Recommendations.h"
#include "game/char/Lookups.h"
#include "game/char/cltMonsterBook.h"
#include "net/GameMsg.h"
#include "net/records/Recommendation.h"
#include "net/records/Teaching.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIEditBox.h"

#include <gtest/gtest.h>

// Tries what players do for one another, from a bare rule up to the windows built on it. The first
// test puts pairs of monster books straight to GetTeachableGrade. The lesson tests work the
// instruction window with clicks and answers from the server, and the last test compares the
// recommendation window before and after a name was given. The windows need their layouts written
// before they open.
TEST(Lessons, GiveTheFirstGradeThatThePupilLacks)
{
    constexpr int32_t wolf = 302;
    UiClient client;
    const SmallModel model(client);
    // The answer is the lowest grade that the teacher has and the pupil lacks, or -1 if there is
    // none. Gaps do not matter: a teacher with only 1 can teach it to a pupil who has 0 and 2.
    const struct
    {
        std::vector<int32_t> teacher, pupil;
        int32_t grade;
    } cases[] = {
        { {}, {}, -1 },
        { { 0 }, {}, 0 },
        { { 0, 1 }, { 0 }, 1 },
        { { 0 }, { 0 }, -1 },
        { { 1 }, { 0, 2 }, 1 },
        { { 3 }, {}, 3 },
        { { 0, 1 }, { 0, 1, 2, 3 }, -1 },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(&c - cases);
        cltMonsterBook teacher, pupil;
        for (const int32_t grade : c.teacher)
            teacher.Set(wolf, grade, true);
        for (const int32_t grade : c.pupil)
            pupil.Set(wolf, grade, true);
        EXPECT_EQ(GetTeachableGrade(wolf, teacher, pupil), c.grade);
    }
}

struct LessonTest : ItemWindowTest<>
{
    LessonTest()
    {
        // By now the base class has made the client and the model, and no window is open yet.
        constexpr std::string_view layouts[] = { "Layouts" };
        EXPECT_TRUE(WriteDemoParts(layouts));
    }
};

TEST_F(LessonTest, TheNextOneGoesOnFromWhatThePupilHasLearned)
{
    Open(CFInstructInfoDlg::kId);
    static_cast<CFInstructInfoDlg*>(window)->Open({ 77 });
    client.Frame(2000);
    Click(u"button_makeskill");
    // Drops whatever the click sent, so that the messages counted below come from the answers
    // alone.
    client.sent.clear();
    // A refusal must not lead to another request; only a lesson that was taught does.
    client.Receive(GAMEMSG_RESPONSE_INSTRUCTACCEPT, TeachingOffer{ .kind = TeachingOffer::kCraftRefused });
    EXPECT_TRUE(client.sent.empty());
    client.Receive(GAMEMSG_RESPONSE_INSTRUCTACCEPT, TeachingOffer{ .kind = TeachingOffer::kCraftTaught });
    // Has to stop the test on failure, since the next line reads the first message.
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].GetType(), PupilRequest::kType);
}

TEST_F(LessonTest, TheWindowUnfoldsWithItsButtonsOnTheScreen)
{
    Open(CFInstructInfoDlg::kId);
    static_cast<CFInstructInfoDlg*>(window)->Open({ 77 });
    const CDUIControl &close = *window->FindControl(kCloseButton), &fold = *window->FindControlByName(u"button_mini");
    // The unfolded height is the measure for both rounds: the first click must make the window
    // lower, the second must bring it back to at least this.
    const int32_t height = window->GetHeight();
    for (const bool isFolded : { true, false })
    {
        SCOPED_TRACE(isFolded);
        Click(u"button_mini");
        EXPECT_EQ(window->GetHeight() < height, isFolded);
        EXPECT_GT(close.GetX(), fold.GetX());
        EXPECT_LT(close.GetX(), window->GetWidth());
        // Leaves 208 by 27 pixels of a 1024 by 768 screen, enough for the folded window only.
        // Unfolding there has to move it back, which the last two checks test.
        if (isFolded)
            window->SetPosition(816, 741); // in the corner
    }
    EXPECT_LE(window->GetX() + window->GetWidth(), 1024);
    EXPECT_LE(window->GetY() + window->GetHeight(), 768);
}

TEST(Recommendations, ANameCanBeGivenOnce)
{
    UiClient client;
    const SmallModel model(client);
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    auto* const overview = client.GetOrOpenDialog<CFRecommendSystemDlg>();
    ASSERT_TRUE(overview);
    const auto& name = static_cast<const CDUIEditBox&>(*overview->FindControlByName(u"editbox_recommendname"));
    for (const bool wasGiven : { false, true })
    {
        SCOPED_TRACE(wasGiven);
        // Set before the refresh, so that the controls are brought up to date with the new value.
        FindOwnPerson()->SetRecommended(wasGiven);
        client.Receive(GAMEMSG_RESPONSE_RECOMMENDPOINTSHOW, { 1, 2, 3, 4 }); // says nothing
        overview->Refresh();
        // Two truth values that must differ: the button shows and the box is enabled while no name
        // was given, and neither is so afterwards.
        EXPECT_NE(overview->FindControlByName(u"button_recommendregist")->GetVisible(), wasGiven);
        EXPECT_NE(name.GetEnabled(), wasGiven);
        EXPECT_TRUE(std::u16string_view(name.GetText()).empty());
    }
}
