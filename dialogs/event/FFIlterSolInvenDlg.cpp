/*
 * Shows the items that pass a filter, in pages of cells, and hands them to the dialog that holds
 * this one. The bag does the filtering and paging; taken remembers one item, so that the bag can
 * tell its entry from the rest. A left press puts down what is being dragged, a right click gives
 * an item to the host at once.
 */
#include "dialogs/event/FFIlterSolInvenDlg.h"

#include "dialogs/item/ItemSlotDialog.h"
#include "game/cltClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/cltDUIManager.h"

const DialogLayout& FFIlterSolInvenDlg::Layout() const
{
    using D = FFIlterSolInvenDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(17200, u"imagestatic_SelectSlot", kNoMouse | kHidden),
        Unnamed<CDUIImageStatic>(0, u"imagestatic_solInvenbg%d", Numbers{ 1, kCells }, kNoMouse),
        Bind<&D::cells>(17210, u"listview_solInven%d", From(1), When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::PressLeft>,
            When<EVENT_DUI_LISTVIEW_LBUTTONUP, &D::CarryAway>, When<EVENT_DUI_LISTVIEW_RBUTTONUP, &D::GiveToHost>),
        PageButton<&D::pager, -1, &D::ShowPage>(17221, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(17222, u"button_next"),
        PageText<&D::pager>(17223, u"statictext_pagenum"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FFilterSolInvenDlg/DLG_FilterSolInven.ddf",
        .dialog = u"dialog_FilterInven",
        .controls = controls,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FFIlterSolInvenDlg, FFIlterSolInvenDlg::kId);

void FFIlterSolInvenDlg::OnCreate()
{
    // An empty taken matches no entry; otherwise the slot decides.
    bag.SetUp(cells, [this](const ItemEntry& entry) { return taken && entry.slot == taken.GetSlot(); });
}

void FFIlterSolInvenDlg::SetFilter(Filter filter)
{
    // What was taken under the filter before no longer counts under the new one.
    taken = {};
    bag.SetFilter(filter);
}

void FFIlterSolInvenDlg::ShowTaken(const PickedItem& thing)
{
    // Set before the page is shown, as the test given to the bag reads it.
    taken = thing;
    bag.ShowPage();
}

void FFIlterSolInvenDlg::PressLeft(int32_t cell)
{
    // A press with nothing carried is no drop.
    if (!pclClient->GetDUIManager().IsDragActive())
        return;
    const FilteredBag::Drop drop = bag.PutDown(cell);
    auto* const host = dynamic_cast<ItemSlotDialog*>(GetParent());
    auto* const part = dynamic_cast<CDialogInterface*>(drop.dialog);
    // The host takes a drop on itself; one on another dialog inside the same parent goes to that
    // parent. A drop on this window reaches neither.
    if (drop.control && host && drop.dialog == host)
        host->TakeDrop(*drop.control, PickedItem(bag.GetPicked()));
    else if (drop.control && part && part != this && part->GetParent() == GetParent())
        static_cast<CDialogInterface*>(GetParent())->OnItemDropped(part, drop.control);
    bag.ClearPicked();
}

void FFIlterSolInvenDlg::GiveToHost(int32_t cell)
{
    // A right click ends a drag first, even when the cell then gives nothing to pick.
    pclClient->GetDUIManager().CancelDrag();
    cells[size_t(cell)]->ClearSelection();
    auto* const host = dynamic_cast<CDialogInterface*>(GetParent());
    if (host && bag.Pick(cell))
        host->OnInventoryPick();
}
