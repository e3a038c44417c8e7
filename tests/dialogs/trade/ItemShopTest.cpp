/*
 * Drives the item shop window of a headless client from both ends: answers of the server are fed
 * in with client.Receive, and the player's part is played by clicks on named controls. What is
 * then read back is either the text of the controls or client.sent, the messages that the window
 * wanted to send. Named clicks go to the window that the fixture currently holds, so a test that
 * moves on to another dialog has to store that one in window first.
 */
#include "core/WindowIds.h"
#include "dialogs/trade/CFItemShopDlg.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"

namespace
{
    // Body of a product list answer: the head and then the full number of entries, in one block as
    // the client receives it.
    struct ShopPage
    {
        ShopListHead head;
        ShopEntry entries[ShopListHead::kEntries];
    };

    class ItemShopTest : public ItemWindowTest<>
    {
    protected:
        ItemShopTest()
        {
            constexpr std::string_view parts[] = { "Layouts" };
            // EXPECT, because the ASSERT macros return from the function and cannot be used in a
            // constructor.
            EXPECT_TRUE(WriteDemoParts(parts));
        }
        // Plays the server's answer with page 1 of one list. Products take the entries from the
        // first on, and the rest stay zero. Price and name follow from the number: product 5 costs
        // 50 and is called "f". There must be no more products than kEntries, as the index is not
        // checked.
        void Fill(int32_t category, char16_t mark, std::initializer_list<int32_t> products, int32_t pages = 3)
        {
            ShopPage page{ .head = { .result = 1, .category = category, .mark = { mark }, .page = 1, .pages = pages } };
            for (int32_t place = 0; const int32_t product : products)
            {
                ShopEntry& entry = page.entries[place++];
                entry.product = product;
                entry.price = product * 10; // product 0 is an empty entry
                // Product 0 gets the name "a", so an empty entry that was shown by mistake would
                // be seen in Shown().
                entry.name = std::u16string(1, char16_t(u'a' + product));
            }
            client.Receive(GAMEMSG_RESPONSE_GET_SEL_PGLIST, page);
        }
        // Puts the names in the shop's places into one string, with "-" for a place without a
        // name. The controls count from 1.
        std::u16string Shown() const
        {
            std::u16string names;
            for (int32_t place = 1; place <= ShopListHead::kEntries; place++)
            {
                const auto* const name =
                    Find<CDUIColorStatic>(*window, Format(u"colorstatic_itemname%d", place).c_str());
                names += *name->GetText() ? name->GetText() : u"-";
            }
            return names;
        }
    };
}

TEST_F(ItemShopTest, GoodsCloseUpInTheirPlaces)
{
    Open(CFItemShopDlg::kId);
    Fill(110, kShopHot, { 1, 0, 2, 3 });
    Fill(110, kShopPopular, { 4, 5, 6, 7, 8 });
    // The hot goods b, c, d take places 1, 2 and 5 and leave 6 empty; the popular ones e, f, g, h
    // take 3, 4, 7 and 8. The fifth popular one, "i", has no place.
    EXPECT_EQ(Shown(), u"bcefd-gh");
    Fill(100, kShopAll, { 0, 1, 2 });
    EXPECT_EQ(Shown(), u"bc------");
}

TEST_F(ItemShopTest, CountsThePagesOfWhatItShows)
{
    Open(CFItemShopDlg::kId);
    const auto pages = [&] { return std::u16string(Find<CDUIStatic>(*window, u"statictext_page")->GetText()); };
    Fill(110, kShopNew, { 1 }, 9);
    Fill(110, kShopPopular, { 2 }, 5);
    Fill(110, kShopHot, { 3 }, 2);
    // The longer of the popular and the hot list counts, though the hot one came last; the 9 pages
    // of the new goods do not.
    EXPECT_EQ(pages(), u"1 / 5");
    Fill(100, kShopAll, { 4 }, 3); // asked for before the others had come
    EXPECT_EQ(pages(), u"1 / 3");

    Find<CDUIEditBox>(*window, u"editbox_search")->SetText(u"nothing of that name"); // a search may find no answer
    Click(u"button_search");
    // Drops what the search has sent, so that only the request for the next page is counted.
    client.sent.clear();
    Click(u"button_next");
    EXPECT_EQ(client.sent.size(), 1U);
}

