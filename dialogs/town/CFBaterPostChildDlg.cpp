// What the barter post accepts, and what it is worth there.
#include "core/WindowIds.h"
#include "dialogs/town/BarterTypes.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/town/cltBaterPostManager.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemFillers.h"
#include "ui/Pager.h"

#include <vector>

// Shows the post's sell list by item type, five entries to a page. Choosing a type makes ShowType
// collect the matching entries and return to the first page; ShowPage then draws the part of them
// the pager points at, and is also what the page buttons call.
class CFBaterPostChildDlg : public CDialogInterface
{
public:
    const DialogLayout& Layout() const override;

private:
    static constexpr int32_t kRows = 5;

    void OnCreate() override;
    void ShowType();
    void ShowPage();

    CDUIListBox* types;
    // One place in each array makes up a row, so icons, names and values must keep the same length
    // and order.
    std::array<CDUIListView*, kRows> icons;
    std::array<CDUIStatic*, kRows> names, values;
    Pager pager{ { .format = u"%d/%d" } };
    // The entries of the chosen type in the order of the sell list. The pointers are borrowed from
    // the post's manager, and the vector is rebuilt on each change of type.
    std::vector<const BarterEntry*> entries;
};

const DialogLayout& CFBaterPostChildDlg::Layout() const
{
    using D = CFBaterPostChildDlg;
    static constexpr ListColumn columns[] = { { 237 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6510, u"statictext_title"),
        Unnamed<CDUIImageStatic>(6511, u"imagestatic_subback", kNoMouse),
        Unnamed<CDUIImageStatic>(6512, u"imagestatic_explainbg", kNoMouse),
        Bind<&D::types>(6513, u"listbox_itemlist", Columns(columns), Change<&D::ShowType>),
        Unnamed<CDUIImageStatic>(6514, u"imagestatic_itemback%d", Numbers{ 1, kRows }, kNoMouse),
        Bind<&D::icons>(6520, u"listview_item%d", From(1)),
        Bind<&D::names>(6526, u"statictext_itemname%d", From(1), kLineLeft),
        Bind<&D::values>(6532, u"statictext_itemprice%d", From(1), kLineLeft),
        PageButton<&D::pager, -1, &D::ShowPage>(6538, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(6539, u"button_next"),
        PageText<&D::pager>(6540, u"statictext_pageinfo"),
    };
    // Hidden at first because CFBaterPostDlg::ToggleList hides a visible window: opened visible,
    // it would vanish with the click that asked for it.
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/BaterPost/DLG_enabletrade.ddf",
        .dialog = u"dialog_enablebaterpostitem",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFBaterPostChildDlg, kBaterPostChildWindow);

void CFBaterPostChildDlg::OnCreate()
{
    PlaceAsTalk(*this);
    pclClient->GetScreenEffect().CloseNpcTalkDialogs(kBaterPostChildWindow);
    types->SetTextColor(0xFFD7ACEC);
    for (const cltItemTypeInfo* const type :
        FindBarterTypes([](int32_t i) { return pclLogic->GetBaterPostManager().GetSellEntry(i); }))
    {
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, type->GetName(), int32_t(type->GetClass()));
        types->AddItem(row);
    }
    // Sorting comes before the selection, so row 0 is the first type by the sorted order. An empty
    // list gets -1, which ShowType takes as no type.
    SortListBoxItems(types, 0, 0);
    types->SetSelectedIndex(types->GetCount() ? 0 : -1);
    ShowType();
}

void CFBaterPostChildDlg::ShowType()
{
    const int32_t row = types->GetSelectedIndex();
    entries.clear();
    const auto type = ItemClass(types->GetItemUserValue(row, 0));
    // A row below 0 lets no entry through, so the value read for type does not matter then and the
    // page comes out blank.
    for (int32_t i = 0; const BarterEntry* const entry = pclLogic->GetBaterPostManager().GetSellEntry(i); i++)
        if (row >= 0 && pclLogic->GetItemManager().GetItemTypeIndex(entry->item.unique) == type)
            entries.push_back(entry);
    // The pager needs the new count and page before ShowPage asks it for the first index;
    // otherwise rows would be drawn from the old type's page.
    pager.SetCount(int32_t(entries.size()), kRows);
    pager.SetPage(0);
    ShowPage();
}

void CFBaterPostChildDlg::ShowPage()
{
    constexpr int32_t valueText = 212;
    for (int32_t row = 0; row < kRows; row++)
    {
        const size_t at = size_t(row), index = size_t(pager.First() + row);
        // Rows past the end get null and are cleared, so nothing of the former page remains. With
        // 12 entries and a first index of 10, rows 0 and 1 are filled and rows 2 to 4 are emptied.
        const BarterEntry* const entry = index < entries.size() ? entries[index] : nullptr;
        icons[at]->RemoveAllItems();
        names[at]->SetText(entry ? ItemName(entry->item) : std::u16string());
        values[at]->SetText(entry ? InterfaceText(valueText).WithValues(entry->amount) : std::u16string());
        if (entry)
            SetItemKindInfoToListView(icons[at], entry->item, cltItem::kPlainGrade, 1);
    }
}
