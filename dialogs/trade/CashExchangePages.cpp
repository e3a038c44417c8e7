/*
 * Holds the pages of an exchange where items and gold are traded for coins: one to buy, one to
 * sell or withdraw offers, and one to collect what was earned and change coins. They read orders
 * and balance from the client's exchange data and alter nothing there: each deal is a request
 * passed to Send, and the Refresh methods draw the lists anew from that data. Lists can change
 * between a click and its use, so the pages remember orders by id, or as a copy, and not by row.
 */
#include "dialogs/trade/CashExchangePages.h"

#include "core/SumWithin.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/trade/ItemChoice.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/cltCashExchangeClient.h"
#include "game/item/cltPItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DropDownLooks.h"
#include "ui/ItemFillers.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>

// The reference is const, so a page can look at orders and balance but cannot change them itself.
static const cltCashExchangeClient& Exchange() { return pclClient->GetCashExchange(); }

static constexpr int64_t kMaxCoins = 1'000'000'000'000;
static constexpr int32_t kGoldText = 229, kNotEnough = 3157, kCountDigits = 5;

static std::u16string NameOf(const CashExchangeOrder& order)
{
    if (order.IsOfGold())
        return GroupedNumber(order.gold) + u" gold";
    return FullName(order.item);
}

static std::u16string DescribeGold(const CashExchangeOrder& order)
{
    constexpr int32_t goldFor = 490;
    return ToolTipText(goldFor).With(
        u"ITEMGOLD", GroupedNumber(order.gold).c_str(), u"KZCOIN", GroupedNumber(order.price).c_str());
}

static void ShowGoldAt(CDUIListView& view, int32_t cell, const char16_t* title, const char16_t* description)
{
    constexpr int32_t sheet = 3, purse = 114;
    CDUIListViewItem gold;
    gold.Set(sheet, purse, cell, 1, title, description);
    view.AddItem(gold);
}

static void ShowOrderAt(CDUIListView& view, int32_t cell, const CashExchangeOrder& order, const char16_t* goldTitle)
{
    // An order holds either an item or gold. For gold the amount and the price stand in the
    // description, while the caller chooses the title.
    order.IsOfItem() ? SetItemAt(view, cell, order.item)
                     : ShowGoldAt(view, cell, goldTitle, DescribeGold(order).c_str());
}

// --- Buying ----------------------------------------------------------------------------------------------------------

static constexpr int32_t kPictureFrame = 14072;

