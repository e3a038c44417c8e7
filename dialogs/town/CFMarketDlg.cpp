/*
 * Runs the market building with one tab for selling and one for buying. On the buying page a
 * chosen thing goes through the pager into a MarketQuestion, the answers gather in the market
 * manager's Search orders, and Action turns these into the list that PickOffer and Buy read. On
 * the selling page Action mirrors the player's sale items on the stall, while the typed price and
 * count decide the fee. The frame reaches the buying page as page 1 with a static_cast, so the
 * order of the tabs must not change.
 */
#include "dialogs/town/CFMarketDlg.h"

#include "base/NamedText.h"
#include "base/Strings.h"
#include "core/SumWithin.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/town/CFMarketDetailSearchDlg.h"
#include "dialogs/town/CFMarketPriceInfoDlg.h"
#include "dialogs/town/CFStrTabDlg.h"
#include "dialogs/town/ItemListViewBinder.h"
#include "dialogs/town/MarketList.h"
#include "dialogs/town/StructureFee.h"
#include "dialogs/trade/ItemChoice.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/MaterialRow.h"
#include "game/item/cltPItemInfo.h"
#include "game/starstone/cltStarStoneManager.h"
#include "game/town/MarketMessages.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DropDownLooks.h"
#include "ui/ItemFillers.h"
#include "ui/ListColumns.h"
#include "ui/Pager.h"

#include <algorithm>

static cltMarketManager& Market() { return pclClient->GetMarketManager(); }

// Things with a grade are bought one at a time: Search locks their count at 1, and Buy enforces it
// for the market's own.
static bool HasGrade(int32_t unique) { return !pclLogic->GetItemManager().IsWithoutGrade(unique); }

namespace
{
    class CFMarketUserBuyDlg : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 957 };

        const DialogLayout& Layout() const override;
        void Action() override;
        void Show() override;
        void Leave() override;
        bool SearchFor(ItemKind kind); // false: the market does not know it
        void Search(ItemKind kind);
        void SearchAgain() { Search(chosen); }
        void ShowPage(int32_t page, int32_t pages);
        void OnAnswer(bool bought);

    private:
        void OnCreate() override;
        void PickClass();
        void PickName();
        void PickMaterial();
        void FindByName();
        void RequestOrders(int32_t page); // from 1; 0: the list again, after a purchase
        // The pager counts from 0 and the question from 1, which leaves 0 free for the list after
        // a purchase.
        void AskForPage(int32_t wanted) { RequestOrders(wanted + 1); }
        void AskAnew();
        void ExplainBuying() { Explain(u"<C10>" + std::u16string(InterfaceText(1140).Get()) + u"</C>"); }
        void ShowThing(const cltItem& item);
        void Describe(const cltItem& item);
        void Refresh() override;
        void ListMaterials();
        void PickOffer();
        const MarketOrder* GetOffer() const; // null: none, or the market's own
        int64_t GetChosenPrice() const;      // 0: nothing that can be bought
        void ShowTotal();
        void Buy();
        void OpenDetails();

        CDUIComboBox *classes, *names, *materials;
        CDUIIMEEditBox* wanted;
        CDUIListBox* offers;
        CDUIListView* picture;
        CDUIStatic* total;
        CDUIColorStatic* description;
        CDUIEditBox* count;
        CDUIButton* details;
        ServedPager pager{ u"%d/%d", 1'000 };
        ItemKind chosen;
        // Set just before a purchase is sent. OnAnswer puts it back into the count box after a
        // refusal and then clears it, so it serves one answer only.
        int64_t lastCount = 0; // of a purchase that the server may refuse
        // Compared in Action with the present price, to notice one that arrives or changes after
        // the list was made.
        int64_t ownPrice = 0;  // the market's, as it is listed
        cltItem described;
        int64_t describedPrice = 0; // the market's, as the description has it
        // Serves two limits: how soon the player may refresh again, and how long Action waits for
        // an answer.
        uint32_t askedAt = 0;
        // Holds from the sending of a question until Action has filled the list; the pager is not
        // woken meanwhile.
        bool isWaiting = false;
    };

    class CFMarketUserSellDlg : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 958 };

        const DialogLayout& Layout() const override;
        void Action() override;
        void Show() override;
        const CDUIControl* GetBagPlace() const override { return bagPlace; }
        void OnBagPick() override;

    private:
        // The difference of the two is the number of covers: the places from 12 to 15 can be
        // closed, those before them cannot.
        static constexpr int32_t kStall = 16, kAlwaysFree = 12;

        void OnCreate() override;
        void PickOwnOffer();
        void ShowItem(const cltItem& item);
        void ShowRates();
        int64_t GetPrice() { return LimitNumber(price, 9'999'999'999'999, true); }
        int64_t GetFee(int64_t amount) const { return CalcStructureFee(FeeRate(), amount, true); }
        void ShowTotal();
        void Sell();
        void TakeBack();
        void ShowCarriedPrices();
        void ShowOwnPrices();

        CDUIListView *stall, *picture;
        CDUIImageStatic *highlight, *covers[kStall - kAlwaysFree];
        CDUIStatic *feeRate, *rates, *bagPlace;
        CDUIEditBox *price, *count, *total, *fee;
        ItemListViewBinder binder;
        std::array<cltItem, kStall> items;
        // A typed price is kept only while unique, variant and grade stay the same.
        cltItem priced;        // what the typed price is for
        int32_t surcharge = 0; // of the typed total, in thousandths
        // Starts at -1 so that the first real rate counts as a change and the tip gets written.
        int32_t shownRate = -1;
    };
}

