/*
 * Sends the guild board a page with gaps between its posts and checks that the list, the buttons
 * and the text shown still belong to the right post. The own person gets his id before the board
 * opens, because the buttons depend on whether the selected post is his own. Rows are selected by
 * real clicks on the screen, so list row and place in the page have to be matched by the dialog.
 */
#include "dialogs/community/CFGuildBoardDlg.h"
#include "game/community/GuildMessages.h"
#include "net/GameMsg.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

#include <gtest/gtest.h>

TEST(GuildBoard, FreePlacesAreNoPosts)
{
    constexpr int32_t self = 1, mira = 2, listId = 3525, chatId = 3533, detailId = 3534, contentId = 3535;
    UiClient client;
    const SmallModel model(client);
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    client.GetPersonInfoManager().GetPersonInfo(kOwnSlot)->SetPersonId({ self });
    auto& board = *client.GetOrOpenDialog<CFGuildBoardDlg>();

    GuildBoardPage page{ .page = 2, .pages = 2 };
    page.posts[0].guild = { 7 };
    page.posts[0].writer = self;
    page.posts[2].guild = { 9 };
    page.posts[2].writer = mira;
    page.posts[3].guild = { 11 }; // where she went later
    page.posts[3].writer = mira;
    page.posts[3].text = u"Come along";
    client.Receive(GAMEMSG_RESPONSE_CS_GUILDBOARDLIST, page);

    auto* const list = dynamic_cast<CDUIListBox*>(board.FindControl(listId));
    ASSERT_EQ(list->GetCount(), 3);
    // Places are counted, not rows: with 20 places to a page, index 2 on page 2 is 20 + 2 + 1 =
    // 23, although it stands in the second row.
    EXPECT_EQ(std::u16string_view(list->GetItemText(1, 0)), u"23");
    const auto isOffered = [&](int32_t button) { return board.FindControl(button)->GetEnabled(); };
    EXPECT_FALSE(isOffered(detailId));
    client.Frame();
    // Rows are 18 high, so adding 18 and 36 to this point hits the second and the third row.
    const Point firstRow{ board.GetX() + list->GetX() + 20, board.GetY() + list->GetBoundingBox().top + 8 };
    client.Click(firstRow);
    EXPECT_TRUE(isOffered(detailId) && !isOffered(chatId)); // nobody whispers to himself
    client.Click({ firstRow.x, firstRow.y + 18 });
    EXPECT_TRUE(isOffered(chatId));
    client.Click({ firstRow.x, firstRow.y + 36 });
    // The third row is the post at index 3. Taking the row for the index would show the post at
    // index 2, which has no text.
    const auto* const content = dynamic_cast<const CDUIEditBox*>(board.FindControl(contentId));
    EXPECT_EQ(std::u16string_view(content->GetText()), u"Come along");
}