const DialogLayout& CFCashExchangeBuyDlg::Layout() const
{
    using D = CFCashExchangeBuyDlg;
    static constexpr ListColumn columns[] = { { 150, kLineCentre, texts::Item }, { 100, kLineCentre, texts::Price },
        { 60, kLineCentre, texts::Count } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(14091, u"statictext_title"),
        Unnamed<CDUIStatic>(14107, u"statictext_subtitle"),
        Unnamed<CDUIImageStatic>(kPictureFrame, u"imagestatic_itemback", kNoMouse),
        Unnamed<CDUIImageStatic>(14098, u"imagestatic_subtitleback%d", Numbers{ 1, 2 }, kNoMouse),
        Unnamed<CDUIImageStatic>(14100, u"imagestatic_noentercombo%d", Numbers{ 1, 2 }, kNoMouse),
        Unnamed<CDUIImageStatic>(14102, u"imagestatic_entersearch", kNoMouse),
        Unnamed<CDUIImageStatic>(14104, u"imagestatic_enteramount", kNoMouse),
        Unnamed<CDUIImageStatic>(14105, u"imagestatic_enterprice", kNoMouse),
        Unnamed<CDUIImageStatic>(14106, u"imagestatic_entermycash", kNoMouse),
        Unnamed<CDUIImageStatic>(14109, u"imagestatic_orderlistback", kNoMouse),
        Unnamed<CDUIImageStatic>(14110, u"imagestatic_orderlist%d", Numbers{ 1, 6 }, kNoMouse),
        Unnamed<CDUIStatic>(14073, u"statictext_itemtype"),
        Unnamed<CDUIStatic>(14074, u"statictext_serch"),
        Unnamed<CDUIStatic>(14075, u"statictext_totalprice"),
        PageText<&D::pager>(14076, u"statictext_currentpage"),
        Unnamed<CDUIButton>(14078, u"button_buy", Click<&D::Buy>),
        Unnamed<CDUIButton>(14080, u"button_refresh", Click<&D::RequestPage>),
        Unnamed<CDUIButton>(14082, u"button_serch", Click<&D::Search>),
        Bind<&D::orders>(14085, u"listbox_orderlist", Columns(columns), HeaderColour{ 0xFF3DBCF2 }, kBar350,
            Change<&D::ChooseOrder>),
        PageButton<&D::pager, -1, &D::AskForPage>(14086, u"button_prev"),
        PageButton<&D::pager, +1, &D::AskForPage>(14087, u"button_next"),
        Bind<&D::picture>(14088, u"listview_item"),
        Bind<&D::classes>(14089, u"combobox_itemtype", Change<&D::PickClass>),
        Bind<&D::items>(14090, u"combobox_item", Change<&D::PickItem>),
        Bind<&D::description>(14092, u"statictext_systemitem"),
        Bind<&D::count>(14093, u"editbox_amount", kDigits, Change<&D::ShowTotal>),
        Bind<&D::wanted>(14095, u"editbox_serch", Change<&D::Search>, Enter<&D::Search>),
        Bind<&D::total>(14096, u"editbox_price", kDisabled),
        Bind<&D::balance>(14097, u"statictext_mycash", kLineRight),
        Unnamed<CDUIStatic>(14108, u"statictext_mycashtitle"),
        Unnamed<CDUIStatic>(14116, u"statictext_ammount"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CashExchange/DLG_CashExchangeBuy.ddf",
        .dialog = u"dialog_cashexchangebuy",
        .controls = controls,
        .actionMs = 200,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFCashExchangeBuyDlg, CFCashExchangeBuyDlg::kId);

static bool IsSoldHere(const cltItemInfo& info) { return Exchange().IsTradeable(info.GetUnique()); }

// Fills the class list once. Gold belongs to no item class, so its row carries -1; the other rows
// carry the index that PickClass turns back into an ItemClass. A class gets a row only if it has a
// type, is offered and is traded on the exchange.
void CFCashExchangeBuyDlg::OnCreate()
{
    constexpr int32_t noClass = -1;
    orders->ShowHeader(true);
    MakeRowsTall({ classes, items });
    // What is chosen is shown above the page, in the window's own ground.
    FindControl(kPictureFrame)->SetLocation(27, -81);
    picture->SetLocation(30, -78);
    description->SetLocation(85, -90);
    classes->AddTextItem(InterfaceText(kGoldText).Get(), noClass);
    for (int32_t i = 0; i < cltItemManagerCommon::kClasses; i++)
        if (const cltItemTypeInfo* const type = pclLogic->GetItemManager().GetItemType(ItemClass(i));
            type && IsClassOffered(*type, {}) && Exchange().IsTraded(*type))
            classes->AddTextItem(type->GetName(), i);
    items->SetEnabled(false);
    ShowGoldAt(*picture, 0, InterfaceText(kGoldText).Get(), u"gold");
    count->SetMaxLength(kCountDigits);
}

void CFCashExchangeBuyDlg::PickClass()
{
    const CDUIComboBoxItem* const chosenClass = classes->GetSelectedItem();
    const ItemClass itemClass = chosenClass ? ItemClass(chosenClass->data) : ItemClass::Unknown;
    items->RemoveAllItems();
    // Slot 0 is left out. The loop does not run at all for gold, so the item list stays empty and
    // is disabled below.
    for (int32_t slot = 1; itemClass >= ItemClass::None && slot < cltItemManagerCommon::kSlots; slot++)
        if (const cltItemInfo* const info = pclLogic->GetItemManager().GetItemInfoAt(slot);
            info && info->GetClass() == itemClass && IsSoldHere(*info))
            items->AddTextItem(info->GetName(), ItemKind{ info->GetUnique(), 0 }.ToValue());
    items->SetEnabled(itemClass >= ItemClass::None);
    // Gold is asked for with unique 0, while kNothing means that there is nothing to ask for yet.
    // This must be set before PickItem, which overwrites unique only when an item is really chosen
    // in the list.
    unique = itemClass >= ItemClass::None ? kNothing : 0; // until an item is picked
    PickItem();
}

void CFCashExchangeBuyDlg::PickItem()
{
    if (const ItemKind kind = GetChosenKind(*items); kind.unique > 0)
        unique = kind.unique;
    // A new item or class starts again at the first page, as the old page number belongs to
    // another list of orders.
    pager.Clear();
    pager.Ask(0);
}

void CFCashExchangeBuyDlg::Search()
{
    items->SetEnabled(true);
    FindItemsByName(wanted->GetText(), *classes, *items, ItemScope::CashExchange);
}

void CFCashExchangeBuyDlg::AskForPage(int32_t wanted)
{
    constexpr int32_t searching = 3456;
    // The old rows go first, even when nothing is asked for, so that orders of the former item
    // cannot be chosen while the new page is on its way.
    orders->RemoveAllItems();
    if (unique == kNothing)
        return;
    // Pages count from 0 here and from 1 in the request: page 0 is sent as 1.
    Send(ExchangePageRequest{ .unique = unique, .page = wanted + 1 });
    CDUIListBoxItem row;
    row.SetColumnText(0, TextMgrText(searching).Get());
    // This row is only a notice and has no order behind it, so it must not be selectable.
    row.SetDisabled(true);
    orders->AddItem(row);
}

void CFCashExchangeBuyDlg::Refresh()
{
    // Until an item is picked, the exchange may still hold the page of an earlier request; the
    // empty span keeps those orders off the list.
    const auto page = unique == kNothing ? std::span<const CashExchangeOrder>() : Exchange().GetPage();
    const ListRefill refill(*orders);
    for (const CashExchangeOrder& order : page)
    {
        CDUIListBoxItem row;
        // The order's id travels with column 0, and ChooseOrder reads it from there to find the
        // order again.
        row.SetColumnTextAndValue(0, NameOf(order), order.id);
        if (uint32_t colour; order.IsOfGold() && pclClient->GetAmountColor(order.gold, &colour) > 0)
            row.SetColumnColor(0, colour);
        SetMoney(row, 1, order.price);
        row.SetColumnText(2, Format(u"%d", order.IsOfItem() ? order.item.count : 1));
        orders->AddItem(row);
    }
    balance->SetText(GroupedNumber(Exchange().GetBalance()));
}

void CFCashExchangeBuyDlg::ChooseOrder()
{
    // The order is looked up by id, because the page may have been replaced since the row was
    // drawn. If it is gone, the former choice stays as it is.
    const int64_t id = orders->GetItemUserValue(orders->GetSelectedIndex(), 0);
    const auto page = Exchange().GetPage();
    const auto order = std::ranges::find(page, id, &CashExchangeOrder::id);
    if (order == page.end())
        return;
    // chosen is a copy, so it stays whole when another page arrives, and Buy can still send it.
    chosen = *order;
    picture->RemoveAllItems();
    ShowOrderAt(*picture, 0, chosen, InterfaceText(kGoldText).Get());
    char16_t text[1024] = {};
    if (chosen.IsOfItem())
        pclLogic->GetItemManager().MakeItemExplanation(&chosen.item, text, int32_t(std::size(text)), 0, 0);
    description->SetText(chosen.IsOfItem() ? std::u16string(text) : DescribeGold(chosen));
    if (!chosen.IsOfItem() || GetControlNumber(count) < 1) // else he wants as many of these
        SetEditNumber(count, 1);
    // Only things without a grade can be bought in a number of one's own. For gold and graded
    // things the box is locked.
    count->SetEnabled(chosen.IsOfItem() && chosen.item.IsWithoutGrade());
    ShowTotal();
}

int64_t CFCashExchangeBuyDlg::GetTotal() const
{
    // The price of an item order is for one piece: 300 coins and a count of 4 make 1,200. Gold is
    // sold as one lot, so its price stands alone, whatever the amount. A negative count is taken
    // as 0.
    return ProductWithin(chosen.price, chosen.IsOfItem() ? std::max(GetControlNumber(count), 0) : 1);
}

void CFCashExchangeBuyDlg::ShowTotal()
{
    // The result is not needed here: the call is made to cut the number in the box down to what
    // the order holds, so 50 left over from the last choice becomes 20 for an order of 20. It has
    // to come before GetTotal, which reads the box.
    if (chosen.IsOfItem())
        LimitNumber(count, chosen.item.count);
    SetMoney(total, GetTotal());
}

void CFCashExchangeBuyDlg::Buy()
{
    if (!chosen.IsValid())
        return;
    // A total below 1, as with a count of 0, gets the same message as too small a balance.
    if (GetTotal() < 1 || Exchange().GetBalance() < GetTotal())
        return Tell(NotifyText(kNotEnough));
    ExchangePurchase purchase{ .balance = Exchange().GetBalance(), .order = chosen };
    // The request carries the whole order, but with the count the player wants in place of the
    // seller's. chosen itself is not touched by this.
    if (chosen.IsOfItem())
        purchase.order.item.count = int16_t(GetControlNumber(count));
    Send(purchase);
    // With the choice emptied, a second click on the button stops at the first check and does not
    // buy the same order twice.
    chosen = {};
    picture->RemoveAllItems();
    description->ClearText();
    count->ClearText();
    total->ClearText();
}

// --- Selling ---------------------------------------------------------------------------------------------------------

const DialogLayout& CFCashExchangeSellDlg::Layout() const
{
    using D = CFCashExchangeSellDlg;
    // Each list of names takes ids in a row from its binding's first one: the six boxes have 14024
    // to 14029, the gold texts 14030 to 14033 and the item texts 14034 to 14037. A name added here
    // would run into the next binding's ids.
    static constexpr const char16_t* ofGold[] = { u"price", u"mykzcoin", u"mykzcoin2", u"gold1" };
    static constexpr const char16_t* ofItems[] = { u"number", u"mykzcoin3", u"mykzcoin4", u"num" };
    static constexpr const char16_t* boxes[] = { u"enterprice", u"noentercash", u"noentercash2", u"entercash",
        u"entercash2", u"enteramount" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14023, u"imagestatic_subtitleback1", kNoMouse),
        Bind<&D::frames>(14024, u"imagestatic_%s", Each{ boxes }, kNoMouse),
        Unnamed<CDUIImageStatic>(14041, u"imagestatic_myitem%d", Numbers{ 1, 16 }, kNoMouse),
        Bind<&D::itemFrame>(14057, u"imagestatic_selectitemback", kNoMouse),
        Unnamed<CDUIImageStatic>(14058, u"imagestatic_silvertile", kNoMouse),
        Unnamed<CDUIStatic>(13999, u"statictext_title"),
        Bind<&D::ownOrders>(14000, u"listview_Exchangestorage", When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::ChooseOwn>),
        Bind<&D::picture>(14001, u"listview_item"),
        Unnamed<CDUIStatic>(14002, u"statictext_feerate"),
        Bind<&D::feeRate>(14003, u"statictext_fee"),
        Bind<&D::goldPrice>(14004, u"editbox_cash", kDigits, Change<&D::ShowTotal>),
        Bind<&D::itemPrice>(14005, u"editbox_cash2", kDigits, Change<&D::ShowTotal>),
        Bind<&D::count>(14006, u"editbox_amount", kDigits, Change<&D::ShowTotal>),
        Bind<&D::gold>(14007, u"editbox_gamegold", kDigits, Change<&D::ShowTotal>),
        Bind<&D::bagPlace>(14008, u"statictext_solinvenpos"),
        Unnamed<CDUIButton>(14011, u"button_sell", Click<&D::AskToSell>),
        Unnamed<CDUIButton>(14012, u"button_cancel_order", Click<&D::Withdraw>),
        Bind<&D::highlight>(14017, u"imagestatic_higlight", kNoMouse | kHidden),
        Bind<&D::balance>(14019, u"statictext_mycash", kLineRight),
        Bind<&D::total>(14020, u"statictext_mycash2", kLineRight),
        Bind<&D::forItem>(14021, u"button_sellitem", Click<&D::SetMode<false>>),
        Bind<&D::forGold>(14022, u"button_sellgold", Click<&D::SetMode<true>>),
        Bind<&D::goldTexts>(14030, u"statictext_%s", Each{ ofGold }),
        Bind<&D::itemTexts>(14034, u"statictext_%s", Each{ ofItems }),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CashExchange/DLG_CashExchangeSell.ddf",
        .dialog = u"dialog_cashexchangesell",
        .controls = controls,
        .actionMs = 200 };
    return layout;
}

const DialogLayout& CFImageDisableSlot::Layout() const
{
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(13994, u"imagestatic_disableslot_%d", Numbers{ 0, 4 }, kLocksBelow),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CashExchange/DLG_ImageDisableSlot.ddf",
        .dialog = u"dialog_ImageDisableSlot",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFImageDisableSlot, CFImageDisableSlot::kId);

// Takes over a bag and a cover that belong to others; the page keeps only pointers, so both must
// outlive its use of them. This has to be called before Begin, Action or a pick in the bag, which
// use the pointers without a check.
void CFCashExchangeSellDlg::SetBag(CFSolInven& framesBag, CDialogInterface& bagsCover, Point page)
{
    bag = &framesBag;
    bag->MarkSlots( // what cannot be sold is greyed
        [](int32_t slot)
        {
            // True marks the slot. The record is read anew on each call, and while there is no own
            // person or no item info, no slot is marked.
            const cltPersonInfoChild* const self = FindOwnPerson();
            const cltPItemInfo* const items = self ? self->GetMaster().GetItemInfo() : nullptr;
            return items && !Exchange().MayBeSold(items->GetRecord(slot)->unique);
        });
    cover = &bagsCover;
    // bagPlace gives a place within the page, so the page's own position is added. Cover and bag
    // get the same point, which lays one exactly over the other.
    cover->SetPosition(page.x + bagPlace->GetX(), page.y + bagPlace->GetY());
    bag->SetPosition(page.x + bagPlace->GetX(), page.y + bagPlace->GetY());
    ownOrders->SetDirectSlots(true);
    count->SetMaxLength(kCountDigits);
    ShowMode();
}

void CFCashExchangeSellDlg::ShowBag(bool on)
{
    bag->SetVisible(on);
    // The cover lies over the bag only while gold is sold, when nothing from the bag is wanted.
    cover->SetVisible(on && sellsGold);
}

// Changes between selling gold and selling items. sellsGold is set first, because ShowMode chooses
// by it what is visible. Clear leaves both prices alone, so the price of the mode that was left is
// emptied here by itself.
template <bool ofGold>
void CFCashExchangeSellDlg::SetMode()
{
    sellsGold = ofGold;
    Clear();
    (ofGold ? itemPrice : goldPrice)->ClearText();
    ShowMode();
}

void CFCashExchangeSellDlg::Begin() { SetMode<true>(); }

void CFCashExchangeSellDlg::ShowMode()
{
    CDUIButton* const modes[] = { forGold, forItem };
    SelectButton(modes, sellsGold ? 0 : 1);
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ goldPrice, gold, balance })
        control->SetVisible(sellsGold);
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ itemPrice, count, picture, total })
        control->SetVisible(!sellsGold);
    // One flag for each name in the list of boxes in Layout, in the same order: enterprice,
    // noentercash and entercash belong to gold, the other three to items. The two lists must be
    // changed together, or a frame shows in the wrong mode.
    constexpr bool ofGold[] = { true, true, false, true, false, false };
    for (size_t i = 0; i < frames.size(); i++)
        frames[i]->SetVisible(ofGold[i] == sellsGold);
    itemFrame->SetVisible(!sellsGold);
    for (CDUIControl* const text : goldTexts)
        text->SetVisible(sellsGold);
    for (CDUIControl* const text : itemTexts)
        text->SetVisible(!sellsGold);
    // The mode may be set while the page is hidden, and the bag must not appear without it.
    ShowBag(IsVisible());
    ShowTotal();
}