// --- The building ----------------------------------------------------------------------------------------------------

const Facility& CFMarketDlg::GetFacility() const
{
    // Selling is page 0 and buying page 1. The casts and SelectTab(1) below rely on that.
    static constexpr Facility::Tab tabs[] = { { 159, 65, MakePage<CFMarketUserSellDlg> },
        { 135, 65, MakePage<CFMarketUserBuyDlg> } };
    static constexpr Facility market = { .kind = STRUCTURE_MARKET,
        .title = 508,
        .greeting = StructureText(60),
        .tabs = tabs,
        .chiefFee = Facility::kMarketPerCent,
        .height = 560 };
    return market;
}
REGISTER_DIALOG(CFMarketDlg, CFMarketDlg::kId);

bool CFMarketDlg::AdmitsHero()
{
    constexpr int32_t minLevel = 3, title = 244, tooYoung = 245, fallen = 11;
    const cltPersonInfoChild* const person = FindOwnPerson();
    const bool isUp = pclClient->GetCharManager().IsCharActive(kOwnSlot);
    // Level 3 is enough, level 2 is not. A hero who is not active is turned away at any level.
    if (isUp && person && person->GetLevel() >= minLevel)
        return true;
    // The state of the hero decides the text: not being up is named first, even if the level is
    // too low as well. An active hero whose person is not found gets the text about the level.
    pclClient->ShowNotifyMsg(MessageBoxText(title).Get(), MessageBoxText(isUp ? tooYoung : fallen).Get());
    return false;
}

void CFMarketDlg::Search(int32_t unique, int32_t variant)
{
    constexpr int32_t notListed = 3744;
    // The tab comes first: the page's Show repeats the previous search, and SearchFor then
    // replaces it with the new one.
    SelectTab(1);
    if (!static_cast<CFMarketUserBuyDlg*>(GetPage(1))->SearchFor({ unique, variant }))
        Tell(NotifyText(notListed));
}
void CFMarketDlg::SearchAgain() { static_cast<CFMarketUserBuyDlg*>(GetPage(1))->SearchAgain(); }
void CFMarketDlg::Refresh() { GetPage(1)->Refresh(); }
void CFMarketDlg::ShowPage(int32_t page, int32_t pages)
{
    static_cast<CFMarketUserBuyDlg*>(GetPage(1))->ShowPage(page, pages);
}
void CFMarketDlg::OnAnswer(bool bought) { static_cast<CFMarketUserBuyDlg*>(GetPage(1))->OnAnswer(bought); }

// --- Buying: what is sought ------------------------------------------------------------------------------------------

