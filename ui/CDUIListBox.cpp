/*
 * Keeps the list's rows, selection, columns and header, and works out where they lie. Changes to
 * the rows go through ItemsChanged, which tells the scroll bar the new count; changes to heights,
 * insets or the header go through UpdateRects, which derives the rectangles for selection and text
 * and then places the scroll bar. Setters for the header do nothing until CreateHeader has run,
 * which the first SetColumn sees to.
 */
#include "ui/CDUIListBox.h"

#include "core/Format.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIListBoxHeader.h"
#include "ui/FontRecord.h"
#include "ui/TextureRecord.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <cstdlib>

namespace
{
    constexpr int32_t kColumns = CDUIListBoxItem::kColumns;

    bool IsColumn(int32_t column) { return column >= 0 && column < kColumns; }

    // What the digits at the text's start say; the rest does not count.
    int64_t Number(const std::u16string& text)
    {
        // Characters outside ASCII become spaces, which strtoll skips at the start and stops at
        // later. So "12 pcs" gives 12, "1,200" gives 1, and a text without a number gives 0.
        std::string digits;
        for (const char16_t character : text)
            digits += character < 128 ? char(character) : ' ';
        return std::strtoll(digits.c_str(), nullptr, 10);
    }
}

CDUIListBox::CDUIListBox(CDUIDialog* dialog) : CDUIControl(dialog, DUI_TYPE_LISTBOX), scrollBar(dialog)
{
    // The array has no initial value in the class, so it must be filled here.
    columnFormat.fill(DT_CENTER | DT_VCENTER);
    scrollBar.SetOwner(this);
}

// Defaulted here and not in the class, because the unique_ptr to Header needs the complete type to
// delete it.
CDUIListBox::~CDUIListBox() = default;

// --- Rows ---

void CDUIListBox::ItemsChanged()
{
    scrollBar.SetTrackRange(0, GetCount());
    // Spacing between rows is not counted. With a text height of 100 and rows of 20, five rows fit
    // without the bar and the sixth brings it.
    scrollBarShown = textRect.Height() < GetCount() * itemHeight;
}

int32_t CDUIListBox::AddItem(const CDUIListBoxItem& item)
{
    items.push_back(std::make_unique<CDUIListBoxItem>(item));
    for (const CDUIListBoxItem::Column& cell : item.columns)
        itemToolTips |= !cell.longText.empty();
    ItemsChanged();
    return GetCount();
}

void CDUIListBox::RemoveItem(int32_t row)
{
    if (!GetItem(row))
        return;
    items.erase(items.begin() + row);
    // Keeps the index within the list: with the last of five rows selected, a removal moves it
    // from 4 to 3, and removing the only row gives -1.
    selected = std::min(selected, GetCount() - 1);
    ItemsChanged();
    Raise(EVENT_DUI_LISTBOX_SELECTION);
}

int32_t CDUIListBox::RemoveAllItems()
{
    items.clear();
    selected = mouseOverRow = -1;
    selStart = 0;
    ItemsChanged();
    return 0;
}

void CDUIListBox::DeleteAllItems()
{
    // The selected index is left alone and may lie past the end until the refill, so code that
    // uses it must go through GetItem or check the range.
    items.clear();
    ItemsChanged();
}

CDUIListBoxItem* CDUIListBox::GetItem(int32_t row)
{
    return row >= 0 && row < GetCount() ? items[size_t(row)].get() : nullptr;
}

// The cast is harmless because the other overload changes nothing; it only shares the range check.
const CDUIListBoxItem* CDUIListBox::GetItem(int32_t row) const { return const_cast<CDUIListBox*>(this)->GetItem(row); }

const char16_t* CDUIListBox::GetItemText(int32_t row, int32_t column) const
{
    const CDUIListBoxItem* const item = GetItem(row);
    // The pointer leads into the row's own string, so it lasts only until that text changes or the
    // row is removed.
    return item && IsColumn(column) ? item->columns[size_t(column)].text.c_str() : nullptr;
}

int64_t CDUIListBox::GetItemUserValue(int32_t row, int32_t column) const
{
    const CDUIListBoxItem* const item = GetItem(row);
    // A missing cell gives 0, the same as a cell whose value is 0.
    return item && IsColumn(column) ? item->columns[size_t(column)].userValue : 0;
}

void CDUIListBox::SortByText(int32_t column, bool ascending, bool numeric, int32_t renumberColumn)
{
    // Only columns up to the one last given to SetColumn can be sorted by.
    if (!IsColumn(column) || column > lastColumn)
        return;
    const auto less = [&](const auto& a, const auto& b)
    {
        // Descending order swaps the operands instead of negating the result. Equal rows thus
        // still compare as equal, as the sort requires, and keep their order.
        const auto &left = (ascending ? a : b)->columns[size_t(column)].text,
                   &right = (ascending ? b : a)->columns[size_t(column)].text;
        // As numbers 9 comes before 10; as texts "10" comes before "9".
        return numeric ? Number(left) < Number(right) : left < right;
    };
    // Moves the pointers, not the rows, so a row's address and its own selected flag survive. The
    // index in selected is not changed.
    std::stable_sort(items.begin(), items.end(), less);
    // Numbers start at 0 and follow the new order.
    if (renumberColumn >= 0)
        for (size_t row = 0; row < items.size(); row++)
            items[row]->SetColumnText(renumberColumn, Format(u"%d", row));
}

