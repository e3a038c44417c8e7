/*
 * Types into the login window as a player would and checks what it hands to the client. Enter
 * leaves an action that can be taken once, and the record with the account and password is fetched
 * after it. If a field is empty, no action arises and a text is shown instead.
 */
#include "dialogs/login/CFLoginDlg.h"
#include "tests/NumberedTexts.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIStatic.h"

#include <gtest/gtest.h>

namespace
{
    struct LoginTest : testing::Test
    {
        LoginTest()
        {
            InstallNumberedTexts(client.folder);
            client.InstallLayout<CFLoginDlg>();
            Open();
        }
        void Open()
        {
            client.CloseDialog(CFLoginDlg::kId);
            dialog = client.GetDialog<CFLoginDlg>(true);
            dialog->ReturnToLogin(nullptr, false);
            client.Frame();
        }
        // Relies on the account field having the focus in a fresh window; the tab leads to the
        // password and the return submits both.
        void TypeAndEnter(std::u16string_view account, std::u16string_view password)
        {
            client.Type(account);
            client.Key(platform::VK_TAB);
            client.Type(password);
            client.Type(u"\r");
        }

        UiClient client;
        CFLoginDlg* dialog;
    };
}

TEST_F(LoginTest, HandsOutWhatWasTypedOnce)
{
    TypeAndEnter(u"AnnA", u"0123456789abcdef");
    EXPECT_EQ(dialog->TakeAction(), CFLoginDlg::kLogin);
    EXPECT_EQ(dialog->TakeAction(), CFLoginDlg::kNothing);
    LoginRecord record;
    dialog->GetLoginRecord(record);
    EXPECT_EQ(std::u16string_view(record.account), u"anna");
    EXPECT_EQ(std::u16string_view(record.password), u"0123456789ab"); // as many as the servers know
    // The first call hands the password out and wipes it, so a second one finds it empty.
    dialog->GetLoginRecord(record);
    EXPECT_EQ(std::u16string_view(record.password), u"");
}

TEST_F(LoginTest, AsksForBoth)
{
    TypeAndEnter(u"anna", u"");
    EXPECT_EQ(dialog->TakeAction(), CFLoginDlg::kNothing);
    client.Frame();
    EXPECT_TRUE(client.canvas.HasText(u"TextMgr 3378"));
}