void CFCashExchangeSellDlg::Action() { bag->Action(); }

void CFCashExchangeSellDlg::OnInventoryPick()
{
    const cltItem* const item = bag->GetPicked().Find();
    // The former pick goes before the new one is checked, so that after a click on something that
    // may not be sold nothing is left to offer.
    picture->RemoveAllItems();
    picked = {};
    if (!item || !Exchange().MayBeSold(item->unique))
        return;
    picked = bag->GetPicked();
    SetItemInfoToListView(picture, item);
    // The whole stack is proposed, and the player can lower the number.
    SetEditNumber(count, item->count);
    ShowTotal();
}

int64_t CFCashExchangeSellDlg::GetPrice() const
{
    // Each mode has a price box of its own, and only that of the present mode counts. A higher
    // number is held at kMaxCoins.
    return LimitNumber(sellsGold ? goldPrice : itemPrice, kMaxCoins, true);
}

int64_t CFCashExchangeSellDlg::GetFee() const
{
    const int64_t pieces = sellsGold ? 1 : std::max(GetControlNumber(count), 0);
    // Multiplied first and divided last, so that small prices do not lose their fee to rounding at
    // each piece: 5 pieces at 15 coins and 10 percent give 750 / 100 = 7, where 1 for each piece
    // would make 5. Gold counts as one piece.
    return GetPrice() * pieces * std::max(pclClient->GetServerInfo().exchangeFeePercent, 0) / 100;
}