void CDUIListBox::SortByValue(int32_t column, bool ascending)
{
    if (!IsColumn(column) || column > lastColumn)
        return;
    const auto less = [&](const auto& a, const auto& b)
    {
        return (ascending ? a : b)->columns[size_t(column)].userValue <
               (ascending ? b : a)->columns[size_t(column)].userValue;
    };
    std::stable_sort(items.begin(), items.end(), less);
}

// --- Selection ---

int32_t CDUIListBox::GetNextSelectedIndex(int32_t previous) const
{
    // Made for loops: start with -1 and pass each result back until -1 returns. With single
    // selection of row 3, -1 gives 3 and 3 gives -1.
    if (previous < -1)
        return -1;
    // The lookup guards against an index that DeleteAllItems left without a row.
    if (!multiSelect)
        return previous < selected && GetItem(selected) ? selected : -1;
    for (int32_t row = previous + 1; row < GetCount(); row++)
        if (items[size_t(row)]->selected)
            return row;
    return -1;
}

void CDUIListBox::SetSelectedIndex(int32_t row)
{
    // An empty list ignores the call, so an index kept for a refill is not lost.
    if (items.empty())
        return;
    // Any negative row means no selection, and one past the end means the last row.
    row = std::clamp(row, -1, GetCount() - 1);
    if (row == selected)
        return;
    selected = row;
    if (row < 0)
        return;
    // Adds to the rows already marked; ClearSelection must come first if only this one is to be
    // marked. No event is raised here.
    if (multiSelect)
        items[size_t(row)]->selected = true;
    selStart = row;
    scrollBar.ShowItem(row);
}

void CDUIListBox::ClearSelection()
{
    for (auto& item : items)
        item->selected = false;
    selected = -1;
}

bool CDUIListBox::SetScrollPos(int32_t row)
{
    scrollBar.SetTrackPos(int16_t(row));
    return true;
}

// --- Columns and header ---

bool CDUIListBox::SetColumn(int32_t column, int32_t width, int32_t format, const char16_t* title)
{
    if (!IsColumn(column))
        return false;
    columnWidth[size_t(column)] = width;
    if (format >= 0)
        columnFormat[size_t(column)] = uint32_t(format);
    // Makes the header only if there is none yet, and must come before the title, which is stored
    // in it. A negative format becomes 0 for the header.
    CreateHeader(itemHeight, uint32_t(std::max(format, 0)));
    SetColumnTitle(column, title);
    // This is the bound for sorting, so the rightmost column should be set last.
    lastColumn = column;
    return true;
}

int32_t CDUIListBox::GetColumnWidth(int32_t column) const { return IsColumn(column) ? columnWidth[size_t(column)] : 0; }

void CDUIListBox::SetColumnTitle(int32_t column, const char16_t* title)
{
    if (header && IsColumn(column) && title)
        header->titles[size_t(column)] = std::u16string_view(title).substr(0, 127);
}

void CDUIListBox::ShowHeader(bool on)
{
    // Switching off a header that does not exist creates none.
    if (!header && on)
        CreateHeader(itemHeight, DT_VCENTER);
    if (!header)
        return;
    header->shown = on;
    UpdateRects();
}

void CDUIListBox::CreateHeader(int32_t newHeight, uint32_t format)
{
    if (header)
        return;
    header = std::make_unique<Header>();
    // The header starts with the font and colour of the rows; its format is set afterwards, since
    // the copy would overwrite it.
    if (!elements.empty())
        header->text = elements[0];
    header->height = newHeight;
    SetHeaderFormat(format);
    // A height of 0 means as high as the font, if the dialog knows that font.
    if (const FontRecord* const font = dialog ? dialog->GetFont(header->text.font) : nullptr; font && !newHeight)
        header->height = font->height;
    UpdateRects();
}

void CDUIListBox::FreeHeader()
{
    header.reset();
    UpdateRects();
}

void CDUIListBox::SetHeaderHeight(int32_t newHeight)
{
    if (!header)
        return;
    header->height = newHeight;
    UpdateRects();
}

void CDUIListBox::SetHeaderColor(Color color)
{
    if (!header)
        return;
    header->text.fontColor.states[DUI_STATE_NORMAL] = color;
    // Set as the current colour too, so the header changes at once instead of fading.
    header->text.fontColor.SetCurrent(color);
}

void CDUIListBox::SetHeaderFormat(uint32_t format)
{
    if (!header)
        return;
    header->text.textFormat = format;
    // Overwrites the format of every column, so special ones must be set after this.
    header->formats.fill(format);
}

void CDUIListBox::SetHeaderColumnFormat(int32_t column, uint32_t format)
{
    if (header && IsColumn(column))
        header->formats[size_t(column)] = format;
}

// --- Look ---

