#include "ui/ListRefill.h"

int32_t FindRow(const CDUIListBox& list, int64_t key, int32_t keyColumn)
{
    for (int32_t row = 0; row < list.GetCount(); row++)
        if (list.GetItemUserValue(row, keyColumn) == key)
            return row;
    return -1;
}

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
    : list(list), keyColumn(keyColumn), hadChoice(list.GetSelectedIndex() >= 0), hasKeys(HasKeys(list, keyColumn)),
      key(hadChoice ? list.GetItemUserValue(list.GetSelectedIndex(), keyColumn) : 0), scrolled(list.GetScrollPos())
{
    if (const char16_t* const chosen = list.GetItemText(list.GetSelectedIndex(), keyColumn)) // the row may be gone
        text = chosen;
    list.RemoveAllItems();
}

ListRefill::~ListRefill()
{
    const int32_t row = !hadChoice ? -1 : hasKeys ? FindRow(list, key, keyColumn) : FindText(list, text, keyColumn);
    if (row >= 0)
        list.SetSelectedIndex(row);
    list.SetScrollPos(scrolled);
}
