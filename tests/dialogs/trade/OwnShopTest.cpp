/*
 * Tests personal shops from both sides: the player's own stall, set up by Offer and OpenShop, and
 * the stalls of others, whose contents are loaded straight into the window or arrive as messages.
 * Much of it turns on time passing between a choice and its use, in which the bag is sorted, a
 * ware vanishes or another stall comes into view. Outgoing requests carry shop and item places as
 * plain bytes, so the tests copy them into the proper records before they look at them.
 */
#include "dialogs/trade/CFPersonalShopBaseDlg.h"
#include "dialogs/trade/CFPersonalShopDlg.h"
#include "dialogs/trade/CFPrivateTradeDlg.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/common/CommonTexts.h"
#include "net/GameMsg.h"
#include "net/records/PersonalShop.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

#include <cstring>

namespace
{
    // Opens the window for the player's own stall; tests about other people's stalls replace it
    // with another one.
    class OwnShopTest : public ItemWindowTest<>
    {
    protected:
        OwnShopTest()
        {
            constexpr std::string_view parts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(parts));
            Open(CFPersonalShopBaseDlg::kId);
        }
        // Puts the ware of a bag slot on offer for 500. The list begins with slot 15, so slot 17
        // is its row 2.
        void Offer(int32_t slot)
        {
            Click(u"listview_solinven", slot - 15);
            Find<CDUIEditBox>(*window, u"editbox_itemprice")->SetText(u"500");
            Click(u"button_regist");
        }
        // Presses the button and says yes to the question. Whether a ShopOpening goes out is left
        // to the caller to check.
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
    // The ware changes and then moves to slot 18, both after it was offered. The request must
    // carry its new place and its new value, so the bag has to be read again on opening.
    model.Slot(17).slotValue[0] = 21;
    std::swap(model.Slot(17), model.Slot(18));
    OpenShop();
    ASSERT_FALSE(client.sent.empty());
    const auto request = client.sent.back().Body<ShopOpening>();
    ASSERT_EQ(client.sent.back().GetType(), ShopOpening::kType);
    PersonalShopInfo shop;
    // The cast to void* tells the compiler that overwriting the record bytewise is intended.
    std::memcpy(static_cast<void*>(&shop), request->shop.bytes, sizeof shop);
    EXPECT_EQ(shop.goods[0].unique, SmallModel::kPotion);
    EXPECT_EQ(shop.places[0].position, 18);
    EXPECT_EQ(shop.goods[0].slotValue[0], 21) << "changed since it was offered";
}

TEST_F(OwnShopTest, WhatIsGoneIsNotOffered)
{
    Offer(17);
    // The slot is empty by the time the shop opens, and with its only ware gone no request may go
    // out.
    model.Slot(17) = {};
    OpenShop();
    EXPECT_FALSE(std::ranges::count(client.sent, ShopOpening::kType, &cltMsg::GetType));
}

TEST_F(OwnShopTest, OpensNotDuringATradeThatSomebodyElseHasBegun)
{
    Offer(17);
    ASSERT_TRUE(client.GetOrOpenDialog<CFPrivateTradeDlg>());
    OpenShop();
    EXPECT_FALSE(std::ranges::count(client.sent, ShopOpening::kType, &cltMsg::GetType));
    client.CloseDialog(CFPrivateTradeDlg::kId);
    client.Frame(700);
    // Offer is not called again: the ware is still on offer after the first attempt came to
    // nothing.
    OpenShop();
    EXPECT_TRUE(std::ranges::count(client.sent, ShopOpening::kType, &cltMsg::GetType));
}

// The ore that lies where the potions were is not sold in their place.
TEST_F(OwnShopTest, AnotherShopBuysWhatThePlayerWasAskedAbout)
{
    // A stall that buys potions at 300; slot 17 of the bag holds some.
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
        // Sorted after the question was put and before it is answered. The sale must name slot 18
        // then, where the potions lie now, and not 17, where the ore is.
        if (isSorted)
            std::swap(model.Slot(17), model.Slot(18));
        client.AnswerQuestion(true);
        // One sale in the second round too, so that of the first may not be counted again.
        ASSERT_EQ(std::ranges::count(client.sent, ShopSale::kType, &cltMsg::GetType), 1);
        const auto sale = std::ranges::find(client.sent, ShopSale::kType, &cltMsg::GetType)->Body<ShopSale>();
        ItemLocation sold;
        std::memcpy(static_cast<void*>(&sold), sale->place.bytes, sizeof sold);
        EXPECT_EQ(sold.position, isSorted ? 18 : 17);
    }
}

