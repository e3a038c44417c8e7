// Where players look something up: the books of help and of facts.
#include "demo/DemoPart.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "dialogs/world/CFGameHelperDlg.h"
#include "game/common/Texts.h"
#include "tests/dialogs/world/VillageWindows.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

TEST_F(VillageWindows, HelpButtonsOpenTheBookAtTheirTopic)
{
    constexpr int32_t topics = 5340, text = 5341, wanted = 5339, find = 5337;
    constexpr std::string_view parts[] = { "Texts", "HelpTopics" };
    ASSERT_TRUE(WriteDemoParts(parts));
    ASSERT_TRUE(LoadTextTables());

    ShowGameHelper(148);
    client.Frame();
    ASSERT_TRUE(IsShown(CFGameHelperDlg::kId));
    auto& help = *client.GetDialog<CFGameHelperDlg>();
    auto& list = dynamic_cast<CDUIListBox&>(*help.FindControl(topics));
    const auto title = [&] { return std::u16string(list.GetItemText(list.GetSelectedIndex(), 0)); };
    EXPECT_EQ(title(), u"  Repairs ");
    EXPECT_NE(std::u16string_view(dynamic_cast<CDUIColorStatic&>(*help.FindControl(text)).GetText()).find(u"Gerda"),
        std::u16string_view::npos);
    help.SelectTopic(99'999);
    EXPECT_EQ(title(), u"  Repairs ");

    // A word of a title; a header hands on to what stands below it.
    Click(help, wanted);
    TypeText("Other");
    Pump();
    Click(help, find);
    EXPECT_EQ(title(), u"  Talking ");
}

// A page covers most of the book; what stands beside it belongs to the book and is used all the same.
TEST_F(VillageWindows, TheBookOfFactsIsUsedAroundItsPages)
{
    constexpr int32_t firstMark = 7087;
    auto& facts = Open<CFPGameInfoDlg>();
    for (const int32_t page : { 1, 4, 0 })
    {
        Click(facts, firstMark + page);
        EXPECT_EQ(facts.GetCurrentPageIndex(), page);
    }
    Press(SDL_SCANCODE_ESCAPE, SDLK_ESCAPE);
    EXPECT_FALSE(facts.IsVisible());
}
