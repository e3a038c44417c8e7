#include "net/records/PostOffice.h"

#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/community/CFPostOfficeSendDlg.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"

#include <gtest/gtest.h>

TEST(PostOffice, TakesTheEmoticonsAlongWhenItCloses)
{
    UiClient client;
    const SmallModel model(client);
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    auto* const office = client.GetOrOpenDialog<CFPostOfficeBaseDlg>();
    ASSERT_TRUE(office);
    auto* const letter = dynamic_cast<CFPostOfficeSendDlg*>(office->GetChildDialog(CFPostOfficeBaseDlg::kSend));
    ASSERT_TRUE(letter);
    CFAniEmoticonDlg::Toggle(*letter);
    ASSERT_TRUE(client.GetDialog(CFAniEmoticonDlg::kId));
    client.CloseDialog(CFPostOfficeBaseDlg::kId);
    client.Frame();
    EXPECT_FALSE(client.GetDialog(CFAniEmoticonDlg::kId));
}

using PostOfficeTest = ItemWindowTest<>;

TEST_F(PostOfficeTest, TheLetterGoesToWhomThePlayerWasAskedAbout)
{
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    client.GetCharManager()->GetChar(1)->SetWillPeriod(0); // he is rested, and may write to anybody
    Open(CFPostOfficeBaseDlg::kId);
    window = dynamic_cast<CDialogInterface*>(window->GetChildDialog(CFPostOfficeBaseDlg::kSend));
    Find<CDUIEditBox>(*window, u"editbox_charname")->SetText(u"Ann");
    Click(u"button_sendpost");
    Find<CDUIComboBox>(*window, u"combobox_mode")->SelectItem(0); // the guild
    client.AnswerQuestion(true);
    const auto sent = std::ranges::find(client.sent, PostSendRequest::kType, &cltMsg::GetType);
    ASSERT_NE(sent, client.sent.end());
    EXPECT_EQ(std::u16string(sent->Body<PostSendRequest>()->name), u"Ann");
}