TEST_F(OwnShopTest, AnotherStallShowsNothingOfTheFormerOne)
{
    Open(CFPersonalShopDlg::kId);
    auto& visit = dynamic_cast<CFPersonalShopDlg&>(*window);
    // Loads a stall that sells one item. The place of the ware is the same for both owners, so it
    // cannot serve to tell the stalls apart.
    const auto look = [&](int32_t owner, int32_t slot)
    {
        PersonalShopInfo shop;
        shop.mode = PersonalShopInfo::Sells;
        shop.owner = owner;
        shop.goods[0] = model.Slot(slot);
        shop.places[0] = ItemLocation::Make(0, 0, 17, 0);
        shop.prices[0] = 300;
        visit.LoadShop(shop);
    };
    const auto& name = *Find<CDUIStatic>(visit, u"statictext_itemname");
    look(7, 17);
    Find<CDUIListBox>(visit, u"listbox_shopitem")->SetSelectedIndex(0);
    Find<CDUIListBox>(visit, u"listbox_shopitem")->SelectionChanged();
    // A copy, because the control's text is looked at again after the next stall has been loaded.
    const std::u16string first = name.GetText();
    EXPECT_FALSE(first.empty());
    // Another owner with another ware: the name has to go, and without a new choice there is
    // nothing to agree to.
    look(8, 18);
    EXPECT_TRUE(std::u16string_view(name.GetText()).empty());
    EXPECT_FALSE(Find<CDUIButton>(visit, u"button_agree")->GetEnabled());
}

TEST_F(OwnShopTest, AStallThatClosesLeavesTheOneThatIsLookedAt)
{
    constexpr int32_t kind = 301;
    constexpr CharId before{ 71 }, now{ 72 };
    // Both keepers must be known characters before their stalls are told of; each uses its id as
    // its slot, too.
    for (const CharId keeper : { before, now })
    {
        cltCharClient& character = *client.GetCharManager().GetChar({ keeper.value });
        character.Init({ keeper.value }, { .unique = keeper }, kind, {}, true);
        client.GetCharManager().AddChar(character);
    }
    // Sends the state of one keeper's stall and returns whether the stall window is open
    // afterwards. A closed stall has owner 0, an open one the keeper's id plus 500, such as 571
    // for 71.
    const auto tell = [&](uint16_t type, CharId keeper, PersonalShopInfo::Mode mode)
    {
        PersonalShopInfo shop;
        shop.mode = mode;
        shop.owner = mode == PersonalShopInfo::Closed ? 0 : keeper.value + 500;
        ShopState state{ .charId = keeper };
        std::memcpy(state.shop.bytes, static_cast<const void*>(&shop), sizeof state.shop.bytes);
        client.Receive(type, state);
        return bool(client.GetDialog(CFPersonalShopDlg::kId));
    };
    EXPECT_TRUE(tell(GAMEMSG_RESPONSE_PERSONALSHOPDATA, before, PersonalShopInfo::Sells));
    EXPECT_TRUE(tell(GAMEMSG_RESPONSE_PERSONALSHOPDATA, now, PersonalShopInfo::Sells));
    // The window shows keeper 72 by now, so the end of 71's stall must not close it. Only the next
    // message, about 72 itself, does.
    EXPECT_TRUE(tell(GAMEMSG_RESPONSE_UPDATEPERSONALSHOPDATA, before, PersonalShopInfo::Closed));
    EXPECT_FALSE(tell(GAMEMSG_RESPONSE_UPDATEPERSONALSHOPDATA, now, PersonalShopInfo::Closed));
}

// The sign over a stall has room for whole prices only.
TEST_F(OwnShopTest, ALongSignEndsInDots)
{
    PersonalShopInfo shop;
    shop.mode = PersonalShopInfo::Sells;
    char16_t text[256];
    for (int32_t slot = 0; slot < PersonalShopInfo::kGoods; slot++)
    {
        shop.goods[slot] = model.Slot(17);
        shop.prices[slot] = 99'999'999'999'999; // one character too many
    }
    ASSERT_TRUE(shop.MakeBannerText(text));
    const std::u16string_view sign = text;
    ASSERT_TRUE(sign.ends_with(u"\r\n...")) << std::string(sign.begin(), sign.end());
    // The line break and the three dots are 5 characters. What stands before them must end with
    // the unit of gold, so the cut falls behind a price and not within one.
    EXPECT_TRUE(sign.substr(0, sign.size() - 5).ends_with(texts::GoldUnit.Get())) << "a whole price";
}
