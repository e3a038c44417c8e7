#include "ui/ListRefill.h"

int32_t FindRow(const CDUIListBox& list, int64_t key, int32_t keyColumn)
{
    for (int32_t row = 0; row < list.GetCount(); row++)
        if (list.GetItemUserValue(row, keyColumn) == key)
            return row;
    return -1;
}

ListRefill::ListRefill(CDUIListBox& list, int32_t keyColumn)
    : list(list), keyColumn(keyColumn), hadChoice(list.GetSelectedIndex() >= 0),
      key(hadChoice ? list.GetItemUserValue(list.GetSelectedIndex(), keyColumn) : 0), scrolled(list.GetScrollPos())
{
    list.RemoveAllItems();
}

ListRefill::~ListRefill()
{
    const int32_t row = hadChoice ? FindRow(list, key, keyColumn) : -1;
    if (row >= 0)
        list.SetSelectedIndex(row);
    list.SetScrollPos(scrolled);
}
