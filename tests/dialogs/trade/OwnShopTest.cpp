#include "dialogs/trade/CFPersonalShopBaseDlg.h"
#include "dialogs/trade/CFPersonalShopDlg.h"
#include "net/records/PersonalShop.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

#include <cstring>

namespace
{
    class OwnShopTest : public ItemWindowTest<>
    {
    protected:
        OwnShopTest()
        {
            constexpr std::string_view parts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(parts));
            Open(CFPersonalShopBaseDlg::kId);
        }
        void Offer(int32_t slot)
        {
            Click(u"listview_solinven", slot - 15);
            Find<CDUIEditBox>(*window, u"editbox_itemprice")->SetText(u"500");
            Click(u"button_regist");
        }
        void OpenShop()
        {
            Click(u"button_shopopen");
            client.AnswerQuestion(true);
        }
    };
}

TEST_F(OwnShopTest, WaresAreFoundAgainAfterTheBagWasSorted)
{
    Offer(17);
    std::swap(model.Slot(17), model.Slot(18));
    OpenShop();
    ASSERT_FALSE(client.sent.empty());
    const auto request = client.sent.back().Body<ShopOpening>();
    ASSERT_EQ(client.sent.back().GetType(), ShopOpening::kType);
    PersonalShopInfo shop;
    std::memcpy(static_cast<void*>(&shop), request->shop.bytes, sizeof shop);
    EXPECT_EQ(shop.goods[0].unique, SmallModel::kPotion);
    EXPECT_EQ(shop.places[0].position, 18);
}

TEST_F(OwnShopTest, WhatIsGoneIsNotOffered)
{
    Offer(17);
    model.Slot(17) = {};
    OpenShop();
    EXPECT_FALSE(std::ranges::count(client.sent, ShopOpening::kType, &cltMsg::GetType));
}

// The ore that lies where the potions were is not sold in their place.
TEST_F(OwnShopTest, AnotherShopBuysWhatThePlayerWasAskedAbout)
{
    PersonalShopInfo shop;
    shop.mode = PersonalShopInfo::Buys;
    shop.owner = 7;
    shop.goods[0] = model.Slot(17);
    shop.prices[0] = 300;
    for (const bool isSorted : { false, true })
    {
        Open(CFPersonalShopDlg::kId);
        dynamic_cast<CFPersonalShopDlg&>(*window).LoadShop(shop);
        client.Frame(700);
        Find<CDUIListBox>(*window, u"listbox_shopitem")->SetSelectedIndex(0);
        Click(u"listview_solinven", 17 - 15);
        Click(u"button_agree");
        if (isSorted)
            std::swap(model.Slot(17), model.Slot(18));
        client.AnswerQuestion(true);
        ASSERT_EQ(std::ranges::count(client.sent, ShopSale::kType, &cltMsg::GetType), 1);
        const auto sale = std::ranges::find(client.sent, ShopSale::kType, &cltMsg::GetType)->Body<ShopSale>();
        ItemLocation sold;
        std::memcpy(static_cast<void*>(&sold), sale->place.bytes, sizeof sold);
        EXPECT_EQ(sold.position, isSorted ? 18 : 17);
    }
}
