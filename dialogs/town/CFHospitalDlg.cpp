/*
 * Runs the hospital as a building with tabs and implements its medicine tab, where goods are
 * bought and carried things are sold. Buying and selling both end as a TradeOrder in the frame's
 * queue, to be popped from there later; the page itself sends only the request for the goods.
 * Refresh copies the shop's products into two parallel arrays, and the index selected in the list
 * addresses both and becomes the row of the order. The frame's own Refresh goes to page 0, so the
 * order of the tabs matters.
 */
#include "dialogs/town/CFHospitalDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/town/HospitalCare.h"
#include "dialogs/town/ItemListViewBinder.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/item/cltNPCItemInfo.h"
#include "net/GameRequest.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>
#include <array>

// kDruggist must stay the same for the goods request, the shop lookup and both kinds of order.
// kGold is the text that follows a price.
static constexpr int32_t kDruggist = 20, kGold = 229;

namespace
{
    // Buys medicine and whatever else the player carries.
    class CFHospitalDrugDlg : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 954 };

        const DialogLayout& Layout() const override;
        void Show() override;
        // Written anew each time, so a rate that changes while the page is open still shows.
        void Action() override { ShowFeeRate(*feeRate); }
        void Refresh() override;
        const CDUIControl* GetBagPlace() const override { return bagPlace; }
        void OnBagPick() override;

    private:
        void OnCreate() override;
        // The cast holds because this page is listed only in the tabs of CFHospitalDlg. In any
        // other frame it would be wrong.
        CFHospitalDlg& Hospital() const { return static_cast<CFHospitalDlg&>(Frame()); }
        // Gives null both without a bag and when the pick finds no item, so callers need only one
        // check.
        const cltItem* GetCarried() const { return Frame().GetBag() ? Frame().GetBag()->GetPicked().Find() : nullptr; }
        void PickGood();
        void ShowBuyPrice();
        void ShowSellPrice();
        void Buy();
        void Sell();
        // Takes the item by value, because it writes the ordered count into it.
        void Order(int32_t row, cltItem item, int64_t count) const;

        CDUIListView* goods;
        CDUIImageStatic* highlight;
        CDUIStatic *feeRate, *bagPlace;
        CDUIEditBox *buyPrice, *sellPrice, *buyTotal, *sellTotal, *buyCount, *sellCount;
        CDUIButton* sell;
        ItemListViewBinder binder;
        // Shares its index with prices and with the shop's products. A product that is not
        // medicine leaves an empty item here, so the places behind it do not move up.
        std::array<cltItem, cltNPCItemInfo::kProducts> items;
        std::array<int32_t, cltNPCItemInfo::kProducts> prices{};
    };
}

// --- The building ----------------------------------------------------------------------------------------------------

const Facility& CFHospitalDlg::GetFacility() const
{
    // The medicine page must stay first, since Refresh addresses it as page 0.
    static constexpr Facility::Tab tabs[] = { { 829, 55, MakePage<CFHospitalDrugDlg> },
        { 105, 55, MakePage<CFHospitalReviveDlg> }, { 106, 55, MakePage<CFHospitalHealDlg> } };
    static constexpr Facility hospital = {
        .kind = STRUCTURE_HOSPITAL, .title = 510, .greeting = StructureText(28), .tabs = tabs
    };
    return hospital;
}
REGISTER_DIALOG(CFHospitalDlg, CFHospitalDlg::kId);

const Facility& CFColHospitalDlg::GetFacility() const
{
    // Page 0 is the revival page here, so the inherited Refresh reaches that one.
    static constexpr Facility::Tab tabs[] = { { 105, 55, MakePage<CFColHospitalReviveDlg> },
        { 106, 65, MakePage<CFColHospitalHealDlg> } };
    static constexpr Facility hospital = {
        .kind = STRUCTURE_HOSPITAL, .title = 510, .greeting = StructureText(28), .tabs = tabs
    };
    return hospital;
}
REGISTER_DIALOG(CFColHospitalDlg, CFColHospitalDlg::kId);

void CFHospitalDlg::ShowGreeting()
{
    constexpr int32_t kMore = 164;
    // GetFacility is virtual, so a derived building greets with the text of its own facility.
    SetExplainText(Format(u"%s \r\n %s", GetFacility().greeting.Get(), StructureText(kMore).Get()).c_str(), false);
}

void CFHospitalDlg::Refresh() { GetPage(0)->Refresh(); }

// --- Medicine --------------------------------------------------------------------------------------------------------

