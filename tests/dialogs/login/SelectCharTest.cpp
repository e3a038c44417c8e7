/*
 * Enters the game against a test server as far as the character list, then chooses a character in
 * the window. A choice that is allowed can be taken once and sends its request to the server; one
 * that is not leaves nothing to take. The tests change the client's own list to make a character
 * unfit.
 */
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "net/records/GameEntry.h"
#include "platform/File.h"
#include "tests/NumberedTexts.h"
#include "tests/client/OnlineClient.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

namespace
{
    // A client that has come as far as the list of its characters.
    struct SelectCharTest : testing::Test
    {
        SelectCharTest()
        {
            InstallNumberedTexts(client.folder);
            client.InstallLayout<CFSelectCharDlg>();
            client.InstallLayout<CFMsgBoxDlg>();
            EXPECT_TRUE(online.EnterGame());
        }
        CFSelectCharDlg& Open()
        {
            auto* const dialog = client.GetDialog<CFSelectCharDlg>(true);
            dialog->Open(false);
            client.Frame();
            return *dialog;
        }
        CharListEntry& Entry(int32_t index) { return client.GetCharList()[size_t(index)]; }

        // Declared before the reference below, which is bound to the client inside it.
        OnlineClientOf<UiClient> online;
        UiClient& client = online.client;
    };
}

TEST_F(SelectCharTest, SendsTheChosenCharacterOnce)
{
    // Has to be written before the window opens. The index 7 lies beyond the list, so the choice
    // falls back to 0.
    platform::WriteFile(u"Config/SelectChar.dat", "7"); // there are five
    CFSelectCharDlg& dialog = Open();
    EXPECT_EQ(client.GetSelectedEntry(), 0);
    dialog.SelectCharacter(true, {});
    EXPECT_TRUE(dialog.TakeEntered());
    EXPECT_FALSE(dialog.TakeEntered());
    EXPECT_TRUE(online.server.WaitFor(kRequestSelectChar));
}

TEST_F(SelectCharTest, KeepsBackWhoCannotEnter)
{
    const struct
    {
        std::u16string_view name;
        int32_t deleteTime;
    } cases[] = {
        { u"*Anna", 0 },
        { u"Anna", 3'700'000 },
    };
    for (const auto& c : cases)
    {
        CFSelectCharDlg& dialog = Open();
        // Changed only after the window is open, so the check must look at the entry when it is
        // chosen.
        Entry(0).name = c.name;
        Entry(0).deleteTime = c.deleteTime;
        dialog.SelectCharacter(true, {});
        client.Frame();
        EXPECT_FALSE(dialog.TakeEntered());
    }
}
