// The barter post: things of the bag for others, by what both are worth there.
#include "core/Case.h"
#include "core/WindowIds.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/town/BarterTypes.h"
#include "dialogs/town/CFStrTabDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/cltPItemInfo.h"
#include "game/town/cltBaterPostManager.h"
#include "net/GameRequest.h"
#include "net/records/TradePosts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

namespace
{
    // The page where a barter is put together. Two choices feed it: the wanted entry, taken from
    // the post's buy list through the combo boxes or a search, and the offered item, picked in the
    // player's bag and priced by the sell list. Both meet in ShowSum, which displays the outcome,
    // and in Exchange, which checks the bargain and sends the request. The wanted side is looked
    // up afresh through FindWanted, while the offered side is remembered in offeredUnique and
    // offeredPieces.
    class CFBaterPostDlg : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 947 };

        const DialogLayout& Layout() const override;
        void Action() override;
        const CDUIControl* GetBagPlace() const override { return bagPlace; }
        void OnBagPick() override;

    private:
        void OnCreate() override;
        // Can be null. OnCreate then leaves both combo boxes empty, and the lookups test for it
        // before they walk a list.
        const cltBaterPostManager* Post() const { return static_cast<const cltBaterPostManager*>(Structure()); }
        int64_t ValueOfOffered(int32_t unique) const; // 0: nobody takes it
        const BarterEntry* FindWanted() const;
        bool IsTradable(int32_t slot) const; // the first stack of its kind
        void ChooseType();
        void FillItems();
        void Search();
        void ShowWanted();
        void ShowSum();
        void ShowOffered();
        void MarkTradable();
        void ToggleList();
        void Exchange();

        // Entries of types carry an item class as their data. Entries of items carry an index into
        // the post's buy list, which FindWanted turns back into the entry.
        CDUIComboBox *types, *items;
        CDUIIMEEditBox* searched;
        CDUIEditBox* count;
        CDUIListView *wanted, *offered;
        CDUIStatic *bagPlace, *feeRate, *wantedName, *wantedValue, *offeredValue, *wantedCount, *total;
        // offeredUnique is 0 while nothing is offered. offeredPieces is the size of the picked
        // stack when it was last shown, so that Action can notice a change.
        int32_t offeredUnique = 0, offeredPieces = 0;
    };

    // The window around the page: a facility with a single tab, whose page MakePage builds. Its
    // greeting is text 276, the same one OnBagPick explains when a tradable item is picked.
    class CFBaterPostBasetDlg : public CFStrBaseDlg
    {
        const Facility& GetFacility() const override
        {
            static constexpr Facility::Tab tabs[] = { { 1856, 60, MakePage<CFBaterPostDlg> } };
            static constexpr Facility post = {
                .kind = STRUCTURE_BATERPOST, .title = 1858, .greeting = StructureText(276), .tabs = tabs
            };
            return post;
        }
    };
    REGISTER_DIALOG(CFBaterPostBasetDlg, kBaterPostBasetWindow);
}

