/*
 * Turns keyboard and mouse messages into a list box's selection. RowAt maps a height to a row,
 * Press starts a drag, DragTo moves its end and Release writes the result into the rows. Two
 * numbers carry the state: selStart is the fixed end of a range and selected the moving one, while
 * with multiple selection each row also has its own mark. Events are raised after the state has
 * changed, so a listener reads the new selection.
 */
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIListBox.h"

#include <algorithm>

using namespace platform;

// Counts whole steps below the top of the text and adds the first visible row: top 100, step 20,
// position 5 and y 145 give 5 + 45 / 20 = 7. The result may lie past the last row, so callers
// clamp it or ask IsRowVisible. Above the text, or without a usable height, it is -1.
int32_t CDUIListBox::RowAt(int32_t y) const
{
    const int32_t step = itemHeight + rowSpacing;
    return itemHeight > 0 && step > 0 && y >= textRect.top
               ? std::max(scrollBar.GetPosition(), 0) + (y - textRect.top) / step
               : -1;
}

bool CDUIListBox::IsRowVisible(int32_t row) const
{
    // The first row is at least 0, so the -1 of RowAt fails the test below.
    const int32_t first = std::max(scrollBar.GetPosition(), 0);
    return row >= first && row < std::min(GetCount(), first + scrollBar.GetPageSize());
}

bool CDUIListBox::MsgProc(const UiMessage& message)
{
    // Once the capture is lost no button release may arrive, so the drag ends here; the marks stay
    // as they are.
    if (message.id == WM_CAPTURECHANGED)
        dragging = false;
    return scrollBar.MsgProc(message);
}

bool CDUIListBox::HandleKeyboard(const UiMessage& message)
{
    // A navigation key counts as handled even if the row cannot move, as at either end or in an
    // empty list.
    if (!enabled || !visible || message.id != WM_KEYDOWN)
        return false;
    const int32_t last = GetCount() - 1, page = scrollBar.GetPageSize();
    int32_t row = selected;
    switch (message.code)
    {
        case VK_RETURN: return selected >= 0 && Raise(EVENT_DUI_LISTBOX_RETURN); // else it opens the chat
        // A page moves one row less than it shows: with 10 rows in view the step is 9, so one row
        // stays as a landmark.
        case VK_PRIOR: row -= page - 1; break;
        case VK_NEXT: row += page - 1; break;
        case VK_HOME: row = 0; break;
        case VK_END: row = last; break;
        case VK_UP: row--; break;
        case VK_DOWN: row++; break;
        default: return false;
    }
    // Must come before the clamp, whose upper bound may not lie below its lower one.
    if (last < 0)
        return true;
    row = std::clamp(row, 0, last);
    if (row == selected)
        return true;
    selected = row;
    if (!multiSelect)
        selStart = row;
    else
    {
        // Without Shift the fixed end follows, so the range is the one new row. With Shift it
        // stays: start 3 and a move from 5 to 6 mark rows 3 to 6 and clear the rest.
        if (!message.shift)
            selStart = row;
        const auto [from, to] = std::minmax(selStart, row);
        for (int32_t i = 0; i <= last; i++)
            items[size_t(i)]->selected = i >= from && i <= to;
    }
    scrollBar.ShowItem(row);
    Raise(EVENT_DUI_LISTBOX_SELECTION);
    return true;
}

bool CDUIListBox::HandleMouse(const UiMessage& message, Point point)
{
    if (!enabled || !visible)
        return false;
    if (message.id == WM_LBUTTONDOWN)
        TakeFocus();
    // The scroll bar is asked before the rows, so a click it takes does not select a row as well.
    if (scrollBarShown && scrollBar.HandleMouse(message, point))
        return true;

    switch (message.id)
    {
        case WM_MOUSEMOVE:
            if (dragging)
                DragTo(RowAt(point.y));
            // During a drag the move is used up wherever the mouse is, and the hovered row is not
            // updated.
            return dragging || HandleMove(point);
        case WM_RBUTTONDOWN:
            if (!rightButtonSelect)
                return false;
            [[fallthrough]];
        case WM_LBUTTONDOWN:
        case WM_LBUTTONDBLCLK: return Press(message, point);
        case WM_RBUTTONUP:
            if (!rightButtonSelect)
                return false;
            [[fallthrough]];
        case WM_LBUTTONUP: return Release(message, point);
        case WM_MOUSEWHEEL:
            // A wheel turn elsewhere, or without a scroll bar, is left for others to handle.
            if (!scrollBarShown || !boundingBox.Contains(point))
                return false;
            scrollBar.ScrollByWheel(ui::WheelSteps(message));
            return true;
        default: return false;
    }
}