const DialogLayout& CFHospitalDrugDlg::Layout() const
{
    using D = CFHospitalDrugDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14679, u"imagestatic_explainbg", kNoMouse),
        Unnamed<CDUIImageStatic>(14655, u"imagestatic_item1", kNoMouse),
        Unnamed<CDUIImageStatic>(14656, u"imagestatic_item2", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title"),
        Bind<&D::feeRate>(14658, u"statictext_feerate", kLineRight),
        Unnamed<CDUIStatic>(14659, u"statictext_feeratelabel"),
        Unnamed<CDUIStatic>(14662, u"statictext_cost1"),
        Unnamed<CDUIStatic>(14663, u"statictext_cost2"),
        Unnamed<CDUIStatic>(14664, u"statictext_totalcost1"),
        Unnamed<CDUIStatic>(14665, u"statictext_totalcost2"),
        Unnamed<CDUIStatic>(14666, u"statictext_gold1"),
        Unnamed<CDUIStatic>(14667, u"statictext_gold2"),
        Unnamed<CDUIStatic>(14668, u"statictext_gold3"),
        Unnamed<CDUIStatic>(14669, u"statictext_gold4"),
        Unnamed<CDUIStatic>(14680, u"statictext_itemnum"),
        Unnamed<CDUIStatic>(14681, u"statictext_itemnum1"),
        Bind<&D::buyPrice>(14670, u"editbox_costnum1", kLineRight),
        Bind<&D::sellPrice>(14671, u"editbox_costnum2", kLineRight),
        Bind<&D::buyTotal>(14672, u"editbox_totalcostnum1", kLineRight),
        Bind<&D::sellTotal>(14673, u"editbox_totalcostnum2", kLineRight),
        Unnamed<CDUIButton>(14674, u"button_solbuy", Click<&D::Buy>),
        Bind<&D::sell>(14675, u"button_solsell", kDisabled, Click<&D::Sell>),
        Bind<&D::goods>(14676, u"listview_npcinven", When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::PickGood>),
        Bind<&D::highlight>(14654, u"imagestatic_highlight", kNoMouse | kHidden),
        Bind<&D::buyCount>(14677, u"editbox_itemnum", kDigits, Change<&D::ShowBuyPrice>),
        Bind<&D::sellCount>(14678, u"editbox_itemnum1", kDigits, Change<&D::ShowSellPrice>),
        Bind<&D::bagPlace>(14616, u"static_solinvenpos", kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Structure/Hospital/DLG_HospitalDrug.ddf", .dialog = u"dialog_HospitalDrug", .controls = controls
    };
    return layout;
}

void CFHospitalDrugDlg::OnCreate()
{
    struct GoodsRequest
    {
        int32_t page, npcKind;
    };
    constexpr int32_t kHospitalPage = 3;
    // Must come before Refresh, which calls the binder's Update.
    binder.Bind(*goods, items);
    Refresh();
    // Refresh has shown what the client already knew. Goods that arrive in answer to this need
    // another Refresh to reach the list.
    Send(GAMEMSG_REQUEST_NPCSELLITEMINFO, GoodsRequest{ kHospitalPage, kDruggist });
}

void CFHospitalDrugDlg::Show()
{
    CFStrTabDlg::Show();
    Explain(StructureText(28));
}

void CFHospitalDrugDlg::Refresh()
{
    // Both ranges include their ends: 6051 is medicine, 6052 is not, and neither is 19999.
    const auto isMedicine = [](int32_t unique)
    { return (unique >= 2000 && unique <= 6051) || (unique >= 20000 && unique <= 20100); };
    const NPCShop* const shop = pclClient->GetNPCItemInfo().FindShop(kDruggist);
    // Without a shop the loop does not run, and the items and prices stay as they were.
    for (size_t i = 0; shop && i < items.size(); i++)
    {
        const NPCShop::Product& product = shop->products[i];
        items[i] = isMedicine(product.item.unique) ? product.item : cltItem();
        prices[i] = product.price;
    }
    // After a change the highlight could frame a cell that holds something else, so it goes.
    if (binder.Update())
        highlight->SetVisible(false);
}

void CFHospitalDrugDlg::PickGood()
{
    constexpr int32_t kPrice = 27;
    const int32_t index = binder.GetSelectedIndex();
    // Also hides the highlight when the click selected nothing.
    highlight->SetVisible(index >= 0);
    if (index < 0)
        return;
    const Rect cell = goods->GetCellRect(index);
    // The frame begins two pixels outside the cell: for a cell at 40, 60 it is put at 38, 58.
    highlight->SetLocation(cell.left - 2, cell.top - 2);
    // Each choice starts again at one, so a count typed for another good is not carried over.
    SetEditNumber(buyCount, 1);
    if (const int32_t price = prices[size_t(index)]; price > 0)
        Explain(StructureText(kPrice).WithValues(GroupedNumber(price, InterfaceText(kGold).Get())));
    // Called outright, so the totals are right whether or not setting the number raises a change.
    ShowBuyPrice();
}

