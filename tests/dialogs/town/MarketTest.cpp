/*
 * Drives the market window through a search for potions, offers sent by the server, and a
 * purchase. The fixture opens the window and searches before each test, and Offer then feeds in a
 * reply with one order. Frames are run after the search and after each message, so that the window
 * has time to take them in.
 */
#include "dialogs/town/CFMarketDlg.h"
#include "game/town/MarketMessages.h"
#include "net/GameMsg.h"
#include "net/records/ItemTables.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

namespace
{
    class MarketTest : public ItemWindowTest<>
    {
    protected:
        MarketTest()
        {
            constexpr std::string_view parts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(parts));
            Open(CFMarketDlg::kId);
            GetMarket().Search(SmallModel::kPotion, 0);
            client.Frame(1'500);
        }
        // The window is closed and the queue worked off while the client is still there.
        ~MarketTest() override
        {
            client.CloseDialog(CFMarketDlg::kId);
            client.Dialogs().CloseQueuedDialogs();
        }
        CFMarketDlg& GetMarket() { return dynamic_cast<CFMarketDlg&>(*window); }
        void Offer(int64_t price, int32_t count)
        {
            MarketAnswer answer;
            answer.orders[0].price = price;
            answer.orders[0].count = count;
            answer.orders[0].item.SetNew(SmallModel::kPotion);
            client.Receive(GAMEMSG_RESPONSE_MARKETORDER, answer);
            client.Frame(700);
        }
        std::u16string TextOf(const char16_t* name) { return Find<CDUIColorStatic>(*window, name)->GetText(); }
    };
}

TEST_F(MarketTest, WhatIsStillWantedStaysInTheBox)
{
    const CDUIDialog& page = *Find<CDUIControl>(*window, u"button_buy")->GetDialog(); // who sells has a box, too
    auto& amount = *Find<CDUIEditBox>(page, u"editbox_amount");
    amount.SetText(u"5");
    Offer(40, 3);
    Find<CDUIListBox>(*window, u"listbox_orderlist")->SetSelectedIndex(0);
    Click(u"button_buy");
    ASSERT_EQ(client.sent.back().GetType(), MarketPurchase::kType);
    // Five are wanted but the offer holds three, so three are bought and 5 - 3 = 2 stay in the
    // box, even after a refresh.
    EXPECT_EQ(client.sent.back().Body<MarketPurchase>()->order.count, 3);
    GetMarket().OnAnswer(true);
    GetMarket().Refresh(); // the bag has changed
    EXPECT_EQ(std::u16string_view(amount.GetText()), u"2");
}

TEST_F(MarketTest, FurtherOffersLeaveTheChosenOne)
{
    auto& offers = *Find<CDUIListBox>(*window, u"listbox_orderlist");
    Offer(40, 3);
    offers.SetSelectedIndex(0);
    // The new offer at 30 goes above the one at 40, so the selection has to move from 0 to 1 to
    // stay on the same offer.
    Offer(30, 1); // the cheapest stands first
    EXPECT_EQ(offers.GetSelectedIndex(), 1);
}

TEST_F(MarketTest, ItsOwnPriceIsToldLater)
{
    // Taken before the price arrives, to prove that the number comes from the message.
    const std::u16string before = TextOf(u"statictext_systemitem");
    client.Receive(GAMEMSG_RESPONSE_PRODUCTPRICE, ProductPrice{ .unique = SmallModel::kPotion, .price = 4321 });
    client.Frame(700);
    EXPECT_EQ(before.find(u"4,321"), before.npos);
    EXPECT_NE(TextOf(u"statictext_systemitem").find(u"4,321"), before.npos);
}
