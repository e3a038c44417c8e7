// What players do for each other: a good word, a lesson.
#include "dialogs/community/CFInstructInfoDlg.h"
#include "dialogs/community/Recommendations.h"
#include "game/char/Lookups.h"
#include "game/char/cltMonsterBook.h"
#include "net/GameMsg.h"
#include "net/records/Recommendation.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIEditBox.h"

#include <gtest/gtest.h>

TEST(Lessons, GiveTheFirstGradeThatThePupilLacks)
{
    constexpr int32_t wolf = 302;
    UiClient client;
    const SmallModel model(client);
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

TEST(Recommendations, ANameCanBeGivenOnce)
{
    UiClient client;
    const SmallModel model(client);
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    auto* const overview = client.GetOrOpenDialog<CFRecommendSystemDlg>();
    ASSERT_TRUE(overview);
    const auto& name = static_cast<const CDUIEditBox&>(*overview->FindControlByName(u"editbox_recommendname"));
    const struct
    {
        RecommendState state;
        bool open;
        std::u16string_view name;
    } cases[] = {
        { {}, true, u"" },
        { { .isClosed = 1 }, false, u"" },
        { { .recommender{ u"Mira" } }, false, u"Mira" },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(&c - cases);
        client.Receive(GAMEMSG_RESPONSE_RECOMMENDPOINTSHOW, c.state);
        EXPECT_EQ(overview->FindControlByName(u"button_recommendregist")->GetVisible(), c.open);
        EXPECT_EQ(name.GetEnabled(), c.open);
        EXPECT_EQ(std::u16string_view(name.GetText()), c.name);
    }
}