void CFHospitalDrugDlg::ShowBuyPrice()
{
    const int32_t index = binder.GetSelectedIndex();
    // Without a selection the price is 0, and both boxes show zero. The values are 64 bits wide,
    // so price times count cannot overflow. The fee is not part of this total: a price of 150 and
    // a count of 4 show 150 and 600.
    const int64_t count = LimitNumber(buyCount, cltItem::kMaxCount), price = index < 0 ? 0 : prices[size_t(index)];
    buyPrice->SetText(GroupedNumber(price));
    buyTotal->SetText(GroupedNumber(price * count));
}

void CFHospitalDrugDlg::Order(int32_t row, cltItem item, int64_t count) const
{
    // The clamp comes before the narrowing to int16_t, so a large count cannot wrap, and a count
    // below 1 becomes 1.
    item.count = int16_t(std::clamp<int64_t>(count, 1, cltItem::kMaxCount));
    // The order is only queued here; row is the index of the product in the druggist's shop.
    Hospital().AddTradeOrder({ .code = TradeOrder::kBuy,
        .row = row,
        .bought = item,
        .npcKind = kDruggist,
        .structure = STRUCTURE_HOSPITAL });
}

void CFHospitalDrugDlg::Buy()
{
    constexpr int32_t kTitle = 135, kQuestion = 500;
    const int32_t index = binder.GetSelectedIndex();
    const int64_t typed = LimitNumber(buyCount, cltItem::kMaxCount);
    // Must precede the lines below, which use the index and the selected item without another
    // check.
    if (index < 0 || typed < 1)
        return;
    // A copy, because the question may be answered after the goods have been refreshed.
    const cltItem item = *binder.GetSelected();
    // A thing with a grade is bought singly: a typed 5 still orders one.
    const int64_t count = item.IsWithoutGrade() ? typed : 1;
    const int64_t fee = CalcFee(prices[size_t(index)] * count);
    // Without a fee there is nothing to ask about, and the order is queued at once.
    if (fee < 1)
        return Order(index, item, count);
    // The rate is kept in tenths of a percent, so 55 reads as 5.5.
    const auto question = MessageBoxText(kQuestion).WithValues(double(FeeRate()) / 10, int32_t(u'%'), fee);
    // Index, item and count are captured by value, so consent orders what was selected when the
    // question opened, even if another good has been picked since.
    Ask(InterfaceText(kTitle), question.c_str(), [=, this] { Order(index, item, count); });
}

// --- The player's things ---------------------------------------------------------------------------------------------

static int64_t SalePrice(const cltItem& item) { return pclLogic->GetItemManager().GetNpcBuyPrice(item.unique, 0); }

void CFHospitalDrugDlg::OnBagPick()
{
    constexpr int32_t kOffer = 26;
    const cltItem* const item = GetCarried();
    // The pointer serves as the condition: the button works only while a carried item is found.
    sell->SetEnabled(item);
    if (!item)
        return;
    // Offers the whole stack at first; the player may then type less.
    SetEditNumber(sellCount, item->count);
    Explain(StructureText(kOffer).WithValues(SalePrice(*item)));
    ShowSellPrice();
}

void CFHospitalDrugDlg::ShowSellPrice()
{
    const cltItem* const item = GetCarried();
    // The count is limited to the carried stack. Without an item both price and limit are 0, so
    // the boxes show zero instead of the last thing's worth.
    const int64_t price = item ? SalePrice(*item) : 0, count = LimitNumber(sellCount, item ? item->count : 0);
    sellPrice->SetText(GroupedNumber(price));
    sellTotal->SetText(GroupedNumber(price * count));
}

void CFHospitalDrugDlg::Sell()
{
    constexpr int32_t kHeldByTrade = 1114, kNeeded = 7177, kTitle = 5, kQuestion = 1077;
    const cltItem* const carried = GetCarried();
    // With nothing carried the limit is 0, so the check below returns. That is what allows the
    // rest to use the bag and the carried item without testing them again.
    const int64_t count = LimitNumber(sellCount, carried ? carried->count : 0);
    if (count < 1)
        return;
    // Taken for the typed count, not for the whole stack, and used both for the check of its place
    // and for the order.
    const PickedItem sold = Frame().GetBag()->GetPicked().Take(int32_t(count));
    if (IsItemHeld(sold.Where()))
        return Tell(NotifyText(kHeldByTrade));
    // Such a thing is refused here, before any question is asked.
    if (carried->clientMark == 1)
        return Tell(InterfaceText(kNeeded));
    // Names the full proceeds: 3 pieces at 40 are announced as 120.
    const auto question = MessageBoxText(kQuestion).With(
        u"itemname", ItemName(*carried), u"$itemnum", count, u"$8money", count * SalePrice(*carried));
    // The pick is captured by value, so the order concerns the thing and count named in the
    // question, whatever is picked in the bag meanwhile.
    AskAbout(
        InterfaceText(kTitle), question,
        [this, sold]
        {
            Hospital().AddTradeOrder(
                { .code = TradeOrder::kSell, .sold = sold, .npcKind = kDruggist, .structure = STRUCTURE_HOSPITAL });
        },
        sold);
}
