/*
 * Replaces a list's columns and the picture behind its chosen row.
 */
#include "ui/ListColumns.h"

#include "ui/CDUIListBox.h"

#include <algorithm>

void SetColumns(CDUIListBox& list, Columns columns)
{
    const auto count = int32_t(columns.size());
    // Clears what a longer table left behind, up to the first column without a width.
    for (int32_t i = count; list.GetColumnWidth(i) > 0; i++)
        list.SetColumn(i, 0, -1, u"");
    // In a list 300 wide, columns of 100, kRestOfList and 60 leave 140. The max keeps the -1 from
    // adding to the rest.
    int32_t rest = list.GetWidth();
    for (const ListColumn& column : columns)
        rest -= std::max(column.width, 0);
    for (int32_t i = 0; i < count; i++)
    {
        const ListColumn& column = columns[size_t(i)];
        const int32_t width = column.width == kRestOfList ? std::max(rest, 1) : column.width;
        list.SetColumn(i, width, int32_t(column.format), column.title.Get());
        // Over its column, and all on one line.
        list.SetHeaderColumnFormat(i, kLineLeft | (uint32_t(column.format) & (DT_CENTER | DT_RIGHT)));
    }
}

void SetSelectionBar(CDUIListBox& list, const SelectionBar& bar)
{
    constexpr int32_t selection = 1;
    if (CDUIElement* const element = list.GetElement(selection))
        element->textureRect = bar.cell;
    list.SetSelectionTexture(bar.picture);
}
