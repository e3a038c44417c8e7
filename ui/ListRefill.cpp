/*
 * Carries choice, marks and scrolling over a refill: the constructor notes them and empties the
 * list, and the destructor looks the rows up among those added in between. The object must
 * therefore live until the last row is in, and the list must outlive it.
 */
#include "ui/ListRefill.h"

int32_t FindRow(const CDUIListBox& list, int64_t key, int32_t keyColumn)
{
    for (int32_t row = 0; row < list.GetCount(); row++)
        if (list.GetItemUserValue(row, keyColumn) == key)
            return row;
    return -1;
}

// One value other than 0 makes the whole list go by key.
static bool HasKeys(const CDUIListBox& list, int32_t keyColumn)
{
    for (int32_t row = 0; row < list.GetCount(); row++)
        if (list.GetItemUserValue(row, keyColumn))
            return true;
    return false;
}

static int32_t FindText(const CDUIListBox& list, const std::u16string& text, int32_t keyColumn)
{
    for (int32_t row = 0; row < list.GetCount(); row++)
        if (list.GetItemText(row, keyColumn) == text)
            return row;
    return -1;
}

ListRefill::ListRefill(CDUIListBox& list, int32_t keyColumn)
    : list(list), keyColumn(keyColumn), hasKeys(HasKeys(list, keyColumn)), scrolled(list.GetScrollPos())
{
    if (list.GetItem(list.GetSelectedIndex())) // the row may be gone
        chosen = RowAt(list.GetSelectedIndex());
    for (int32_t row = 0; row < list.GetCount(); row++)
        if (list.GetItem(row)->selected)
            marked.push_back(RowAt(row));
    // Last, since everything above reads the old rows.
    list.RemoveAllItems();
}

ListRefill::~ListRefill()
{
    const int32_t row = chosen ? Find(*chosen) : -1;
    if (row >= 0)
    {
        list.SetSelectedIndex(row);
        list.GetItem(row)->selected = false; // the marks say whether it is
    }
    for (const Row& each : marked)
        if (CDUIListBoxItem* const there = list.GetItem(Find(each)))
            there->selected = true;
    list.SetScrollPos(scrolled);
    if (chosen && row < 0)
        list.SelectionChanged();
}

ListRefill::Row ListRefill::RowAt(int32_t row) const
{
    const char16_t* const text = list.GetItemText(row, keyColumn);
    return { list.GetItemUserValue(row, keyColumn), text ? text : u"" };
}

int32_t ListRefill::Find(const Row& row) const
{
    // Of rows with the same key or text the first is taken. An empty text finds nothing, or it
    // would match whichever row is blank.
    return hasKeys ? FindRow(list, row.key, keyColumn) : row.text.empty() ? -1 : FindText(list, row.text, keyColumn);
}