// Ties the controls to the members and their events to the methods: a new count leads to ShowSum,
// a new type to ChooseType, a new item to ShowWanted. bagPlace is hidden and takes no mouse, as it
// serves only as the position handed out by GetBagPlace.
const DialogLayout& CFBaterPostDlg::Layout() const
{
    using D = CFBaterPostDlg;
    static constexpr const char16_t* labels[] = { u"categori", u"search", u"itemtag", u"itempricetag", u"itempricetag2",
        u"itemcounttag", u"counttag", u"totalpricetag" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14609, u"imagestatic_title2", kNoMouse),
        Unnamed<CDUIImageStatic>(14811, u"imagestatic_explainbg", kNoMouse),
        Unnamed<CDUIImageStatic>(14812, u"imagestatic_explainbg1", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title"),
        Unnamed<CDUIStatic>(14607, u"statictext_title2"),
        Unnamed<CDUIImageStatic>(14617, u"comboBack%d", Numbers{ 1, 2 }, kNoMouse),
        Unnamed<CDUIImageStatic>(14809, u"imagestatic_itembg%d", Numbers{ 1, 2 }, kNoMouse),
        Unnamed<CDUIStatic>(14829, u"statictext_gold%d", Numbers{ 1, 2 }),
        Bind<&D::feeRate>(14813, u"statictext_feerate", kLineRight),
        Unnamed<CDUIStatic>(14814, u"statictext_feeratelabel"),
        Unnamed<CDUIStatic>(14815, u"statictext_%s", Each{ labels }),
        Bind<&D::wantedName>(14823, u"statictext_item"),
        Bind<&D::wantedValue>(14825, u"statictext_itemprice", kLineRight),
        Bind<&D::offeredValue>(14826, u"statictext_itemPrice2", kLineRight),
        Bind<&D::wantedCount>(14824, u"statictext_itemcount", kLineRight),
        Bind<&D::total>(14827, u"statictext_totalprice", kLineRight),
        Unnamed<CDUIButton>(14832, u"button_search", Click<&D::Search>),
        Unnamed<CDUIButton>(14833, u"button_enabletradeitem", Click<&D::ToggleList>),
        Unnamed<CDUIButton>(14834, u"button_acceptbatter", Click<&D::Exchange>),
        Bind<&D::count>(14835, u"editbox_sellitemcount", kDigits, Change<&D::ShowSum>),
        Bind<&D::wanted>(14836, u"listview_item"),
        Bind<&D::offered>(14837, u"listview_myitem"),
        Bind<&D::types>(14838, u"combobox_itemtype", Change<&D::ChooseType>),
        Bind<&D::items>(14839, u"combobox_item", Change<&D::ShowWanted>),
        Bind<&D::searched>(14840, u"imeedit_search", Enter<&D::Search>),
        Bind<&D::bagPlace>(14616, u"static_solinvenpos", kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/BaterPost/DLG_baterposttrade.ddf",
        .dialog = u"dialog_baterposttrade",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}

void CFBaterPostDlg::OnCreate()
{
    // Done before the test for the post, so the count starts at 1 even where there is nothing to
    // trade.
    SetEditNumber(count, 1);
    if (!Post())
        return;
    for (const cltItemTypeInfo* const type : FindBarterTypes([&](int32_t i) { return Post()->GetBuyEntry(i); }))
        types->AddTextItem(type->GetName(), int32_t(type->GetClass()));
    SortComboBoxItems(types);
    // Selected after sorting, so that index 0 is the first type in the sorted order and not the
    // first one added.
    types->SetSelectedIndex(0);
    FillItems();
}

// --- What the player wants -------------------------------------------------------------------------------------------

// Another kind of bargain begins.
void CFBaterPostDlg::ChooseType()
{
    // The old offer is dropped in all its places: the remembered kind, its list view, the count
    // and the mark in the bag. Leaving one out would let the next bargain start with a remnant of
    // the last.
    offeredUnique = 0;
    offered->RemoveAllItems();
    SetEditNumber(count, 1);
    if (CFSolInven* const bag = Frame().GetBag())
        bag->ClearSelection();
    FillItems();
}

void CFBaterPostDlg::FillItems()
{
    const CDUIComboBoxItem* const type = types->GetSelectedItem();
    items->RemoveAllItems();
    // Without a selected type the entry is null at once and the list stays empty; otherwise the
    // walk ends at the first null entry. The index i is stored, not the item's number: if entries
    // 1 and 3 are of the chosen class, the box holds two rows with the data 1 and 3.
    for (int32_t i = 0; const BarterEntry* const entry = type ? Post()->GetBuyEntry(i) : nullptr; i++)
        if (const std::u16string& name = ItemName(entry->item);
            !name.empty() && pclLogic->GetItemManager().GetItemTypeIndex(entry->item.unique) == ItemClass(type->data))
            items->AddTextItem(name, i);
    ShowWanted();
}

void CFBaterPostDlg::Search()
{
    constexpr int32_t nothing = 1287, byName = 116;
    // Both sides are put in lower case, so the search ignores case. It runs over the whole buy
    // list, whatever type is selected, and a match anywhere in the name counts.
    const std::u16string text = LowerCase(searched->GetText());
    if (text.empty() || !Post())
        return;
    searched->SetText(text);
    items->RemoveAllItems();
    for (int32_t i = 0; const BarterEntry* const entry = Post()->GetBuyEntry(i); i++)
        if (const std::u16string& name = ItemName(entry->item);
            !name.empty() && LowerCase(name).find(text) != std::u16string::npos)
            items->AddTextItem(name, i);
    const int32_t count = items->GetCount();
    // With nothing selected FindWanted gives null, so ShowWanted clears the details until the
    // player picks one of the hits. Meanwhile the two boxes serve as captions, the second with the
    // number of hits or the text for none.
    items->SetSelectedIndex(-1);
    types->SetText(MessageBoxText(byName).Get());
    items->SetText(count ? texts::Pieces.WithValues(count) : TextMgrText(nothing).Get());
    ShowWanted();
}

const BarterEntry* CFBaterPostDlg::FindWanted() const
{
    const CDUIComboBoxItem* const chosen = items->GetSelectedItem();
    return chosen && Post() ? Post()->GetBuyEntry(int32_t(chosen->data)) : nullptr;
}

// Redraws the wanted side from the current choice and blanks it when there is none. It ends in
// ShowSum because the number of pieces to be got depends on the wanted entry's price.
void CFBaterPostDlg::ShowWanted()
{
    const BarterEntry* const entry = FindWanted();
    wanted->RemoveAllItems();
    wantedName->SetText(entry ? ItemName(entry->item) : std::u16string());
    wantedValue->SetText(entry ? GroupedNumber(entry->amount) : std::u16string());
    if (entry)
        SetItemKindInfoToListView(wanted, entry->item, cltItem::kPlainGrade, 1);
    ShowSum();
}

// --- What he offers --------------------------------------------------------------------------------------------------

int64_t CFBaterPostDlg::ValueOfOffered(int32_t unique) const
{
    // The first entry of this kind with a price above 0 decides; one priced 0 is passed over. The
    // result is 64 bits wide so that callers can multiply it by a count: 3,000,000 times 1,000 is
    // 3,000,000,000, too much for 32 bits.
    for (int32_t i = 0; const BarterEntry* const entry = Post() ? Post()->GetSellEntry(i) : nullptr; i++)
        if (entry->item.unique == unique && unique > 0 && entry->amount > 0)
            return entry->amount;
    return 0;
}

// Worn slots and slots past the end of the bag are refused. An empty kind needs no test of its
// own, since ValueOfOffered gives 0 for numbers not above 0.
bool CFBaterPostDlg::IsTradable(int32_t slot) const
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltPItemInfo* const bag = self ? self->GetMaster().GetItemInfo() : nullptr;
    if (!bag || slot < cltPItemInfo::kWornSlots || slot >= bag->GetCount())
        return false;
    const int32_t unique = bag->GetRecord(slot)->unique;
    // If a kind lies in slots 12 and 15, both past the worn ones, slot 12 can be traded and slot
    // 15 cannot, although the two hold the same thing.
    for (int32_t earlier = cltPItemInfo::kWornSlots; earlier < slot; earlier++)
        if (bag->GetRecord(earlier)->unique == unique)
            return false;
    return ValueOfOffered(unique) > 0;
}

// The marks fall on what cannot be traded: the test is true for a filled slot that IsTradable
// refuses. Empty slots stay unmarked.
void CFBaterPostDlg::MarkTradable()
{
    if (CFSolInven* const bag = Frame().GetBag())
        bag->MarkSlots(
            [this](int32_t slot)
            {
                const cltItem* const item = cltItemSlotController::FindItem(ItemLocation::Make(0, 0, int16_t(slot), 0));
                return item && !item->IsEmpty() && !IsTradable(slot);
            });
}

void CFBaterPostDlg::OnBagPick()
{
    constexpr int32_t welcome = 276, notTaken = 2008;
    const CFSolInven& bag = *Frame().GetBag();
    const cltItem* const item = bag.GetPicked().Find();
    // An item the post does not take is remembered too, so that it is shown with its value;
    // Exchange is where it is turned away.
    offeredUnique = item ? item->unique : 0;
    SetEditNumber(count, 1);
    ShowOffered();
    if (item)
        Explain(IsTradable(bag.GetPicked().GetSlot()) ? StructureText(welcome) : InterfaceText(notTaken));
    ShowSum();
}

void CFBaterPostDlg::ShowOffered()
{
    const CFSolInven* const bag = Frame().GetBag();
    const cltItem* const item = bag ? bag->GetPicked().Find() : nullptr;
    // Stored even when nothing is picked, as 0. Action compares against this number, so it must be
    // set whenever the view is redrawn, or the view would be rebuilt on each run.
    offeredPieces = item ? item->count : 0;
    offered->RemoveAllItems();
    if (item)
        SetItemInfoToListView(offered, item);
}

void CFBaterPostDlg::ShowSum()
{
    const BarterEntry* const entry = FindWanted();
    const int64_t value = ValueOfOffered(offeredUnique);
    const int32_t pieces = std::max(GetControlNumber(count), 0);
    // Without a wanted entry the result is -1, which falls outside the range tested below and
    // leaves the count blank. A result above the largest stack is blanked in the same way.
    const int32_t got = entry ? cltBaterPostManager::CalcExchangeCount(entry->amount, value, pieces) : -1;
    offeredValue->SetText(offeredUnique ? GroupedNumber(value) : std::u16string());
    wantedCount->SetText(got >= 1 && got <= cltItem::kMaxCount ? Format(u"%d", got) : std::u16string());
    total->SetText(GroupedNumber(value * pieces));
}

void CFBaterPostDlg::Action()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!Post() || !self)
        return;
    ShowFeeRate(*feeRate);
    MarkTradable();
    // The count is checked against what the player holds of the kind, not against the picked
    // stack. If he holds 3 and the box says 5, it drops to 0, not to 3.
    if (offeredUnique && self->CountMasterItems(int16_t(offeredUnique), 0) < GetControlNumber(count))
        SetEditNumber(count, 0);
    const CFSolInven* const bag = Frame().GetBag();
    const cltItem* const item = bag ? bag->GetPicked().Find() : nullptr;
    if (offeredPieces != (item ? item->count : 0)) // some are gone, or more have come
        ShowOffered();
    ShowSum();
}

