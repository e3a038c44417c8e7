#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/community/CFPostOfficeSendDlg.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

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