const DialogLayout& CFMarketUserBuyDlg::Layout() const
{
    using D = CFMarketUserBuyDlg;
    static constexpr ListColumn columns[] = { { 165, kLineLeft, texts::Item }, { 120, kLineRight, texts::Price },
        { 50, kLineRight, texts::Count }, { 4 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14609, u"imagestatic_title2", kNoMouse),
        Unnamed<CDUIImageStatic>(14617, u"comboBack%d", Numbers{ 1, 3 }, kNoMouse),
        Unnamed<CDUIImageStatic>(14755, u"imagestatic_itemback", kNoMouse),
        Unnamed<CDUIImageStatic>(14756, u"imagestatic_listBack", kNoMouse),
        Unnamed<CDUIImageStatic>(14757, u"img_line1", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title"),
        Unnamed<CDUIButton>(14771, u"button_buy", Click<&D::Buy>),
        Unnamed<CDUIButton>(14772, u"button_serch", Click<&D::FindByName>),
        Bind<&D::details>(14773, u"button_detailsearch", kHidden, Click<&D::OpenDetails>),
        Unnamed<CDUIButton>(14774, u"button_refresh", Click<&D::AskAnew>),
        PageButton<&D::pager, -1, &D::AskForPage>(14775, u"button_prev"),
        PageButton<&D::pager, +1, &D::AskForPage>(14776, u"button_next"),
        PageText<&D::pager>(14768, u"statictext_currentpage"),
        Bind<&D::offers>(14777, u"listbox_orderlist", Columns(columns), kBar350, Change<&D::PickOffer>),
        Bind<&D::picture>(14778, u"listview_item"),
        Bind<&D::classes>(14779, u"combobox_itemtype", Change<&D::PickClass>),
        Bind<&D::names>(14780, u"combobox_item", Change<&D::PickName>),
        Bind<&D::materials>(14781, u"combobox_materiallist", Change<&D::PickMaterial>),
        Unnamed<CDUIComboBox>(14782, u"combobox_itemrank", kHidden),
        Bind<&D::count>(14783, u"editbox_amount", kDigits, Change<&D::ShowTotal>),
        Bind<&D::wanted>(14784, u"editbox_serch", Enter<&D::FindByName>),
        Bind<&D::description>(14785, u"statictext_systemitem"),
        Unnamed<CDUIStatic>(14758, u"statictext_text1"),
        Unnamed<CDUIStatic>(14759, u"statictext_text2"),
        Unnamed<CDUIStatic>(14760, u"statictext_text3"),
        Unnamed<CDUIStatic>(14761, u"statictext_text4"),
        Unnamed<CDUIStatic>(14763, u"statictext_text6"),
        Unnamed<CDUIStatic>(14764, u"statictext_text7"),
        Bind<&D::total>(14769, u"static_price", kLineRight),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Market/DLG_MarketUserBuy.ddf",
        .dialog = u"dialog_marketuserbuy",
        .controls = controls,
        .follows = Follows::Things,
        .sheet = kNewSheet };
    return layout;
}

void CFMarketUserBuyDlg::OnCreate()
{
    constexpr ItemTypeFlag kNotForSale = cltItemTypeInfo::Hidden | cltItemTypeInfo::NeverMaterial;
    offers->ShowHeader(true);
    offers->SetTextColor(kListColor);
    MakeRowsTall({ classes, names });
    FillItemClasses(*classes, kNotForSale);
    // Starts the chain from class to names to search, so the page opens with a thing already
    // sought if a class is selected.
    PickClass();
}

void CFMarketUserBuyDlg::PickClass()
{
    const CDUIComboBoxItem* const itemClass = classes->GetSelectedItem();
    if (!itemClass)
        return;
    FillItemNames(*names, ItemClass(itemClass->data));
    // The names have just been replaced, so the search must move on to what is chosen among the
    // new ones.
    PickName();
}

void CFMarketUserBuyDlg::PickName()
{
    // A kind with unique 0 means that no name is chosen; the last search then stays.
    if (const ItemKind kind = GetChosenKind(*names); kind.unique > 0)
    {
        Search(kind);
        ListMaterials();
    }
}

void CFMarketUserBuyDlg::PickMaterial()
{
    // The materials are not listed again. They go on showing what the thing in the names box is
    // made of, so the player can look for one material after another.
    if (const ItemKind kind = GetChosenKind(*materials); kind.unique > 0)
        Search(kind);
}

void CFMarketUserBuyDlg::FindByName() { FindItemsByName(wanted->GetText(), *classes, *names); }

bool CFMarketUserBuyDlg::SearchFor(ItemKind kind)
{
    const cltItemInfo* const info = FindItemInfo(kind);
    wanted->SetText(info ? info->GetName() : u"");
    // Fails both for an unknown kind and for a name that the lists do not yield. The search box
    // has been changed by then: it holds the name, or nothing.
    if (!info || FindItemsByName(info->GetName(), *classes, *names) < 1)
        return false;
    names->SetSelectedIndex(0);
    // Several things may match the name. Going backwards leaves the first entry with the right
    // unique selected; if none has it, entry 0 stays.
    for (int32_t i = names->GetCount() - 1; i >= 0; i--)
        if (ItemKind::FromValue(names->GetItem(i)->data).unique == kind.unique)
            names->SetSelectedIndex(i);
    // Searches for the kind as it was passed, variant included, although the loop above compared
    // only the unique.
    Search(kind);
    ListMaterials();
    return true;
}

static cltItem PlainThing(ItemKind kind)
{
    // Represents a kind when no particular offer is meant: a single piece of plain grade.
    cltItem item;
    pclLogic->GetItemManager().MakeItem(kind, cltItem::kPlainGrade, 0, &item);
    item.count = 1;
    return item;
}

void CFMarketUserBuyDlg::Search(ItemKind kind)
{
    const cltItemInfo* const info = FindItemInfo(kind);
    // An unknown kind leaves the earlier choice and its list untouched.
    if (!info)
        return;
    // Must be set before the pager asks, since RequestOrders builds its question from it.
    chosen = kind;
    Market().SetSearchItem(kind.unique, kind.variant);
    ShowThing(PlainThing(kind));
    // A count typed for ungraded things survives the change to another one: 20 stays 20. A graded
    // thing, or a count below 1, sets it to 1.
    if (HasGrade(kind.unique) || GetControlNumber(count) < 1)
        SetEditNumber(count, 1);
    count->SetEnabled(!HasGrade(kind.unique));
    // The pages belonged to the previous thing, so they are dropped before the first page of the
    // new one is asked for.
    pager.Clear();
    pager.Ask(0);
}

void CFMarketUserBuyDlg::Show()
{
    CFStrTabDlg::Show();
    // The filters concern star stones, so the button is hidden while these are not active.
    details->SetVisible(pclClient->GetStarStoneManager().IsActive());
    ExplainBuying();
    // Asks again, because the offers may have changed while the page was out of view.
    SearchAgain();
}

void CFMarketUserBuyDlg::Leave()
{
    CFStrTabDlg::Leave();
    // Puts back the greeting in place of the explanation about buying.
    Frame().ShowGreeting();
}

void CFMarketUserBuyDlg::ShowThing(const cltItem& item)
{
    // The old picture has to go first, since the next call adds the new one to the list.
    picture->RemoveAllItems();
    SetItemInfoToListView(picture, &item);
    Describe(item);
}

// With what the market itself takes for it.
void CFMarketUserBuyDlg::Describe(const cltItem& item)
{
    constexpr int32_t forPrice = 545, notSold = 551;
    // A price of 0 means that the market does not sell the thing itself, and another text is
    // shown.
    const int64_t own = GetMarketsOwnPrice(item.unique);
    const std::u16string price = own ? InterfaceText(forPrice).With(u"$8Price", own) : InterfaceText(notSold).Get();
    description->SetText(price + u"\r\n" + ExplainWare(item));
    // Item and price are remembered together, so Action can tell when the description no longer
    // has the present price and write it anew.
    described = item;
    describedPrice = own;
}

// What the thing is made of, and how much of that the player has.
void CFMarketUserBuyDlg::ListMaterials()
{
    MaterialRow rows[17];
    int32_t found = 0;
    // Kept because emptying the list loses the selection; the same position is chosen again at the
    // end.
    const int32_t picked = materials->GetSelectedIndex();
    materials->RemoveAllItems();
    pclLogic->GetItemManager().GetMaterialList(GetChosenKind(*names).unique, 0, 0, rows, &found);
    // The number found is held to the size of the array, so the span cannot reach beyond it.
    const auto listed = std::span(rows).first(size_t(std::clamp<int32_t>(found, 0, std::size(rows))));
    const auto widthOf = [&](const char16_t* text) { return GetTextWidth(text, *materials->GetElement(0)); };
    // A blank is measured between two dots, as the difference it makes: widths of 11 and 7 give 4.
    // The lower limit of 1 keeps the division below from dividing by zero.
    const int32_t blank = std::max(widthOf(u". .") - widthOf(u".."), 1);
    int32_t column = 0; // of the counts, behind the longest name
    for (const MaterialRow& row : listed)
        column = std::max(column, row.unique ? widthOf(row.name) : 0);
    for (const MaterialRow& row : listed)
        if (row.unique && FindOwnPerson())
        {
            constexpr int32_t most = 60; // a row has room for 127 characters
            // Pads with blanks up to the column of the counts, and two more. With a column of 80,
            // a name 50 wide and blanks of 4, that is 30 / 4 = 7, plus 2, so 9 blanks. The
            // division rounds down, so counts line up to within one blank.
            const int32_t blanks = std::min((column - widthOf(row.name)) / blank + 2, most);
            // Shows what the squad has before what is needed, as in 3/10. The kind is stored as
            // the entry's value, from which PickMaterial starts its search.
            materials->AddTextItem(
                row.name + std::u16string(size_t(blanks), u' ') + Format(u"%d/%d", CountInSquad(row.unique), row.count),
                ItemKind{ row.unique, 0 }.ToValue());
        }
    if (picked >= 0)
        materials->SetSelectedIndex(picked);
}

// --- Buying: what is offered -----------------------------------------------------------------------------------------

void CFMarketUserBuyDlg::RequestOrders(int32_t page)
{
    // Nothing has been chosen yet, so there is nothing to ask for.
    if (chosen.unique < 1)
        return;
    // Emptied before the question goes out, so the answer does not mix with offers of an earlier
    // thing or page.
    Market().GetOrders(cltMarketManager::Search) = {};
    MarketQuestion question{ .unique = chosen.unique, .variant = chosen.variant, .page = page };
    // Filters count only while their window is visible; hiding it is enough to search without
    // them.
    if (const auto* const details = pclClient->GetDialog<CFMarketDetailSearchDlg>(); details && details->IsVisible())
        details->GetFilters(question);
    Send(question);

    constexpr int32_t kSearching = 71; // what was listed before cannot be bought any more
    askedAt = pclClient->GetClock();
    isWaiting = true;
    offers->RemoveAllItems();
    // One row saying that the search goes on takes the place of the offers. Its value kNoOffer
    // keeps it from being taken for one.
    CDUIListBoxItem row;
    row.SetColumnTextAndValue(0, GlobalText(kSearching).Get(), kNoOffer);
    offers->AddItem(row);
}

void CFMarketUserBuyDlg::AskAnew()
{
    constexpr uint32_t pause = 2'000;
    constexpr int32_t tooSoon = 3345;
    // The difference of two unsigned clock values stays right even when the clock wraps around.
    const uint32_t passed = pclClient->GetClock() - askedAt;
    if (passed < pause)
        return Tell(NotifyText(tooSoon).WithValues(int32_t((pause - passed + 999) / 1'000)));
    pager.Ask(0); // the cheapest
}

// The counts of materials are what changes with the player's things; the offers are left alone.
void CFMarketUserBuyDlg::Refresh() { ListMaterials(); }

// Pages arrive counted from 1, while the pager counts from 0: page 3 becomes 2.
void CFMarketUserBuyDlg::ShowPage(int32_t page, int32_t pages) { pager.Arrived(page - 1, pages); }

void CFMarketUserBuyDlg::Action()
{
    constexpr uint32_t patience = 5'000;
    if (!isWaiting) // a late answer would be added to that of the new page
        pager.Wake();
    // Without an answer, and when the market's own price comes later, there is still what it sells itself.
    const int64_t own = GetMarketsOwnPrice(chosen.unique);
    // Looks at the described thing and not at the list, so the text is corrected even while an
    // answer is awaited.
    if (described.unique > 0 && describedPrice != GetMarketsOwnPrice(described.unique))
        Describe(described);
    // Marks the orders as arrived in two cases: no answer came within the patience, or the
    // market's own price differs from the listed one. The call below then makes the list from
    // whatever orders there are.
    if ((isWaiting && pclClient->GetClock() - askedAt > patience) || (!isWaiting && own != ownPrice))
        Market().GetOrders(cltMarketManager::Search).arrived = true;
    // Only a list that was really filled ends the waiting. The price it was made with is
    // remembered, and the total is renewed because the selected row may be gone.
    if (FillMarketList(*offers, Market().GetOrders(cltMarketManager::Search),
            { .unique = chosen.unique, .variant = chosen.variant }))
    {
        isWaiting = false;
        ownPrice = own;
        ShowTotal();
    }
}

const MarketOrder* CFMarketUserBuyDlg::GetOffer() const
{
    // The value of a row is the index of its order in the manager's Search list; rows without an
    // order have other values.
    const int64_t offer = offers->GetItemUserValue(offers->GetSelectedIndex(), 0);
    const std::vector<MarketOrder>& all = Market().GetOrders(cltMarketManager::Search).orders;
    // The index is checked against the present list, which RequestOrders may have emptied. The
    // pointer leads into that vector and holds only until the list changes, so nothing should keep
    // it.
    return offers->GetSelectedIndex() >= 0 && offer >= 0 && size_t(offer) < all.size() ? &all[size_t(offer)] : nullptr;
}

int64_t CFMarketUserBuyDlg::GetChosenPrice() const
{
    // A price of 0 stands for every case in which nothing can be bought, and both PickOffer and
    // Buy stop at it.
    if (offers->GetSelectedIndex() < 0)
        return 0;
    if (offers->GetItemUserValue(offers->GetSelectedIndex(), 0) == kMarketsOwn)
        return GetMarketsOwnPrice(chosen.unique);
    return GetOffer() ? GetOffer()->price : 0;
}

void CFMarketUserBuyDlg::PickOffer()
{
    // Rows without a price, such as the one about the search, leave picture and total as they are.
    if (!GetChosenPrice())
        return;
    ExplainBuying();
    cltItem shown = PlainThing(chosen); // as the market's own are
    if (const MarketOrder* const order = GetOffer())
    {
        shown = order->item;
        // Clamped before the narrowing to int16_t, so a large order cannot show a wrapped count
        // and an empty one shows as 1.
        shown.count = int16_t(std::clamp(order->count, 1, cltItem::kMaxCount));
    }
    ShowThing(shown);
    ShowTotal();
}

void CFMarketUserBuyDlg::ShowTotal()
{
    // With nothing to buy the price is 0, and so is the total.
    SetMoney(total, ProductWithin(GetChosenPrice(), LimitNumber(count, cltItem::kMaxCount)));
}

void CFMarketUserBuyDlg::Buy()
{
    constexpr int32_t kNothingChosen = 155, kHowMany = 68, kTitle = 327, kQuestion = 9;
    const int64_t price = GetChosenPrice();
    int64_t wantedCount = LimitNumber(count, cltItem::kMaxCount);
    // The price is checked before the count, so the player first learns that nothing is chosen.
    if (!price)
        return Explain(StructureText(kNothingChosen));
    if (wantedCount < 1)
        return Explain(StructureText(kHowMany));
    // An offer from the list is bought at once. Only the market's own goods, further down, are
    // bought after a question.
    if (const MarketOrder* const order = GetOffer())
    {
        MarketPurchase trade{ .order = *order };
        // No more than the offer holds: 30 wanted from an offer of 12 buys 12.
        trade.order.count = int32_t(std::min<int64_t>(wantedCount, order->count));
        // Remembers the typed number and not the reduced one, so a refusal restores the 30.
        lastCount = wantedCount;
        // Recorded before the purchase is sent, so it is in place when the answer comes.
        Market().SetPendingPurchase(order->item, trade.order.count);
        Send(trade);
        // Leaves what is still wanted, 18 in that example, ready for the next offer. A locked box
        // belongs to a graded thing and goes back to 1 instead of 0.
        SetEditNumber(count, int32_t(std::max<int64_t>(wantedCount - order->count, count->GetEnabled() ? 0 : 1)));
        return;
    }
    // The question must name the number that is really bought, so this comes before the text is
    // made.
    if (HasGrade(chosen.unique))
        wantedCount = 1;
    const auto question =
        MessageBoxText(kQuestion).With(u"itemname", ItemName(chosen), u"$8itemprice", price, u"$itemnum", wantedCount);
    // Count and unique are captured by value, since the player may search for something else
    // before answering.
    Ask(InterfaceText(kTitle), question.c_str(),
        [this, wantedCount, unique = chosen.unique]
        {
            // Names the thing itself and no listed order, as this is bought from the market.
            MarketPurchase trade{ .thing = unique };
            trade.order.count = int32_t(wantedCount);
            lastCount = wantedCount;
            cltItem item;
            item.SetNew(unique);
            Market().SetPendingPurchase(item, trade.order.count);
            Send(trade);
            SetEditNumber(count, count->GetEnabled() ? 0 : 1); // another click buys nothing
        });
}

void CFMarketUserBuyDlg::OnAnswer(bool bought)
{
    if (bought)
    {
        // The pager rests first, because the request below bypasses it and asks for page 0, the
        // list after a purchase.
        pager.Rest();
        RequestOrders(0);
    }
    else if (lastCount > 0)
        SetEditNumber(count, int32_t(lastCount));
    // Cleared after either answer, so a later refusal cannot restore an old number.
    lastCount = 0;
}

void CFMarketUserBuyDlg::OpenDetails()
{
    // A newly opened window starts hidden by its layout, so the first click shows it and the
    // following ones switch between hidden and shown.
    auto* const details = pclClient->GetOrOpenDialog<CFMarketDetailSearchDlg>();
    if (details)
        details->IsVisible() ? details->Hide() : details->Show();
}

// --- Selling ---------------------------------------------------------------------------------------------------------

const DialogLayout& CFMarketUserSellDlg::Layout() const
{
    using D = CFMarketUserSellDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14725, u"imagestatic_highlight", kNoMouse | kHidden),
        Unnamed<CDUIImageStatic>(14726, u"imagestatic_item1", kNoMouse),
        Unnamed<CDUIImageStatic>(14727, u"imagestatic_item2", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title"),
        Bind<&D::feeRate>(14733, u"statictext_feerate", kLineRight),
        Unnamed<CDUIStatic>(14734, u"statictext_feeratelabel"),
        Unnamed<CDUIImageStatic>(14752, u"imagestatic_explainbg", kNoMouse),
        Unnamed<CDUIStatic>(14735, u"statictext_price"),
        Unnamed<CDUIStatic>(14736, u"statictext_totalprice"),
        Unnamed<CDUIStatic>(14737, u"statictext_gold1"),
        Unnamed<CDUIStatic>(14738, u"statictext_gold2"),
        Unnamed<CDUIStatic>(14739, u"statictext_gold3"),
        Unnamed<CDUIStatic>(14740, u"m_pStatic_count"),
        Unnamed<CDUIStatic>(14741, u"m_pStatic_countText"),
        Bind<&D::covers>(14729, u"imagestatic_disable%d", From(1), kNoMouse),
        Unnamed<CDUIButton>(14747, u"button_sell", Click<&D::Sell>),
        Unnamed<CDUIButton>(14748, u"button_cancel_order", Click<&D::TakeBack>),
        Unnamed<CDUIButton>(14749, u"button_priceinfo", Click<&D::ShowCarriedPrices>),
        Unnamed<CDUIButton>(14750, u"button_priceinfo2", Click<&D::ShowOwnPrices>),
        Bind<&D::stall>(14742, u"listview_marketstorage", When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::PickOwnOffer>),
        Bind<&D::picture>(14743, u"listview_item"),
        Bind<&D::price>(14744, u"editbox_price", kDigits, Change<&D::ShowTotal>),
        Bind<&D::count>(14745, u"editbox_amount", kDigits, Change<&D::ShowTotal>),
        Bind<&D::total>(14746, u"editbox_money_unit"),
        Bind<&D::fee>(14753, u"editbox_fee"),
        Unnamed<CDUIStatic>(14754, u"statictext_tag"),
        Bind<&D::rates>(14751, u"static_feerate"),
        Bind<&D::bagPlace>(14616, u"static_solinvenpos", kHidden | kNoMouse),
        Bind<&D::highlight>(14624, u"imagestatic_focus", kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Structure/Market/DLG_MarketUserSell.ddf", .dialog = u"dialog_marketusersell", .controls = controls
    };
    return layout;
}

void CFMarketUserSellDlg::OnCreate()
{
    // Must come before Action, which updates the binder. Action is called here so the stall is
    // filled at once.
    binder.Bind(*stall, items);
    Action();
}

void CFMarketUserSellDlg::Show()
{
    CFStrTabDlg::Show();
    Frame().ShowGreeting();
}

void CFMarketUserSellDlg::ShowRates()
{
    constexpr int32_t kBrackets = 5990;
    // Done on each call, since the surcharge follows the typed total and can change while the rate
    // does not.
    ShowFeeRate(*feeRate, surcharge);
    // Stores the present rate and compares the one it replaces, so the tip is made only when the
    // rate has changed.
    if (std::exchange(shownRate, FeeRate()) == FeeRate())
        return;
    // The rate is in tenths of a percent. For 55 the tip names 5.5, 6.5, 7.5 and 9.5 for the four
    // brackets.
    const double rate = double(FeeRate()) / 10; // dear things cost more
    rates->SetTipText(InterfaceText(kBrackets)
                          .With(u"$.tax1", rate, u"$.tax2", rate + 1, u"$.tax3", rate + 2, u"$.tax4", rate + 4)
                          .c_str());
}

void CFMarketUserSellDlg::Action()
{
    cltPersonInfoChild* const person = FindOwnPerson();
    // The hero's level decides how many places are open; without a person it counts as 0.
    const int32_t places = GetLevelGrade(person ? person->GetLevel() : 0);
    // Goes through the places from 12 on together with their covers. With 14 places the covers of
    // 12 and 13 are hidden, and those of 14 and 15 are shown.
    for (int32_t place = kAlwaysFree; CDUIImageStatic* const cover : covers)
        cover->SetVisible(place++ >= places);
    ShowRates();
    // Copied on each call, so an offer that was sold or taken back is noticed without a message to
    // this page.
    for (int32_t i = 0; person && i < kStall; i++)
        items[size_t(i)] = person->GetSaleItem(i)->item;
    // What follows may run only after the binder has made its rows anew. On unchanged rows it
    // would append the price again with each call.
    if (!binder.Update())
        return;
    highlight->SetVisible(false);
    constexpr int32_t kPrice = 2, kGold = 229;
    constexpr size_t kLastSections[] = { 2, 8 }; // of the usual explanation and of the one that compares
    for (int32_t i = 0; person && i < kStall; i++)
        if (CDUIListViewItem* const offer = stall->GetItem(i))
        {
            offer->thing.reset(); // else the texts are made anew without the price
            for (const size_t section : kLastSections)
                offer->texts[section] += u"\r\n\r\n" + std::u16string(ToolTipText(kPrice).Get()) +
                                         GroupedNumber(person->GetSaleItem(i)->price) + InterfaceText(kGold).Get();
        }
}

void CFMarketUserSellDlg::ShowItem(const cltItem& item)
{
    // Picking another stack of the same thing keeps the typed price. For anything else it is
    // cleared, so a price meant for one thing is not asked for another.
    if (item.unique != priced.unique || item.variant != priced.variant || item.grade != priced.grade)
        price->ClearText();
    priced = item;
    SetItemInfoToListView(picture, &item);
    // Begins with the full count of the stack or offer; the total is then worked out from it.
    SetEditNumber(count, item.count);
    ShowTotal();
}

// Only one thing is chosen, in the bag or on the stall.
void CFMarketUserSellDlg::OnBagPick()
{
    const cltItem* const item = Frame().GetBag()->GetPicked().Find();
    if (!item)
        return;
    ShowItem(*item);
    // Without a selection on the stall, TakeBack and ShowOwnPrices no longer concern the offer
    // chosen before.
    stall->ClearSelection();
    highlight->SetVisible(false);
}

void CFMarketUserSellDlg::PickOwnOffer()
{
    const cltItem* const item = binder.GetSelected();
    // A click on an empty place hides the highlight and leaves the bag's selection alone.
    highlight->SetVisible(item);
    if (!item)
        return;
    const Rect cell = stall->GetCellRect(binder.GetSelectedIndex());
    highlight->SetLocation(cell.left, cell.top);
    // The bag may be closed. If it is open, its selection goes, so Sell does not put up a bag
    // thing while an offer is shown.
    if (CFSolInven* const bag = Frame().GetBag())
        bag->ClearSelection();
    ShowItem(*item);
}

void CFMarketUserSellDlg::ShowTotal()
{
    // Stays within 64 bits: the price is limited to 13 digits, and the count fits into int16_t.
    const int64_t amount = GetPrice() * LimitNumber(count, cltItem::kMaxCount);
    SetMoney(total, amount);
    SetMoney(fee, GetFee(amount));
    // The bracket is in whole percents and the surcharge in thousandths: bracket 2 becomes 20.
    // ShowRates reads it, so it must be set first.
    surcharge = 10 * int32_t(GetFeeBracket(amount));
    ShowRates();
}

void CFMarketUserSellDlg::Sell()
{
    constexpr int32_t kCannotBeSold = 22, kNeeded = 7177, kHeldByTrade = 1439, kIsOffered = 62, kHowMany = 63,
                      kHowMuch = 65, kTooPoor = 67, kTitle = 299, kQuestion = 298;
    constexpr int64_t kSmallFee = 100;
    const CFSolInven* const bag = Frame().GetBag();
    const cltItem* const item = bag ? bag->GetPicked().Find() : nullptr;
    const cltItemInfo* const info = item ? FindItemInfo(*item) : nullptr;
    // Tells a pick whose item has gone, which gets a message, from no pick at all, which returns
    // silently below.
    if (bag && bag->GetPicked() && !item)
        return Tell(texts::ItemGone);
    if (!info)
        return;
    // Sounds an effect and puts the reason into the explanation. It is copied into the question's
    // callback too, where it may run later.
    const auto refuse = [this](TextId text)
    {
        pclClient->QueueEffectSound(3);
        Explain(text);
    };
    // A thing that is not tradeable still passes if its state is BoundQuietly.
    if (!info->HasFlag(cltItemInfo::Tradeable) && item->state != cltItem::BoundQuietly)
        return refuse(NotifyText(kCannotBeSold));
    if (item->clientMark == 1)
        return Tell(InterfaceText(kNeeded));
    if (IsItemHeld(bag->GetPicked().Where()))
        return Tell(NotifyText(kHeldByTrade));
    // Only one offer of the same unique is allowed at a time, whatever its variant or grade.
    if (const cltPersonInfoChild* const self = FindOwnPerson(); self && self->HasMarketItem(item->unique))
        return refuse(StructureText(kIsOffered));
    // No more than the stack holds can be offered, even if a larger number was typed.
    const int64_t pieces = LimitNumber(count, item->count), each = GetPrice();
    if (pieces < 1)
        return refuse(StructureText(kHowMany));
    if (each < 1)
        return refuse(StructureText(kHowMuch));

    const int64_t cost = GetFee(pieces * each);
    // Made for the typed number of pieces and used for both the offer and the question, so the two
    // speak of the same thing.
    const PickedItem offered = bag->GetPicked().AtLeast(int32_t(pieces));
    // Captures values only, because it may run long after this method has returned, once the
    // question is answered.
    const auto offer = [offered, each, pieces]
    {
        MarketPutUp sale{ .slot = offered };
        sale.order.price = each;
        sale.order.count = int32_t(pieces);
        sale.order.item = offered.GetEntry().item;
        Send(sale);
    };
    // A fee of up to 100 is taken without a question; from 101 on the player has to agree.
    if (cost <= kSmallFee)
        return offer();
    // Adds the bracket to the base rate, which is held between 1 and 10 percent. A rate of 55 in
    // bracket 1 reads as 6.5; a rate of 5 would be 0.5 and counts as 1.
    const double rate = double(GetFeeBracket(pieces * each)) + std::clamp(double(FeeRate()) / 10, 1.0, 10.0);
    AskAbout(
        MessageBoxText(kTitle), MessageBoxText(kQuestion).WithValues(rate, int32_t(u'%'), cost),
        [refuse, offer, cost]
        {
            // Compared when the player agrees and not before, since the money may change while the
            // question is open.
            if (cost > CarriedMoney())
                return refuse(StructureText(kTooPoor));
            offer();
        },
        offered);
}

void CFMarketUserSellDlg::TakeBack()
{
    const cltItem* const item = binder.GetSelected();
    if (!item)
        return;
    // The place on the stall is named together with the item, so the request says what the player
    // saw there.
    MarketTakeBack request{ .slot = binder.GetSelectedIndex(), .item = *item };
    // Part of an offer can be taken back: 3 typed for an offer of 10 asks for 3. The limit also
    // keeps the number within int16_t.
    request.item.count = int16_t(LimitNumber(count, item->count));
    Send(request);
}

// On the other side of the market than its bag.
static void ShowPricesLeftOf(const CDUIDialog& market, const cltItem& item)
{
    // The price window has to be shown before its width can be read. It is then moved left by that
    // width: a market at 500 and a window 200 wide give 300.
    ShowMarketPrice(item, market.GetX(), market.GetY());
    if (auto* const prices = pclClient->GetDialog<CFMarketPriceInfoDlg>())
        prices->SetPosition(market.GetX() - prices->GetWidth(), market.GetY());
}

void CFMarketUserSellDlg::ShowCarriedPrices()
{
    constexpr int32_t kChooseFirst = 199;
    // The bag may be closed; that is answered like an empty choice, with the request to choose
    // first.
    const cltItem* const item = Frame().GetBag() ? Frame().GetBag()->GetPicked().Find() : nullptr;
    if (item)
        ShowPricesLeftOf(Frame(), *item);
    else
        Tell(NotifyText(kChooseFirst));
}

void CFMarketUserSellDlg::ShowOwnPrices()
{
    constexpr int32_t kChooseFirst = 198;
    // Concerns the offer chosen on the stall, whereas the other button asks about the thing picked
    // in the bag.
    if (const cltItem* const item = binder.GetSelected())
        ShowPricesLeftOf(Frame(), *item);
    else
        Tell(NotifyText(kChooseFirst));
}
