/*
 * Checks that two merchants' windows keep up with changes that happen while they are open. The
 * first test sends the same page of goods again with other contents and watches the buy button;
 * the second changes the player's bag and watches the colour of a needed item's text. Both hold
 * references to controls inside the open window, so it must stay open to the end of the test.
 */
#include "dialogs/event/CFMaxlevIndunShop.h"
#include "dialogs/trade/CFNPCSellDlg.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"

// Who buys the last potion does not find the next ware chosen in its place.
using MerchantTest = ItemWindowTest<>;
TEST_F(MerchantTest, OnlyTheChosenWareStaysChosen)
{
    constexpr CharSlot slot{ 6 };
    constexpr CharId merchant{ 20'001 };
    constexpr int32_t kind = 301;
    constexpr std::string_view parts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(parts));
    cltCharClient& npc = *client.GetCharManager().GetChar(slot);
    npc.Init(slot, { .unique = merchant }, kind, {}, true);
    client.GetCharManager().AddChar(npc);
    Open(CFNPCSellDlg::kId);
    auto& shop = dynamic_cast<CFNPCSellDlg&>(*window);
    const auto& buy = *Find<CDUIButton>(shop, u"button_buy");

    NpcSellPage page{ .countMode = 1, .shop = 1, .total = 2 };
    page.goods[1] = 1;
    page.rows[0] = { .unique = SmallModel::kPotion, .price = 10, .stock = 2 };
    page.rows[1] = { .unique = SmallModel::kOre, .price = 10, .stock = 2 };
    shop.SetPage(merchant, 1, page);
    shop.SelectRow(0);
    ASSERT_TRUE(buy.GetEnabled());

    // The potion is still in row 0 with one piece left, so the choice stays.
    page.rows[0].stock = 1;
    shop.SetPage(merchant, 1, page);
    EXPECT_TRUE(buy.GetEnabled());

    page.total = 1;
    // The potion is sold out and the ore moves up to row 0. The choice belongs to the ware and not
    // to the row, so nothing is chosen now.
    std::swap(page.rows[0], page.rows[1]);
    page.rows[1] = {};
    shop.SetPage(merchant, 1, page);
    EXPECT_FALSE(buy.GetEnabled());
}

TEST_F(MerchantTest, TheDungeonShopSeesWhatComesIntoTheBag)
{
    constexpr std::string_view parts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(parts));
    Open(CFMaxlevIndunShop::kId);
    NpcSellPage page{ .countMode = 1, .shop = 39, .total = 1 };
    page.rows[0] = { .unique = SmallModel::kPotion, .stock = 5, .exchangeItem = SmallModel::kOre, .exchangeCount = 8 };
    dynamic_cast<CFMaxlevIndunShop&>(*window).SetPage(1, page, 10);
    client.Frame(1'000);
    const auto& need = *Find<CDUIStatic>(*window, u"statictext_needitem0");
    // A copy, since need is a reference to the control whose colour is going to change.
    const Color tooFew = need.GetTextColor();
    // Exactly the 8 ores that the potion costs, which is enough.
    model.Slot(18).count = 8;
    client.Frame(1'000);
    EXPECT_NE(need.GetTextColor(), tooFew);
}