TEST_F(ItemShopTest, OrdersWhatTheCashAllows)
{
    Open(CFItemShopDlg::kId);
    Fill(100, kShopAll, { 5 });
    // One less than the price of product 5, which is 50.
    client.Receive(GAMEMSG_RESPONSE_GET_MYCASH_INFO, ShopCash{ .result = 1, .cash = 49 });
    Click(u"button_itembuy1");
    window = client.GetDialog(kShopBuyDlg);
    Click(u"button_buy");
    EXPECT_FALSE(client.GetDialog(kShopConfirmDlg));
    client.AnswerQuestion(true);
    ASSERT_FALSE(client.sent.empty()) << "he may have charged some";
    EXPECT_EQ(client.sent.back().GetType(), GAMEMSG_REQUEST_GET_MYCASH_INFO);
    // Emptied so that the order is the only message when the purchase goes through.
    client.sent.clear();

    client.Receive(GAMEMSG_RESPONSE_GET_MYCASH_INFO, ShopCash{ .result = 1, .cash = 50 });
    window = client.GetDialog(CFItemShopDlg::kId);
    Click(u"button_itembuy1");
    window = client.GetDialog(kShopBuyDlg);
    Click(u"button_buy");
    window = client.GetDialog(kShopConfirmDlg);
    ASSERT_TRUE(window);
    Click(u"button_buy");
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].GetType(), GAMEMSG_REQUEST_ITEMMALL_BUYITEM);
    const auto order = client.sent[0].Body<ItemShopPurchase>();
    EXPECT_EQ(order->product, 5);
    EXPECT_EQ(order->count, 1);
    EXPECT_EQ(order->price, 50);

    // A refusal carries a cash value as well, and it must not be taken over.
    client.Receive(GAMEMSG_RESPONSE_ITEMMALL_BUYITEM, ShopBought{ .result = 0, .cash = 7 });
    EXPECT_EQ(client.GetDialog<CFItemShopDlg>()->GetMyCash(), 50); // refused: nothing has changed
    client.Receive(GAMEMSG_RESPONSE_ITEMMALL_BUYITEM, ShopBought{ .result = 1, .cash = 0 });
    EXPECT_EQ(client.GetDialog<CFItemShopDlg>()->GetMyCash(), 0);
}

TEST_F(ItemShopTest, ItsPasswordIsTypedTwice)
{
    constexpr WindowId pad = kItemShopPassWordPadWindow;
    const struct
    {
        std::u16string_view keys; // behind the first six
        size_t requests;
    } cases[] = { { u"543210", 0 }, { u"0123456", 1 } }; // a seventh digit is one too many
    for (const auto& c : cases)
    {
        Open(kItemShopPasswordWindow);
        Click(u"button_setpassappl");
        window = client.GetDialog(pad);
        ASSERT_TRUE(window);
        // Both entries are typed in one go. The first case repeats the digits backwards and asks
        // for nothing; the second repeats them rightly, and its surplus 6 is ignored.
        for (const char16_t key : u"012345" + std::u16string(c.keys))
            Click(Format(u"button_no%c", key).c_str());
        Click(u"button_ok");
        EXPECT_FALSE(client.GetDialog(pad));
        EXPECT_EQ(client.sent.size(), c.requests);
        client.CloseDialog(kItemShopPasswordWindow);
    }
    EXPECT_EQ(client.sent[0].GetType(), GAMEMSG_REQUEST_ITEMMALL_SETPASSWORD);
    EXPECT_EQ(std::u16string(*client.sent[0].Body<TextField<7>>()).size(), 6U);
}
