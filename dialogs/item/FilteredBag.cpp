/*
 * Lists the bag's slots past the worn ones that a filter accepts, and shows them page by page in
 * cells that belong to the window. SetUp comes first, because ShowPage needs the cells and the
 * test for grey. SetFilter and Follow lead to Refill, which copies the matching items, tells the
 * pager their number and draws the page. The first index of the page plus the cell gives the
 * entry, for drawing and for picking alike.
 */
#include "dialogs/item/FilteredBag.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltPItemInfo.h"
#include "ui/CDUIListView.h"
#include "ui/DragResult.h"
#include "ui/ItemFillers.h"
#include "ui/ItemStates.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

void FilteredBag::SetUp(std::span<CDUIListView* const> newCells, Taken newTaken)
{
    cells = newCells;
    isTaken = std::move(newTaken);
}

void FilteredBag::SetFilter(Filter newFilter)
{
    filter = std::move(newFilter);
    picked.Init();
    pager.SetPage(0);
    Refill();
}

std::vector<ItemEntry> FilteredBag::FindItems() const
{
    std::vector<ItemEntry> found;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltPItemInfo* const bag = self ? self->GetMaster().GetItemInfo() : nullptr;
    // Without a filter or an own person the loop does not run, and the list is empty.
    for (int32_t slot = cltPItemInfo::kWornSlots; filter && bag && slot < bag->GetCount(); slot++)
    {
        const cltItem& item = *bag->GetRecord(slot);
        const cltItemInfo* const info = item.unique > 0 ? FindItemInfo(item) : nullptr;
        if (!info || !filter(*info, item))
            continue;
        ItemEntry& entry = found.emplace_back();
        entry.solId = uint64_t(self->GetMaster().GetSolId());
        entry.slot = int16_t(slot);
        entry.item = item;
    }
    return found;
}

void FilteredBag::Refill()
{
    items = FindItems();
    pager.SetCount(int32_t(items.size()), int32_t(cells.size()));
    ShowPage();
}

void FilteredBag::Follow()
{
    // A change in any other field of an item does not count as another bag.
    const auto isSame = [](const ItemEntry& a, const ItemEntry& b)
    {
        return a.slot == b.slot && a.item.unique == b.item.unique && a.item.variant == b.item.variant &&
               a.item.serial == b.item.serial && a.item.count == b.item.count;
    };
    if (!std::ranges::equal(FindItems(), items, isSame))
        Refill();
}

void FilteredBag::ShowPage()
{
    for (size_t cell = 0; cell < cells.size(); cell++)
    {
        CDUIListView& view = *cells[cell];
        // If the page begins at 20, cell 3 shows entry 23; with 22 entries it is only cleared.
        const size_t index = size_t(pager.First()) + cell;
        view.RemoveAllItems();
        if (index >= items.size())
            continue;
        SetItemInfoToListView(&view, &items[index].item);
        if (isTaken(items[index]))
            view.SetItemState(0, itemstate::kShaded);
    }
}

bool FilteredBag::Pick(int32_t cell)
{
    const size_t index = size_t(pager.First() + cell);
    if (index >= items.size())
        return false;
    picked = items[index];
    return true;
}

void FilteredBag::CarryAway(int32_t cell)
{
    DragResult drag;
    CDUIListView& view = *cells[size_t(cell)];
    // Pick must come before the test, which looks at what was just picked; a grey thing is thus
    // picked but not carried.
    if (view.GetSelectedIndex() >= 0 && Pick(cell) && !isTaken(picked))
        HandleListViewItemDrag(drag, &dialog, &view, &picked.item, EVENT_DUI_LISTVIEW_LBUTTONUP, 0);
}

FilteredBag::Drop FilteredBag::PutDown(int32_t cell)
{
    cltDUIManager& dialogs = pclClient->GetDUIManager();
    Drop drop;
    if (!dialogs.GetDialogUnderCursor(drop.dialog, drop.control))
        drop = {};
    dialogs.CancelDrag();
    cells[size_t(cell)]->ClearSelection(); // so that the release picks nothing up
    return drop;
}
