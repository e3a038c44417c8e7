/*
 * Mirrors items that lie elsewhere in a list view. Bind notes the source and empties the view,
 * Update redraws it when the source differs from the copy in shown, and the selection is answered
 * from that copy.
 */
#include "dialogs/town/ItemListViewBinder.h"

#include "game/char/Lookups.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

#include <cstring>

void ItemListViewBinder::Bind(CDUIListView& list, std::span<const cltItem> items, bool showEmpty)
{
    view = &list;
    withEmpty = showEmpty;
    source = items;
    // Same length as the source, which lets Update compare both byte by byte.
    shown.assign(items.size(), {});
    view->RemoveAllItems();
    view->ClearSelection();
}

bool ItemListViewBinder::Update()
{
    if (source.empty() || std::memcmp(shown.data(), source.data(), source.size_bytes()) == 0)
        return false;
    shown.assign(source.begin(), source.end());
    view->ClearSelection();
    view->SetStartIndex(0);
    for (int32_t slot = 0; const cltItem& item : shown)
    {
        SetItemAt(*view, slot, item.count > 0 || withEmpty ? item : cltItem());
        const cltItemInfo* const info = FindItemInfo(item);
        char16_t period[32];
        if (CDUIListViewItem* const entry = view->GetItem(slot); entry && info && info->GetDefaultPeriodText(period))
            entry->SetKey(period, entry->keyPlacement);
        slot++;
    }
    return true;
}

int32_t ItemListViewBinder::GetSelectedIndex() const
{
    const int32_t index = view ? view->GetSelectedIndex() : -1;
    // An item with count 0 can be chosen only if empty ones are shown and its unique is above 0.
    return index >= 0 && size_t(index) < shown.size() &&
                   (shown[size_t(index)].count > 0 || (withEmpty && shown[size_t(index)].unique > 0))
               ? index
               : -1;
}

const cltItem* ItemListViewBinder::GetSelected() const
{
    const int32_t index = GetSelectedIndex();
    // Points into the copy, so do not keep it across the next Update or Bind.
    return index < 0 ? nullptr : &shown[size_t(index)];
}
