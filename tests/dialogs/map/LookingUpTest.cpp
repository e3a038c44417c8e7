// Where players look something up: the books of help and of facts.
#include "demo/DemoPart.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "dialogs/trade/CFItemInfoDlg.h"
#include "game/common/Texts.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "tests/dialogs/world/VillageWindows.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

TEST_F(VillageWindows, HelpButtonsOpenTheBookAtTheirTopic)
{
    constexpr int32_t topics = 5340, text = 5341, wanted = 5339, find = 5337;
    constexpr std::string_view parts[] = { "Edition", "Texts", "HelpTopics" };
    ASSERT_TRUE(WriteDemoParts(parts));
    client.CheckEdition(); // whose language it is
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
using FactsWindow = ItemWindowTest<>;
TEST_F(FactsWindow, TheBookOfFactsIsUsedAroundItsPages)
{
    constexpr std::string_view parts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(parts));
    Open(CFPGameInfoDlg::kId);
    const auto* const book = client.GetDialog<CFPGameInfoDlg>();
    Click(u"button_page2");
    EXPECT_EQ(book->GetCurrentPageIndex(), 1);
    Click(u"button_page1");
    EXPECT_EQ(book->GetCurrentPageIndex(), 0);
}

// The page takes the keys, but the close button is the book's.
TEST_F(FactsWindow, EscapeClosesTheBookOfFacts)
{
    constexpr std::string_view parts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(parts));
    Open(CFPGameInfoDlg::kId);
    const auto* const book = client.GetDialog<CFPGameInfoDlg>();
    const CDialogInterface* const page = client.GetDialog(CFItemInfoDlg::kId);
    ASSERT_TRUE(page && page->IsVisible());
    EXPECT_TRUE(client.Dialogs().CloseTopDialog());
    EXPECT_FALSE(book->IsVisible());
    EXPECT_FALSE(page->IsVisible());
    EXPECT_FALSE(client.Dialogs().CloseTopDialog()) << "nothing else is open";
}