void CFCashExchangeSellDlg::ShowTotal()
{
    // Gold is limited to the money the player has, or to 0 while there is no own person.
    LimitNumber(gold, FindOwnPerson() ? FindOwnPerson()->GetMoney() : 0, true);
    SetMoney(total, GetPrice() * LimitNumber(count, picked.GetEntry().item.count));
}

// What is offered stands in the question's answer: the bag may have changed until then.
void CFCashExchangeSellDlg::AskToSell()
{
    constexpr int32_t title = 1395, ofItem = 1352, ofGold = 1396, noItem = 510, tooCheap = 2953;
    constexpr int64_t minPrice = 10;
    const int32_t pieces = sellsGold ? 0 : GetControlNumber(count);
    const int64_t amount = sellsGold ? LimitNumber(gold, FindOwnPerson() ? FindOwnPerson()->GetMoney() : 0, true) : 0;
    // The pick must still hold at least the wanted number. For gold, pieces is 0 and the result is
    // not looked at.
    const PickedItem thing = picked.AtLeast(pieces);
    if (!sellsGold && (pieces < 1 || !thing.IsThere()))
        return Tell(NotifyText(noItem));
    // The least price is for one piece, not for the whole stack: 100 pieces at 9 coins are
    // refused, one piece at 10 is not.
    if (GetPrice() < minPrice)
        return Tell(NotifyText(tooCheap));
    if (sellsGold && amount < 1)
        return;
    const auto& info = pclClient->GetServerInfo();
    const std::u16string text = MessageBoxText(sellsGold ? ofGold : ofItem)
                                    .With(u"$TEXPERCENT", info.exchangeFeePercent, u"$TEXKZCOIN", GetFee(),
                                        u"$PREMARKETTEX", info.preMarketValue);
    // Price and amount are copied when the question is put, so what is typed afterwards does not
    // change the offer the player agreed to. sold is null for gold, and slot and item then keep
    // their defaults.
    const auto sell = [this, amount, price = GetPrice()](const PickedItem* sold, int32_t number)
    {
        ExchangeOffer offer{ .price = price, .gold = amount, .count = number };
        if (sold)
        {
            offer.slot = *sold;
            offer.item = sold->GetEntry().item;
        }
        Send(offer);
        Clear();
    };
    if (sellsGold)
        Ask(MessageBoxText(title), text.c_str(), [sell] { sell(nullptr, 0); });
    else
        AskAbout(
            MessageBoxText(title), text, [sell, thing, pieces] { sell(&thing, pieces); }, thing);
}

