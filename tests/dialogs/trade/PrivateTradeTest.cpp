// The player agrees only to what he has seen.
#include "dialogs/trade/CFPrivateTradeDlg.h"
#include "net/GameMsg.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

#include <gtest/gtest.h>

#include <cstring>

namespace
{
    constexpr CharId kPartner{ 2 };

    // Starts with a trade that the server has just opened with kPartner. The window's pointers
    // belong to the client and are valid only as long as that window is.
    struct PrivateTradeTest : testing::Test
    {
        PrivateTradeTest()
        {
            constexpr std::string_view layouts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(layouts));
            // The 7 is a key of this trade, which comes back in the order when the player agrees.
            client.Receive(
                GAMEMSG_RESPONSE_PRIVATETRADE, PrivateTradeStart{ .partner = kPartner, .first = 7, .second = 8 });
            trade = client.GetDialog<CFPrivateTradeDlg>();
            agree = trade->FindControlByName(u"button_agree");
        }

        // Lets time pass in frames of 100 ms rather than in one leap, so 1'500 makes 15 frames. A
        // rest below 100 still costs a whole frame.
        void Wait(int32_t milliseconds)
        {
            for (; milliseconds > 0; milliseconds -= 100)
                client.Frame(100);
        }
        // Clicks 5 pixels inside the control's corner. Controls are placed relative to their
        // window, so its position is added.
        void Click(const CDUIControl& control)
        {
            client.Click({ trade->GetX() + control.GetX() + 5, trade->GetY() + control.GetY() + 5 });
        }

        // Must stand before model, which is built on it.
        UiClient client;
        SmallModel model{ client };
        CFPrivateTradeDlg* trade = nullptr;
        CDUIControl* agree = nullptr;
    };
}

TEST_F(PrivateTradeTest, AfterEachChangeThePlayerLooksFirst)
{
    Wait(1'500);
    EXPECT_TRUE(agree->GetEnabled());
    client.Receive(GAMEMSG_RESPONSE_PRIVATETRADE_ADDPRICE, PrivateTradePrice{ .charId = kPartner, .money = 5 });
    client.Receive(GAMEMSG_RESPONSE_PRIVATETRADE_OTHERCANCEL, {});
    // Comes right after the partner's change, before the player had time to look, so it must not
    // make an order.
    Click(*agree);
    PrivateTradeOrder order;
    EXPECT_FALSE(trade->PopOrder(order));
    Wait(1'500);
    Click(*agree);
    // The second click must not lead to a second order; PopOrder finds nothing more after the
    // first.
    Click(*agree);
    ASSERT_TRUE(trade->PopOrder(order));
    EXPECT_EQ(order.code, PrivateTradeOrder::kAccept);
    EXPECT_EQ(order.counts[0], 1) << "the one change of which he has heard";
    EXPECT_EQ(order.tradeKeys[0], 7);
    EXPECT_FALSE(trade->PopOrder(order)) << "he agrees once";

    // The offer changed while that was on its way, and the server took no notice of it.
    client.Receive(GAMEMSG_RESPONSE_PRIVATETRADE_ADDPRICE, PrivateTradePrice{ .charId = kPartner, .money = 6 });
    // The partner's new price makes the earlier agreement void, so after another wait the player
    // can agree once more.
    Wait(1'500);
    Click(*agree);
    EXPECT_TRUE(trade->PopOrder(order));
}

TEST_F(PrivateTradeTest, TheServerEndsIt)
{
    // Closing by the title bar only asks for the end of the trade. The window stays until the
    // server's message comes.
    Click(*trade->GetTitleButton(1));
    PrivateTradeOrder order;
    ASSERT_TRUE(trade->PopOrder(order));
    EXPECT_EQ(order.code, PrivateTradeOrder::kCancel);
    EXPECT_TRUE(client.GetDialog(CFPrivateTradeDlg::kId)) << "until the server has answered";
    client.Receive(GAMEMSG_RESPONSE_PRIVATETRADE_CANCEL, PrivateTradeEnd());
    EXPECT_FALSE(client.GetDialog(CFPrivateTradeDlg::kId));
}

TEST_F(PrivateTradeTest, TheNextPartnerFindsAnEmptyTable)
{
    client.Receive(GAMEMSG_RESPONSE_PRIVATETRADE_ADDPRICE, PrivateTradePrice{ .charId = kPartner, .money = 5 });
    client.Receive(GAMEMSG_RESPONSE_PRIVATETRADE, PrivateTradeStart{ .partner = { 3 }, .first = 9, .second = 8 });
    // Fetched anew, as the second start may have replaced the window. The 5 that the first partner
    // had offered must not be seen any more.
    trade = client.GetDialog<CFPrivateTradeDlg>();
    ASSERT_TRUE(trade);
    EXPECT_EQ(
        std::u16string(dynamic_cast<CDUIStatic*>(trade->FindControlByName(u"statictext_recivemoney"))->GetText()), u"");
}

TEST_F(PrivateTradeTest, WhatThePlayerHasChosenToTakeBackStaysIt)
{
    constexpr CharId own{ 1 };
    auto& offered = dynamic_cast<CDUIListView&>(*trade->FindControlByName(u"listview_senditem"));
    // Plays the server's word that the player has put the item of a bag slot into a place of the
    // trade. The player's own id sends it to the list of what he gives.
    const auto add = [&](int16_t slot, int32_t place)
    {
        PrivateTradeItem added{ .charId = own, .slot = slot };
        std::memcpy(added.item.bytes, static_cast<const void*>(&model.Slot(place)), sizeof added.item.bytes);
        client.Receive(GAMEMSG_RESPONSE_PRIVATETRADE_ADDITEM, added);
    };
    add(0, 15);
    add(1, 17);
    // Chooses the item in trade place 1. When place 0 is emptied it becomes row 0, and when place
    // 0 is filled again it is row 1. Its place stays 1 all the while, so the removal of place 1
    // takes the chosen item itself and leaves no choice.
    offered.SetSelectedIndex(1);
    client.Receive(GAMEMSG_RESPONSE_PRIVATETRADE_DELITEM, PrivateTradeItemRemoved{ .charId = own, .slot = 0 });
    EXPECT_EQ(offered.GetSelectedIndex(), 0) << "it has moved up";
    add(0, 18);
    EXPECT_EQ(offered.GetSelectedIndex(), 1);
    client.Receive(GAMEMSG_RESPONSE_PRIVATETRADE_DELITEM, PrivateTradeItemRemoved{ .charId = own, .slot = 1 });
    EXPECT_EQ(offered.GetSelectedIndex(), -1);
}
