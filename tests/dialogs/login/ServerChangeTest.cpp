/*
 * Drives the server change dialog with simulated clicks and with records passed to Receive, and
 * checks when its buttons can be used. Both tests build a fresh client and write the Layouts demo
 * part before they open the dialog. One goes on to the list of worlds and compares it with the
 * targets received; the other stays on the first page, where auction lots and bids decide about
 * going on.
 */
#include "net/records/ServerChange.h"

#include "dialogs/login/CFServerChangeDlg.h"
#include "net/GameMsg.h"
#include "net/records/Auction.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIListBox.h"

#include <gtest/gtest.h>

#include <memory>

TEST(ServerChange, LeadsOnlyWhereSomebodyIsLetIn)
{
    UiClient client;
    const SmallModel model(client);
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    auto* const window = client.GetOrOpenDialog<CFServerChangeDlg>();
    ASSERT_TRUE(window);
    // Controls are placed relative to their window, so both positions are added. The frame
    // afterwards lets the dialog act on the click before the next line looks at it.
    const auto click = [&](const char16_t* name, int32_t y = 5)
    {
        const CDUIControl& control = *window->FindControlByName(name);
        client.Click({ window->GetX() + control.GetX() + 5, window->GetY() + control.GetY() + y });
        client.Frame();
    };
    click(u"button_next");
    click(u"button_next"); // nothing holds him here
    const auto& worlds = static_cast<const CDUIListBox&>(*window->FindControlByName(u"listbox_SEVERLIST"));
    ASSERT_TRUE(worlds.GetVisible());
    ASSERT_EQ(worlds.GetCount(), 2); // the third is closed

    const struct
    {
        const char16_t* name; // of the only target
        uint8_t isOpen;
        bool canMove;
    } cases[] = { { u"South", 1, true }, { u"South", 0, false }, { u"West", 1, false } };
    // An open target is not enough: West is open too, yet the button stays disabled.
    for (const auto& c : cases)
    {
        SCOPED_TRACE(&c - cases);
        const auto targets = std::make_unique<ServerChangeTargets>();
        // The target stands at index 3, so a dialog that looked at the first entry alone would
        // miss it.
        targets->targets[3].name = c.name;
        targets->targets[3].isOpen = c.isOpen;
        client.Receive(GAMEMSG_RESPONSE_SERVERCHANGE_LIST, *targets);
        const int32_t rowHeight = worlds.GetItemHeight();
        // One and a half rows down is the middle of the second row: with a height of 20 that is y
        // = 30.
        click(u"listbox_SEVERLIST", rowHeight + rowHeight / 2);
        EXPECT_EQ(window->FindControlByName(u"button_changeServer")->GetEnabled(), c.canMove);
    }
}

TEST(ServerChange, IsHeldUpByOwnLotsAndBidsOnly)
{
    UiClient client;
    const SmallModel model(client);
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    auto* const window = client.GetOrOpenDialog<CFServerChangeDlg>();
    ASSERT_TRUE(window);
    const CDUIControl& next = *window->FindControlByName(u"button_next");
    client.Click({ window->GetX() + next.GetX() + 5, window->GetY() + next.GetY() + 5 });
    client.Frame();

    // A lot number of 0 means an empty row, so the player's own list holds him up only when it has
    // something in it. Lots in the list of everybody do not count.
    const struct
    {
        AuctionList list;
        int32_t lot;
        bool canGoOn;
    } cases[] = { { kAllLots, 1, true }, { kOwnLots, 1, false }, { kOwnLots, 0, true }, { kOwnBids, 1, false } };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(&c - cases);
        const auto page = std::make_unique<AuctionPage>();
        page->list = c.list;
        page->rows[0].id = c.lot;
        client.Receive(GAMEMSG_RESPONSE_AUCTION_ITEMLIST, *page);
        EXPECT_EQ(next.GetEnabled(), c.canGoOn);
    }
}