bool CDUIListBox::HandleMove(Point point)
{
    // Reset first, so leaving the rows also ends the hover. The event below is raised even over
    // the blank space under the last row, where the hovered row stays -1.
    mouseOverRow = -1;
    if (!selectionRect.Contains(point) || items.empty())
        return false;
    const int32_t row = RowAt(point.y);
    if (IsRowVisible(row))
        mouseOverRow = row;
    else if (itemToolTips && dialog->GetResourceManager())
        dialog->GetResourceManager()->ClearToolTip();
    if (HasOptionFlag(OBJ_OPTION_MOUSEOVER_ON))
        Raise(EVENT_DUI_LISTBOX_MOUSEOVER);
    return true;
}

// Beyond the visible rows the list scrolls along.
void CDUIListBox::DragTo(int32_t row)
{
    // Moves just the selected end; LooksSelected shows the range meanwhile and Release writes it.
    // Each move beyond an edge scrolls by one and selects the row now at that edge: with 20 rows,
    // 5 in view and position 4, row 10 scrolls to position 5 and selects row 9.
    const int32_t first = std::max(scrollBar.GetPosition(), 0);
    const int32_t last = std::min(GetCount(), first + scrollBar.GetPageSize()) - 1;
    if (last < 0)
        return;
    if (row < first)
    {
        scrollBar.Scroll(-1);
        selected = std::max(scrollBar.GetPosition(), 0);
    }
    else if (row > last)
    {
        scrollBar.Scroll(1);
        selected = std::min(GetCount(), scrollBar.GetPosition() + scrollBar.GetPageSize()) - 1;
    }
    else
        selected = row;
}

bool CDUIListBox::Press(const UiMessage& message, Point point)
{
    if (items.empty() || !selectionRect.Contains(point))
        return false;
    // A click below the last row counts as one on it: of 3 rows, row 7 becomes row 2. It still has
    // to be in view and enabled.
    const int32_t row = std::min(RowAt(point.y), GetCount() - 1);
    if (!IsRowVisible(row) || items[size_t(row)]->disabled)
        return false;
    CaptureMouse(true);
    dragging = true;
    // A double click leaves the selection to the press before it, but it starts a drag as well, so
    // the next release is handled by Release.
    if (message.id == WM_LBUTTONDBLCLK)
        Raise(EVENT_DUI_LISTBOX_ITEM_DBLCLK);
    else
        SelectByClick(row, message.shift, message.control);
    return true;
}

void CDUIListBox::SelectByClick(int32_t row, bool shift, bool control)
{
    selected = row;
    // Rows may have gone since the last click, or none was chosen yet, so the old start is brought
    // into range before it indexes the rows. It is read before selStart moves to the new row.
    const int32_t anchor = std::clamp(selStart, 0, GetCount() - 1);
    if (!shift)
        selStart = row;
    if (!multiSelect)
        return;

    const auto [from, to] = std::minmax(anchor, row);
    // Control alone flips one row. Control with Shift gives the rows between the anchor's mark and
    // marks the clicked one, leaving those outside alone: anchor 2 and row 6 change rows 3 to 6.
    if (control && !shift)
        items[size_t(row)]->selected = !items[size_t(row)]->selected;
    else if (control)
    {
        for (int32_t i = from + 1; i < to; i++)
            items[size_t(i)]->selected = items[size_t(anchor)]->selected;
        items[size_t(row)]->selected = true;
        // With both ends equal, a release without a move in between copies nothing; otherwise it
        // would overwrite the clicked row with the anchor's mark.
        selected = anchor;
    }
    else
        for (int32_t i = 0; i < GetCount(); i++)
            items[size_t(i)]->selected = shift ? i >= from && i <= to : i == row;
}

bool CDUIListBox::Release(const UiMessage& message, Point point)
{
    if (!dragging)
        return false;
    CaptureMouse(false);
    dragging = false;
    if (selected >= 0 && !items.empty())
    {
        // Rows can be removed while the button is down, so both ends are brought into range again.
        selected = std::min(selected, GetCount() - 1);
        selStart = std::clamp(selStart, 0, GetCount() - 1);
        const auto [from, to] = std::minmax(selStart, selected);
        if (multiSelect)
        {
            // The start row's mark spreads over the dragged range, so a drag begun by unmarking a
            // row with Control unmarks the others too. The loop leaves out both ends; the moving
            // one follows separately, as it may be the lower or the upper.
            const bool mark = items[size_t(selStart)]->selected;
            for (int32_t i = from + 1; i < to; i++)
                items[size_t(i)]->selected = mark;
            if (from != to)
                items[size_t(selected)]->selected = mark;
        }
    }
    // Let go outside, the drag keeps its result but raises no event.
    if (!selectionRect.Contains(point))
        return false;
    Raise(message.id == WM_RBUTTONUP ? EVENT_DUI_LISTBOX_RBUTTONDOWN : EVENT_DUI_LISTBOX_SELECTION);
    return true;
}