void CDUIListBox::SetSelectionTexture(const char16_t* path)
{
    CDUIElement* const element = GetElement(kSelection);
    const std::u16string found = ui::TexturePath(path);
    if (!element || !dialog)
        return;
    element->texture = found.empty() ? -1 : dialog->AddTexture(found.c_str());
    // The old pieces go first: without a texture the skin must stay empty.
    selectionSkin = {};
    if (element->texture == -1)
        return;
    // The frame has its place on the common sheet; a smaller picture is nothing but the frame.
    const TextureRecord* const picture = dialog->GetTexture(element->texture);
    const Size size =
        picture && picture->texture ? Size{ picture->texture->Width(), picture->texture->Height() } : Size();
    // Example: a rectangle reaching to 200 on the sheet does not fit a picture of 64 by 64, so the
    // whole picture is used. If the size is unknown, the rectangle stays.
    if (size.width > 0 && (element->textureRect.right > size.width || element->textureRect.bottom > size.height))
        element->textureRect = { 0, 0, size.width, size.height };
    dialog->BuildSkin(DUI_SKIN_NINE, selectionSkin, element->texture, element->textureRect, boundingBox);
}

void CDUIListBox::MakeBoldElement()
{
    const FontRecord* const font = dialog && !elements.empty() ? dialog->GetFont(elements[0].font) : nullptr;
    if (!font)
        return;
    // A copy of the row element with the same face and height at weight 700. SetFont also replaces
    // its colours with white and its centred format with DT_VCENTER.
    CDUIElement bold = elements[0];
    bold.SetFont(dialog->AddFont(font->face.c_str(), font->height, 700), 0xFFFFFFFF, DT_VCENTER);
    SetElement(kBold, bold);
}

void CDUIListBox::SetLinkedListBox(CDUIListBox* other)
{
    // Null is ignored, so an existing link stays.
    if (other)
        linkedListBox = other;
}

void CDUIListBox::SetItemHeight(int32_t pixels)
{
    itemHeight = pixels;
    UpdateRects();
}

void CDUIListBox::SetRowSpacing(int32_t pixels)
{
    rowSpacing = pixels;
    UpdateRects();
}

void CDUIListBox::SetGrid(bool on, Color color)
{
    showGrid = on;
    gridColor = color;
}

void CDUIListBox::SetHighlight(bool selection, bool over)
{
    highlightSelection = selection;
    highlightMouseOver = over;
}

void CDUIListBox::SetInsets(int32_t newBorder, int32_t newMargin, int32_t cell)
{
    border = newBorder;
    margin = newMargin;
    cellInset = cell;
    UpdateRects();
}

void CDUIListBox::SetTextColor(Color color)
{
    CDUIControl::SetTextColor(color);
    SetHeaderColor(color);
}

void CDUIListBox::SetTextColorRGB(int32_t red, int32_t green, int32_t blue, int32_t alpha)
{
    // A negative alpha, the default, means opaque.
    SetTextColor(ui::PackColor(alpha < 0 ? 255 : alpha, red, green, blue));
}

void CDUIListBox::SetTextPrintOption(uint32_t format) { columnFormat.fill(format); }

// Speaks for all columns only as long as SetColumn has not given them different formats.
uint32_t CDUIListBox::GetTextPrintOption() const { return columnFormat[0]; }

// --- Called by the dialog ---

int32_t CDUIListBox::OnInit() { return dialog->InitControl(&scrollBar) ? 0 : -1; }

bool CDUIListBox::CanHaveFocus() const { return visible && enabled; }

void CDUIListBox::UpdateRects()
{
    // The base must set boundingBox anew first, because the header's height is added to its top on
    // each call.
    CDUIControl::UpdateRects();
    if (header && header->shown)
        boundingBox.top += header->height;

    const bool left = HasOptionFlag(OBJ_OPTION_LEFTSCROLL);
    const int32_t bar = scrollBarShown ? scrollBarWidth : 0;
    // With a box from 0 to 200, a shown bar of 14 on the right, no border and a margin of 5, the
    // selection spans 0 to 186 and the text 5 to 181. A bar on the left gives 14 to 200 and 19 to
    // 195.
    selectionRect = { boundingBox.left + (left ? bar : 0) + border, boundingBox.top + border,
        boundingBox.right - (left ? 0 : bar) - border, boundingBox.bottom - border };
    textRect = selectionRect;
    textRect.left += margin;
    textRect.right -= margin;

    scrollBar.SetLocationAndSize(left ? boundingBox.left : boundingBox.right - scrollBarWidth, boundingBox.top,
        scrollBarWidth, textRect.Height() - 1);
    // The page is counted in rows: a height of 100 with rows of 20 and spacing of 5 gives 4. While
    // the row height is still 0, the pixel height stands in and avoids a division by zero.
    scrollBar.SetPageSize(itemHeight > 0 ? textRect.Height() / (itemHeight + rowSpacing) : textRect.Height());
    // A new size or header must not leave the selected row out of view.
    if (selected >= 0)
        scrollBar.ShowItem(selected);
    // The height does not depend on the bar's width, so this is the same test as in ItemsChanged.
    scrollBarShown = textRect.Height() < GetCount() * itemHeight;
}
