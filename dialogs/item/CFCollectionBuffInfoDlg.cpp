// What the collection books earn: the sums of all bonuses, and the sets that are complete or on their way.
#include "core/WindowIds.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "game/item/ItemCollectSetTable.h"
#include "game/item/ItemCollectState.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/ItemStates.h"
#include "ui/Pager.h"

#include <algorithm>
#include <vector>

// The names of the bonuses are consecutive texts, so kind 0 is text 7327 and kind 17 is text 7344.
static constexpr int32_t kBonusKinds = 18, kFirstBonusName = 7327;

// Null as long as there is no own character; callers test for that before use.
static const ItemCollectState* FindCollection()
{
    cltCharClient* const self = FindOwnChar();
    return self ? &self->GetItemCollection() : nullptr;
}

// --- All bonuses -----------------------------------------------------------------------------------------------------

class CFAllBuffInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 937 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    // The rows are filled at once, so the list has its content before the first refresh from
    // outside.
    void OnCreate() override
    {
        constexpr Color header = 0xFF3DBCF2;
        bonuses->SetHeaderColor(header);
        Refresh();
    }

    CDUIListBox* bonuses;
};

const DialogLayout& CFAllBuffInfoDlg::Layout() const
{
    using D = CFAllBuffInfoDlg;
    // One column for the name and four for amounts, in the order in which Refresh lists its
    // values.
    static constexpr ListColumn columns[] = { { 190, kLineCentre, InterfaceText(7322) },
        { 95, kLineCentre, InterfaceText(7323) }, { 85, kLineCentre, InterfaceText(7324) },
        { 110, kLineCentre, InterfaceText(7325) }, { 90, kLineCentre, InterfaceText(7326) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(17530, u"imagestatic_Bg", kNoMouse),
        Unnamed<CDUIImageStatic>(17531, u"imagestatic_listbg", kNoMouse),
        Unnamed<CDUIImageStatic>(17533, u"imagestatic_subtitleBg", kNoMouse),
        Bind<&D::bonuses>(17532, u"listbox_buffInfo", Columns(columns)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CollectionBuffInfo/DLG_AllBuffInfoDlg.ddf",
        .dialog = u"dialog_AssetsInfo",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFAllBuffInfoDlg, CFAllBuffInfoDlg::kId);

void CFAllBuffInfoDlg::Refresh()
{
    constexpr int32_t amount = 7352, firstRare = 15;
    constexpr Color plain = 0xFFE8D967, rare = 0xFFF400F4;
    const ItemCollectState* const collection = FindCollection();
    // Returns before the list is emptied, so without a character the earlier rows stay.
    if (!collection)
        return;
    bonuses->RemoveAllItems();
    for (int32_t kind = 0; kind < kBonusKinds; kind++)
    {
        // The order has to follow the columns: for all classes first, then melee, range and magic.
        const int32_t values[] = { collection->GetBonusForAll(kind), collection->GetBonus(AttackClass::Melee, kind),
            collection->GetBonus(AttackClass::Range, kind), collection->GetBonus(AttackClass::Magic, kind) };
        CDUIListBoxItem row;
        row.SetColumnText(0, InterfaceText(kFirstBonusName + kind).Get());
        for (int32_t i = 0; i < int32_t(std::size(values)); i++)
            row.SetColumnText(1 + i, InterfaceText(amount).With(u"BuffValue", GroupedNumber(values[i])));
        // Kinds 15 to 17 stand out in the rare colour.
        row.SetColor(kind < firstRare ? plain : rare);
        bonuses->AddItem(row);
    }
}

// --- The sets --------------------------------------------------------------------------------------------------------

class CFCurrentCollectionDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 938 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    static constexpr int32_t kRows = 3;

    void OnCreate() override;
    void ShowFiltered();
    void ShowPage();
    // Expects a row from 0 to 2 whose controls ShowPage has just cleared.
    void ShowSet(int32_t row, const ItemCollectSet& set);
    void ShowAchievement();
    // The pointers lead into the client's table of sets and own nothing.
    std::vector<const ItemCollectSet*> FindSets(int32_t filter) const;

    CDUIComboBox* filters;
    CDUIImageStatic* gauge;
    CDUIStatic *rate, *number;
    std::array<CDUIStatic*, kRows> names, counts, bonuses;
    std::array<CDUIListView*, kRows> signs;
    std::array<CDUIImageStatic*, kRows> backs;
    // One flat array for the three rows: slot i of a row lies at row * kSlots + i. The marks below
    // use the same index.
    std::array<CDUIListView*, size_t(kRows) * ItemCollectSet::kSlots> cells;
    std::array<CDUIImageStatic*, size_t(kRows) * ItemCollectSet::kSlots> marks;
    Pager pager;
    // The sets that pass the filter, latest first; the pager counts and indexes this list.
    std::vector<const ItemCollectSet*> sets;
    // Width of the gauge as laid out, taken in OnCreate before ShowAchievement changes it.
    int32_t gaugeWidth = 0;
};

const DialogLayout& CFCurrentCollectionDlg::Layout() const
{
    using D = CFCurrentCollectionDlg;
    // The numbered controls start from 1 in the layout file while the arrays start from 0, so
    // names[0] is statictext_destname1. The cells and marks run on from row to row without
    // starting again.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(17534, u"imagestatic_Bg", kNoMouse),
        Unnamed<CDUIImageStatic>(17536, u"imagestatic_buffcomboBg", kNoMouse),
        Bind<&D::filters>(17535, u"combobox_buff", Change<&D::ShowFiltered>),
        PageButton<&D::pager, -1, &D::ShowPage>(17601, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(17602, u"button_next"),
        PageText<&D::pager>(17603, u"statictext_pagenum"),
        Unnamed<CDUIImageStatic>(17650, u"imagestatic_AchievementGaugeBg", kNoMouse),
        Bind<&D::gauge>(17649, u"imagestatic_AchievementGauge", kNoMouse),
        Bind<&D::rate>(17651, u"statictext_AchievementRate", kLineCentre),
        Bind<&D::number>(17652, u"statictext_AchievementNum", kLineCentre),
        Unnamed<CDUIStatic>(17653, u"statictext_Achievement"),
        Bind<&D::backs>(17598, u"imagestatic_collectionlistBg%d", From(1), kNoMouse | kHidden),
        Bind<&D::names>(17541, u"statictext_destname%d", From(1), kLineLeft),
        Bind<&D::counts>(17544, u"statictext_collectionItemNum%d", From(1), kLineCentre),
        Bind<&D::bonuses>(17547, u"statictext_destexplain%d", From(1), kLineLeft),
        Bind<&D::signs>(17550, u"listview_CollectionIcon%d", From(1)),
        Bind<&D::cells>(17553, u"listview_desticon%d", From(1)),
        Bind<&D::marks>(17604, u"imagestatic_RegisterItem%d", From(1), kNoMouse | kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CollectionBuffInfo/DLG_CurrentCollectionDlg.ddf",
        .dialog = u"dialog_AssetsInfo",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFCurrentCollectionDlg, CFCurrentCollectionDlg::kId);

// These values are also the data of the entries in the combo box. From kFirstBonus on, the value
// is 3 plus the kind of bonus, so the last one is 20.
enum SetFilter : int32_t
{
    kAllSets,
    kCompleted,
    kBegun,
    kFirstBonus, // sets that earn it
};

void CFCurrentCollectionDlg::OnCreate()
{
    constexpr int32_t firstFilter = 7345;
    gaugeWidth = gauge->GetWidth();
    // Adds 21 entries. The first three take texts 7345 to 7347; entry 3 starts again at 7327, the
    // first bonus name, and entry 20 ends at 7344.
    for (int32_t i = 0; i < kFirstBonus + kBonusKinds; i++)
        filters->AddTextItem(
            InterfaceText(i < kFirstBonus ? firstFilter + i : kFirstBonusName + i - kFirstBonus).Get(), i);
    ShowFiltered();
}

std::vector<const ItemCollectSet*> CFCurrentCollectionDlg::FindSets(int32_t filter) const
{
    std::vector<const ItemCollectSet*> found;
    const ItemCollectState* const collection = FindCollection();
    // Without a collection the list is empty, which also keeps ShowPage from calling ShowSet.
    if (!collection)
        return found;
    for (const ItemCollectSet& set : pclClient->GetItemCollectSet().GetSets())
    {
        const bool isComplete = collection->GetCompletedSets().contains(set.id);
        // One slot registered in the right grade is enough. Slots with an id of 0 or less are
        // unused and do not count.
        const bool isBegun = std::ranges::any_of(set.slots,
            [&](const auto& slot) { return slot.unique > 0 && collection->HasInSet(slot.unique, slot.grade); });
        // A completed set is not listed as begun. A value of 3 or more asks for a bonus instead:
        // filter 5 finds sets with a bonus whose option is 5 - 3 = 2.
        const bool isWanted = filter == kAllSets     ? true
                              : filter == kCompleted ? isComplete
                              : filter == kBegun     ? isBegun && !isComplete
                                                     : std::ranges::any_of(set.bonuses, [&](const auto& bonus)
                                                           { return bonus.option == filter - kFirstBonus; });
        // Sets that are not active stay out whatever the filter, so they are missing from the
        // total in ShowAchievement too.
        if (set.active == 1 && isWanted)
            found.push_back(&set);
    }
    std::ranges::reverse(found); // the latest first
    return found;
}

void CFCurrentCollectionDlg::ShowFiltered()
{
    // Another filter gives another list, so it starts from its first page. Refresh by itself does
    // not set the page back.
    pager.page = 0;
    Refresh();
}

void CFCurrentCollectionDlg::Refresh()
{
    const CDUIComboBoxItem* const chosen = filters->GetSelectedItem();
    // With nothing chosen in the box, the full list is shown.
    sets = FindSets(chosen ? int32_t(chosen->data) : kAllSets);
    // The count has to be set from the new list before ShowPage asks the pager for its first row.
    pager.SetCount(int32_t(sets.size()), kRows);
    ShowPage();
    ShowAchievement();
}

void CFCurrentCollectionDlg::ShowPage()
{
    // Cleared up front because ShowSet fills just the slots a set uses; the others would keep
    // pictures from the page before.
    for (CDUIListView* const cell : cells)
        cell->RemoveAllItems();
    for (CDUIImageStatic* const mark : marks)
        mark->SetVisible(false);
    for (int32_t row = 0; row < kRows; row++)
    {
        // The last page may be short: with 7 sets and a first index of 6, row 0 shows the seventh
        // set while rows 1 and 2 have their backs hidden and their texts blank.
        const size_t at = size_t(row), index = size_t(pager.First() + row);
        backs[at]->SetVisible(index < sets.size());
        signs[at]->RemoveAllItems();
        for (CDUIStatic* const text : { names[at], counts[at], bonuses[at] })
            text->SetText(u"");
        if (index < sets.size())
            ShowSet(row, *sets[index]);
    }
}

void CFCurrentCollectionDlg::ShowSet(int32_t row, const ItemCollectSet& set)
{
    constexpr int32_t countText = 7306, bonusText = 7305;
    constexpr Color earned = 0xFF00FFB4, none = 0x96646464, some = 0xFFFFE600;
    // Needs a collection to exist. The sets shown come from FindSets, which returns none without
    // one.
    const ItemCollectState& collection = *FindCollection();
    const size_t at = size_t(row);
    int32_t all = 0, here = 0;
    bool isBegun = false; // also with things of another grade, which do not count
    for (int32_t i = 0; i < ItemCollectSet::kSlots; i++)
    {
        const ItemCollectSet::Slot& slot = set.slots[size_t(i)];
        // Unused slots and items without a record count neither as needed nor as present.
        if (slot.unique <= 0 || !FindItemInfo({ slot.unique }))
            continue;
        cltItem item;
        item.SetNew(slot.unique);
        item.count = 1;
        // A slot that accepts any grade is drawn with a plain item, since an item needs some
        // definite grade.
        item.grade = slot.grade == ItemCollectSet::kAnyGrade ? cltItem::kPlainGrade : uint8_t(slot.grade);
        const size_t cell = at * ItemCollectSet::kSlots + size_t(i);
        const bool isHere = collection.HasInSet(slot.unique, slot.grade);
        SetItemInfoToListView(cells[cell], &item);
        // Comes after the cell is filled, because the shade belongs to the item in it.
        if (!isHere)
            cells[cell]->SetItemState(0, itemstate::kShaded);
        marks[cell]->SetVisible(isHere);
        // The first usable item of the set also serves as the sign of the row; the same expression
        // counts the slots.
        if (all++ == 0)
            SetItemInfoToListView(signs[at], &item);
        here += isHere;
        // Asks by id alone, whereas isHere also asks for the grade. A thing of the wrong grade
        // therefore colours the count as begun without raising it.
        isBegun |= collection.IsRegistered(slot.unique);
    }
    const bool isComplete = here == all;
    // The binding needs exactly three bonuses in a set; another number would not compile.
    const auto& [first, second, third] = set.bonuses;
    // A text id of 0 means that there is none and gives a blank.
    const auto text = [](int32_t id) { return id ? InterfaceText(id).Get() : u""; };
    names[at]->SetText(TextMgrText(set.value).Get());
    names[at]->SetTextColor(isComplete ? 0xFFFFFFFF : none);
    counts[at]->SetText(InterfaceText(countText).WithValues(here, all));
    // Three states: complete, begun, and nothing registered yet. A set with 2 of 5 there is shown
    // in the colour for begun.
    counts[at]->SetTextColor(isComplete ? earned : isBegun ? some : none);
    bonuses[at]->SetText(InterfaceText(bonusText).With(u"classname1", text(first.value), u"buffname1",
        text(first.parameter), u"$buffvalue1", first.amount, u"classname2", text(second.value), u"buffname2",
        text(second.parameter), u"$buffvalue2", second.amount, u"classname3", text(third.value), u"buffname3",
        text(third.parameter), u"$buffvalue3", third.amount));
    bonuses[at]->SetTextColor(isComplete ? earned : none);
    backs[at]->SetTexture(u"DUI/image/ui_itemcollection_atlas.tga");
    // The atlas holds two backgrounds, the lower one for complete sets.
    backs[at]->SetTextureRect(isComplete ? Rect{ 2, 186, 592, 366 } : Rect{ 2, 2, 592, 181 });
    if (!isComplete)
        signs[at]->SetItemState(0, itemstate::kShaded);
}

void CFCurrentCollectionDlg::ShowAchievement()
{
    constexpr int32_t percentText = 1865;
    const ItemCollectState* const collection = FindCollection();
    // Counts the active sets regardless of the filter chosen in the box, so the rate does not
    // change with it.
    const auto all = int32_t(FindSets(kAllSets).size());
    const int32_t complete = collection ? int32_t(collection->GetCompletedSets().size()) : 0;
    // Rounds down, so 3 of 7 gives 300 / 7 = 42. The completed sets are not filtered by active and
    // may outnumber the total, hence the limit of 100; with no sets at all the division is
    // skipped.
    const int32_t percent = all ? std::min(complete * 100 / all, 100) : 0;
    // At 42 percent a gauge 300 wide becomes 42 * 300 / 100 = 126.
    gauge->SetWidth(percent * gaugeWidth / 100);
    gauge->SetVisible(complete > 0);
    number->SetText(Format(u"%d / %d", complete, all));
    rate->SetText(InterfaceText(percentText).WithValues(percent));
}

// --- The window ------------------------------------------------------------------------------------------------------

class CFCollectionBuffInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kCollectionBuffInfoWindow;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

private:
    void OnCreate() override;
    void SelectTab(int32_t tab);
    void ShowHelp() { ShowGameHelper(420); }

    std::array<CDUIButton*, 2> tabs;
    CDUIImageStatic* place;
    CFAllBuffInfoDlg* sums = nullptr;
    CFCurrentCollectionDlg* sets = nullptr;
    // The number of registered things at the last refresh by Action, not a number of sets.
    size_t shownSets = 0;
};

const DialogLayout& CFCollectionBuffInfoDlg::Layout() const
{
    using D = CFCollectionBuffInfoDlg;
    // The order gives the tab numbers that SelectTab receives: 0 for the sums, 1 for the sets.
    static constexpr const char16_t* tabNames[] = { u"allbuffinfo", u"currentcollection" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3080, u"statictext_MainTitle", kLineCentre),
        Unnamed<CDUIButton>(17526, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::tabs>(17527, u"button_%s", Each{ tabNames }, Click<&D::SelectTab>),
        Bind<&D::place>(17529, u"imagestatic_pos", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CollectionBuffInfo/DLG_CollectionBuffInfoDlg.ddf",
        .dialog = u"dialog_CollectionBuffInfoDlg",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 600,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFCollectionBuffInfoDlg, CFCollectionBuffInfoDlg::kId);

void CFCollectionBuffInfoDlg::OnCreate()
{
    // Both pages must exist before SelectTab, which shows one and hides the other. They share one
    // position, marked by an image in the layout.
    sets = CreateChild<CFCurrentCollectionDlg>();
    sums = CreateChild<CFAllBuffInfoDlg>();
    for (CDialogInterface* const page : std::initializer_list<CDialogInterface*>{ sets, sums })
        page->SetPosition(place->GetX(), place->GetY());
    SelectTab(0);
}

void CFCollectionBuffInfoDlg::SelectTab(int32_t tab)
{
    ChooseTab(tabs, tab);
    sums->SetVisible(tab == 0);
    sets->SetVisible(tab == 1);
}

void CFCollectionBuffInfoDlg::Show()
{
    // A repeated call leaves an open window alone, so the player keeps the tab in view.
    if (IsVisible())
        return;
    SetVisible(true);
    // Action may not have run since the collection last changed, so both pages are brought up to
    // date on opening.
    sums->Refresh();
    sets->Refresh();
    SelectTab(0);
}

void CFCollectionBuffInfoDlg::Action()
{
    const ItemCollectState* const collection = FindCollection();
    // Rebuilding both pages is costly next to comparing a count, so it happens only when the
    // number of registered things differs from the last one seen. Without a character nothing is
    // done.
    if (!collection || collection->CountRegistered() == shownSets)
        return;
    // Remembered before the refresh, so the next call finds the counts equal and returns early.
    shownSets = collection->CountRegistered();
    sums->Refresh();
    sets->Refresh();
}
