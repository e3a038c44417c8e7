/*
 * Receives made-up pages through the client as if from the server and checks what the board dialog
 * makes of them. The fixture writes the layouts first, since the dialog is opened from them inside
 * the test. Each page then passes through the client to the open board, whose buttons and rows are
 * read back.
 */
#include "dialogs/community/CFFreeBoardDlg.h"
#include "net/GameMsg.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"

#include <gtest/gtest.h>

namespace
{
    struct FreeBoardTest : testing::Test
    {
        FreeBoardTest()
        {
            constexpr std::string_view layouts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(layouts));
        }
        static BoardPage Page(int32_t page, int32_t count)
        {
            BoardPage news{ .page = uint16_t(page), .count = uint16_t(count) };
            for (int32_t i = 0; i < 3; i++)
            {
                news.posts[i].personId = { 100 + i };
                news.posts[i].text = Format(u"Post %d", i);
            }
            return news;
        }

        UiClient client;
        SmallModel model{ client };
    };
}

TEST_F(FreeBoardTest, PagesEndWhereThePostsDo)
{
    auto& board = *client.GetOrOpenDialog<CFFreeBoardDlg>();
    const auto isOffered = [&](int32_t button) { return board.FindControl(button)->GetEnabled(); };
    const struct
    {
        int32_t page, count;
        bool previous, next;
    } cases[] = { { 1, 3, false, false }, { 1, 11, false, true }, { 2, 20, true, false }, { 2, 21, true, true } };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.count);
        client.Receive(GAMEMSG_RESPONSE_BOARDLIST, Page(c.page, c.count));
        EXPECT_EQ(isOffered(3545), c.previous);
        EXPECT_EQ(isOffered(3546), c.next);
        const auto* const list = dynamic_cast<CDUIListBox*>(board.FindControl(3543));
        ASSERT_EQ(list->GetCount(), 3);
        // Numbers run on over the pages: page 2 starts at 2 * 10 - 9 = 11.
        EXPECT_EQ(list->GetItemText(0, 0), Format(u"%d", c.page * 10 - 9));
    }
}