// Runs after an offer was sent as well as on a change of mode. Without the pick a further click
// finds nothing to sell, so the same stack is not offered twice by accident.
void CFCashExchangeSellDlg::Clear()
{
    for (CDUIEditBox* const box : { count, gold }) // the price may hold for the next one
        box->ClearText();
    picture->RemoveAllItems();
    picked = {};
    bag->ClearSelection();
}

void CFCashExchangeSellDlg::Refresh()
{
    // As many cells as the layout has imagestatic_myitem frames. Orders beyond the sixteenth are
    // not drawn.
    constexpr int32_t cells = 16;
    ownOrders->RemoveAllItems();
    const auto orders = Exchange().GetOwnOrders();
    // The cell's number is the order's index; ChooseOwn and MarkChosen both count on this.
    for (int32_t i = 0; i < std::min<int32_t>(cells, int32_t(orders.size())); i++)
        ShowOrderAt(*ownOrders, i, orders[size_t(i)], u"Gold");
    // The cells have just been filled anew, and the chosen order may now lie in another one.
    MarkChosen();
    feeRate->SetText(Format(u"%d%%", pclClient->GetServerInfo().exchangeFeePercent));
    balance->SetText(GroupedNumber(Exchange().GetBalance()));
}

void CFCashExchangeSellDlg::ChooseOwn()
{
    const int32_t cell = ownOrders->GetSelectedIndex();
    const auto orders = Exchange().GetOwnOrders();
    // A click on an empty cell, such as cell 5 with three orders, sets the choice back to 0.
    chosenOrder = cell >= 0 && cell < int32_t(orders.size()) ? orders[size_t(cell)].id : 0;
    MarkChosen();
}

