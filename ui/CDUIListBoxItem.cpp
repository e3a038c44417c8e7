/*
 * Fills the cells of a list box row. The column setters pass through Find, which turns a column
 * number into a cell or null, so a number outside 0 to 9 leaves the row as it was. Texts are cut
 * to a fixed length and copied, so the caller's buffer may go afterwards.
 */
#include "ui/CDUIListBoxItem.h"

#include <string_view>

namespace
{
    std::u16string Cut(const char16_t* text, size_t max)
    {
        // Null gives an empty string, and the limit counts UTF-16 units, not whole characters.
        return text ? std::u16string(std::u16string_view(text).substr(0, max)) : std::u16string();
    }
}

CDUIListBoxItem::Column* CDUIListBoxItem::Find(int32_t column)
{
    return column >= 0 && column < kColumns ? &columns[size_t(column)] : nullptr;
}

void CDUIListBoxItem::SetColumnText(int32_t column, const char16_t* text)
{
    if (Column* const cell = Find(column))
        cell->text = Cut(text, 255);
}

void CDUIListBoxItem::SetColumnTextAndValue(int32_t column, const char16_t* text, int64_t value)
{
    SetColumnText(column, text);
    SetUserValue(column, value);
}

void CDUIListBoxItem::SetColumnLongText(int32_t column, const char16_t* text, bool on)
{
    // Turning it off empties the stored text, which the list box takes as no tool tip.
    if (Column* const cell = Find(column))
        cell->longText = Cut(on ? text : nullptr, 1023);
}

void CDUIListBoxItem::SetColumnKind(int32_t column, bool bold)
{
    if (Column* const cell = Find(column))
        cell->bold = bold;
}

void CDUIListBoxItem::SetColumnEmoticons(int32_t column, bool on)
{
    if (Column* const cell = Find(column))
        cell->emoticons = on;
}

void CDUIListBoxItem::SetColumnColor(int32_t column, Color color)
{
    if (Column* const cell = Find(column))
        cell->color = color;
}

void CDUIListBoxItem::SetColor(Color color)
{
    for (Column& cell : columns)
        cell.color = color;
}

void CDUIListBoxItem::SetUserValue(int32_t column, int64_t value)
{
    if (Column* const cell = Find(column))
        cell->userValue = value;
}

void CDUIListBoxItem::SetColumnIcon(
    int32_t column, int32_t texture, int32_t iconCell, int32_t top, int32_t width, int32_t height)
{
    // Icons lie side by side in a strip: cell 3, width 16, top 32, height 16 gives the part { 48,
    // 32, 64, 48 }.
    if (Column* const cell = Find(column))
        cell->icon = { texture, { iconCell * width, top, (iconCell + 1) * width, top + height } };
}
