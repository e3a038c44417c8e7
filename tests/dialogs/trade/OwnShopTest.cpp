#include "dialogs/trade/CFPersonalShopBaseDlg.h"
#include "net/records/PersonalShop.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIEditBox.h"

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