// The others move up when one is sold.
void CFCashExchangeSellDlg::MarkChosen()
{
    const auto orders = Exchange().GetOwnOrders();
    // The id finds the order wherever it has moved: chosen in cell 4, it is marked in cell 3 once
    // one before it is gone. If it is no longer among the orders, the highlight is hidden.
    const auto order = std::ranges::find(orders, chosenOrder, &CashExchangeOrder::id);
    highlight->SetVisible(order != orders.end());
    if (order == orders.end())
        return;
    const Rect cell = ownOrders->GetCellRect(int32_t(order - orders.begin()));
    highlight->SetLocation(cell.left, cell.top - 2);
}

void CFCashExchangeSellDlg::Withdraw()
{
    // The id is looked up again because the order may have been sold since it was chosen; then
    // nothing is sent. The list is not touched here and changes with the next Refresh.
    const auto orders = Exchange().GetOwnOrders();
    if (const auto order = std::ranges::find(orders, chosenOrder, &CashExchangeOrder::id); order != orders.end())
        Send(ExchangeWithdrawal{ .order = *order });
}

// --- What was earned -------------------------------------------------------------------------------------------------

const DialogLayout& CFCashExchangeKZCoinDlg::Layout() const
{
    using D = CFCashExchangeKZCoinDlg;
    static constexpr ListColumn columns[] = { { 50, kLineCentre }, { 120, kLineCentre, InterfaceText(235) },
        { 250, kLineCentre, InterfaceText(5737) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14117, u"imagestatic_subtitleback1", kNoMouse),
        Unnamed<CDUIImageStatic>(14118, u"imagestatic_explainback1", kNoMouse),
        Unnamed<CDUIImageStatic>(14122, u"imagestatic_orderlist%d", Numbers{ 1, 4 }, kNoMouse),
        Unnamed<CDUIImageStatic>(14127, u"imagestatic_subtitleback2", kNoMouse),
        Unnamed<CDUIImageStatic>(14128, u"imagestatic_explainback2", kNoMouse),
        Unnamed<CDUIImageStatic>(14133, u"imagestatic_noentercash", kNoMouse),
        Unnamed<CDUIImageStatic>(14135, u"imagestatic_entercash", kNoMouse),
        Unnamed<CDUIStatic>(14119, u"statictext_title1"),
        Unnamed<CDUIStatic>(14120, u"statictext_explain1", kLineCentre),
        Bind<&D::sold>(14121, u"listbox_selllist", Columns(columns), HeaderColour{ 0xFF3DBCF2 }, kBar350),
        Unnamed<CDUIButton>(14126, u"button_ok", Click<&D::Collect>),
        Unnamed<CDUIStatic>(14129, u"statictext_title2"),
        Unnamed<CDUIStatic>(14130, u"statictext_explain2", kLineCentre),
        Unnamed<CDUIStatic>(14131, u"statictext_mykzcoin"),
        Unnamed<CDUIStatic>(14132, u"statictext_Changekzcoin"),
        Bind<&D::balance>(14134, u"statictext_mycash", kLineRight),
        Bind<&D::amount>(14136, u"editbox_cash", kDigits, Change<&D::LimitAmount>),
        Unnamed<CDUIButton>(14137, u"button_Change", Click<&D::ChangeCoins>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CashExchange/DLG_CashExchangeKZCOIN.ddf",
        .dialog = u"dialog_cashexchangeKZCOIN",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFCashExchangeKZCoinDlg, CFCashExchangeKZCoinDlg::kId);

static int64_t WithoutFee(int64_t price)
{
    constexpr int64_t usual = 10, free = 10;
    const int64_t percent = pclClient->GetServerInfo().exchangeFeePercent;
    // What is left for the seller. The fee is rounded down: 1,000 at 5 percent leaves 950, and 15
    // at 10 percent leaves 14. Prices below 10 stay whole, and a percentage that is not positive
    // is replaced by 10.
    return price < free ? price : price - price * (percent > 0 ? percent : usual) / 100;
}

void CFCashExchangeKZCoinDlg::Refresh()
{
    sold->ShowHeader(true);
    const ListRefill refill(*sold);
    for (const auto& [key, order] : Exchange().GetSold())
    {
        CDUIListBoxItem row;
        // The id goes with column 0 and the key with column 1; Collect compares both to find the
        // sale behind the row.
        row.SetUserValue(0, order.id);
        row.SetColumnTextAndValue(1, NameOf(order), key);
        // The list shows what remains after the fee, while Collect sends the order's full price.
        SetMoney(row, 2, WithoutFee(order.price));
        sold->AddItem(row);
    }
    SetMoney(balance, Exchange().GetBalance());
}

void CFCashExchangeKZCoinDlg::Collect()
{
    const int32_t row = sold->GetSelectedIndex();
    // The sale is looked up again and not taken by row number, since the list may have changed
    // since it was drawn. Id and key must both fit. Without a selected row or an own person
    // nothing is sent.
    for (const auto& [key, order] : Exchange().GetSold())
        if (row >= 0 && FindOwnPerson() && order.id == sold->GetItemUserValue(row, 0) &&
            key == sold->GetItemUserValue(row, 1))
            Send(ExchangeCollection{ .serverValue = pclClient->GetServerInfo().ownServer,
                .personId = FindOwnPerson()->GetPersonId(),
                .balance = Exchange().GetBalance(),
                .price = order.price,
                .order = order.id,
                .key = key });
    // The next click needs a new selection, so one sale is not asked for twice in a row.
    sold->ClearSelection();
}

void CFCashExchangeKZCoinDlg::LimitAmount() { LimitNumber(amount, kMaxCoins, true); }

void CFCashExchangeKZCoinDlg::ChangeCoins()
{
    const int64_t wanted = LimitNumber(amount, kMaxCoins, true), has = Exchange().GetBalance();
    // An empty balance is reported whatever was typed. With coins at hand, a wanted amount of 0
    // sends nothing and only empties the box.
    if (has < 1 || wanted > has)
        return Tell(NotifyText(kNotEnough));
    if (wanted > 0)
        Send(ExchangeChange{ .balance = has, .amount = wanted });
    amount->ClearText();
}
