#include "dialogs/event/FFIlterSolInvenDlg.h"

#include "client/cltClient.h"
#include "dialogs/item/ItemSlotDialog.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltPItemInfo.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/DragResult.h"
#include "ui/ItemFillers.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

const DialogLayout& FFIlterSolInvenDlg::Layout() const
{
    using D = FFIlterSolInvenDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(17200, u"imagestatic_SelectSlot", kNoMouse | kHidden),
        Bind<&D::cells>(17210, u"listview_solInven%d", From(1), When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::PressLeft>,
            When<EVENT_DUI_LISTVIEW_LBUTTONUP, &D::CarryAway>, When<EVENT_DUI_LISTVIEW_RBUTTONUP, &D::GiveToHost>),
        PageButton<&D::pager, -1, &D::ShowPage>(17221, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(17222, u"button_next"),
        PageText<&D::pager>(17223, u"statictext_pagenum"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FFilterSolInvenDlg/DLG_FilterSolInven.ddf",
        .dialog = u"dialog_FilterInven",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(FFIlterSolInvenDlg, FFIlterSolInvenDlg::kId);

void FFIlterSolInvenDlg::SetFilter(Filter newFilter)
{
    filter = newFilter;
    selected = -1;
    picked.Init();
    pager.SetPage(0);
    Refill();
}

std::vector<ItemEntry> FFIlterSolInvenDlg::FindItems() const
{
    std::vector<ItemEntry> found;
    const cltPersonInfoChild* const self = FindPerson(1);
    const cltPItemInfo* const bag = self ? self->GetMaster().GetItemInfo() : nullptr;
    for (int32_t slot = cltPItemInfo::kWornSlots; filter && bag && slot < bag->GetCount(); slot++)
    {
        const cltItem& item = *bag->GetRecord(slot);
        const cltItemInfo* const info = item.unique > 0 ? FindItemInfo(item.unique) : nullptr;
        if (!info || !filter(*info, item))
            continue;
        ItemEntry& entry = found.emplace_back();
        entry.solId = uint64_t(self->GetMaster().GetSolId());
        entry.slot = int16_t(slot);
        entry.item = item;
    }
    return found;
}

void FFIlterSolInvenDlg::Refill()
{
    items = FindItems();
    pager.SetCount(int32_t(items.size()), kCells);
    ShowPage();
}

// Keeps step with the bag.
void FFIlterSolInvenDlg::Action()
{
    const auto isSame = [](const ItemEntry& a, const ItemEntry& b)
    { return a.slot == b.slot && a.item.serial == b.item.serial && a.item.count == b.item.count; };
    if (!std::ranges::equal(FindItems(), items, isSame))
        Refill();
}

void FFIlterSolInvenDlg::ShowPage()
{
    constexpr int32_t shaded = 1;
    for (int32_t cell = 0; cell < kCells; cell++)
    {
        CDUIListView& view = *cells[size_t(cell)];
        const int32_t index = pager.First() + cell;
        view.RemoveAllItems();
        if (index >= int32_t(items.size()))
            continue;
        SetItemInfoToListView(&view, &items[size_t(index)].item);
        if (items[size_t(index)].slot == selected)
            view.SetItemState(0, shaded);
    }
}

void FFIlterSolInvenDlg::SelectBagSlot(int32_t slot, bool on)
{
    selected = on ? slot : -1;
    ShowPage();
}

// --- Clicks ----------------------------------------------------------------------------------------------------------

bool FFIlterSolInvenDlg::Pick(int32_t cell)
{
    const size_t index = size_t(pager.First() + cell);
    if (index >= items.size())
        return false;
    picked = items[index];
    return true;
}

void FFIlterSolInvenDlg::PressLeft(int32_t cell)
{
    if (!pclClient->GetDUIManager()->IsDragActive())
        return;
    PutDown();
    cells[size_t(cell)]->ClearSelection(); // so that the release picks nothing up
}

void FFIlterSolInvenDlg::CarryAway(int32_t cell)
{
    DragResult drag;
    if (cells[size_t(cell)]->GetSelectedIndex() >= 0 && Pick(cell))
        HandleListViewItemDrag(drag, this, cells[size_t(cell)], &picked.item, EVENT_DUI_LISTVIEW_LBUTTONUP, 0);
}

void FFIlterSolInvenDlg::PutDown()
{
    cltDUIManager& dialogs = *pclClient->GetDUIManager();
    CDUIDialog* target = nullptr;
    CDUIControl* control = nullptr;
    const bool isOver = dialogs.GetDialogUnderCursor(target, control);
    dialogs.CancelDrag();
    auto* const host = dynamic_cast<ItemSlotDialog*>(GetParent());
    auto* const part = dynamic_cast<CDialogInterface*>(target);
    if (isOver && control && host && target == host)
        host->TakeDrop(*control, ItemLocation::Make(0, 0, picked.slot, 0));
    else if (isOver && control && part && part != this && target->GetParent() == GetParent())
        static_cast<CDialogInterface*>(GetParent())->OnItemDropped(part, control);
    picked.Init();
}

void FFIlterSolInvenDlg::GiveToHost(int32_t cell)
{
    pclClient->GetDUIManager()->CancelDrag();
    cells[size_t(cell)]->ClearSelection();
    auto* const host = dynamic_cast<CDialogInterface*>(GetParent());
    if (host && Pick(cell))
        host->OnInventoryPick();
}