// The list's layout starts it hidden, so a window opened by this very click goes on to Show; the
// next click hides it.
void CFBaterPostDlg::ToggleList()
{
    CDialogInterface* const list = pclClient->GetOrOpenDialog(kBaterPostChildWindow);
    if (list && list->IsVisible())
        list->Hide();
    else if (list)
        list->Show();
}

// Checks run from the missing choice to the price, and the first that fails explains itself and
// ends the attempt. Nothing is changed here on success: the method just sends the request.
void CFBaterPostDlg::Exchange()
{
    constexpr int32_t nothingWanted = 752, nothingOffered = 199, wrongCount = 156, tooCheap = 1094, notTaken = 2008;
    const BarterEntry* const entry = FindWanted();
    const CFSolInven* const bag = Frame().GetBag();
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!entry)
        return Explain(NotifyText(nothingWanted));
    if (!self || !bag || bag->GetPicked().GetSlot() < 0 || offeredUnique <= 0)
        return Explain(NotifyText(nothingOffered));
    if (entry->amount < 1)
        return; // it has no price
    const int32_t pieces = GetControlNumber(count);
    const int64_t value = ValueOfOffered(offeredUnique);
    // Action also lowers the count when things are gone, but the box may have changed since, so it
    // is compared once more here.
    if (pieces < 1 || pieces > self->CountMasterItems(int16_t(offeredUnique), 0))
        return Explain(NotifyText(wrongCount));
    if (!IsTradable(bag->GetPicked().GetSlot()))
        return Explain(InterfaceText(notTaken));
    // The offer must pay for at least one wanted piece. With 100 wanted and 30 offered apiece, 3
    // pieces make 90 and are refused, while 4 make 120 and pass.
    if (value * pieces < entry->amount)
        return Explain(NotifyText(tooCheap));
    // Both prices go along as this client knows them, together with the picked slot, so the
    // request states the full terms the player saw.
    Send(GAMEMSG_REQUEST_BATERPOST_EXCHANGE, BarterRequest{ .wanted = entry->item.unique,
                                                 .offered = offeredUnique,
                                                 .count = pieces,
                                                 .wantedValue = entry->amount,
                                                 .offeredValue = int32_t(value),
                                                 .slot = bag->GetPicked() });
}
