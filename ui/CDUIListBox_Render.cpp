/*
 * Draws a list box: the rows in view, then the scroll bar, then the header. Render first brings
 * the selection into range and finds the cursor, and DrawRow then lays background, highlight,
 * cells and grid over one another. The cells share a few elements, so each cell sets up the
 * texture, format or colour it needs just before drawing. DrawRow, DrawGrid and DrawHeader each
 * step through the column widths themselves and must agree on the distance, a width plus twice the
 * cell inset. Tool tips are also chosen while drawing, so they follow the content under a resting
 * mouse.
 */
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIListBoxHeader.h"
#include "ui/RichText.h"

#include <algorithm>
#include <utility>

bool CDUIListBox::LooksSelected(int32_t row) const
{
    if (!multiSelect)
        return row == selected;
    const auto [from, to] = std::minmax(selStart, selected);
    // Shows during a drag what Release will write: with start 2 and end 5, rows 3 to 5 look like
    // row 2. The marks themselves are not touched yet.
    const bool inDrag = dragging && row >= from && row <= to && row != selStart;
    return items[size_t(inDrag ? std::clamp(selStart, 0, GetCount() - 1) : row)]->selected;
}

void CDUIListBox::Render(float elapsed, int32_t order)
{
    // The last element used by index must exist before any of them is touched.
    if (!visible || elements.size() <= size_t(kEvenRow))
        return;
    elements[kMouseOver].textureColor.states[DUI_STATE_NORMAL] = 0x9BFFFFFF;
    for (auto& element : elements)
    {
        element.textureColor.Blend(DUI_STATE_NORMAL, elapsed);
        element.fontColor.Blend(DUI_STATE_NORMAL, elapsed);
    }

    const CDUIDialogResourceManager* const manager = dialog->GetResourceManager();
    Point cursor = manager ? manager->GetCursorPos() : Point{ -1, -1 };
    // Brought into the dialog's coordinates, in which the cell rectangles are given.
    cursor = { cursor.x - dialog->GetX(), cursor.y - dialog->GetY() };
    // Rows may have been removed since the last frame; for an empty list this gives -1. It has to
    // happen before the rows ask whether they look selected.
    selected = std::min(selected, GetCount() - 1);
    const int32_t step = itemHeight + rowSpacing;
    // A row is drawn if it fits whole. In a text area 100 high with rows of 18 and a spacing of 2,
    // the bottoms lie at 18, 38, 58, 78 and 98, so five rows appear; the spacing after the last
    // need not fit.
    Rect rect = { textRect.left, textRect.top, textRect.right, textRect.top + itemHeight };
    if (itemHeight > 0 && step > 0)
        for (int32_t row = std::max(scrollBar.GetPosition(), 0); row < GetCount() && rect.bottom <= textRect.bottom;
             row++, rect.top += step, rect.bottom += step)
            DrawRow(row, rect, cursor, elapsed, order);

    if (scrollBarShown)
        scrollBar.Render(elapsed, order);
    DrawHeader(elapsed, order);
}

void CDUIListBox::DrawSelection(Rect rect, float elapsed, int32_t order)
{
    // The margin is added on both sides, so it shifts the frame and does not widen it.
    Rect frame = { selectionRect.left + margin, rect.top - 1, selectionRect.right + margin, rect.bottom };
    // Two linked lists look like one bar: an own frame from 10 to 110 and a linked one from 110 to
    // 210 give 10 to 210. The other list's edges are those it stored when it last drew a
    // highlight.
    if (linkedListBox && linkedListBox->highlightRight > linkedListBox->highlightLeft)
    {
        frame.left = std::min(frame.left, linkedListBox->highlightLeft);
        frame.right = std::max(frame.right, linkedListBox->highlightRight);
    }
    // A list that was given no skin gets the common one when a selection is first drawn.
    if (selectionSkin.pieces.empty())
    {
        elements[kSelection].textureRect = { 200, 197, 230, 227 };
        SetSelectionTexture(u"DUI/common/Common_dxutcontrols.tga");
    }
    // One skin serves all selected rows, so it is laid out anew for this frame right before
    // drawing.
    CDUIDialog::LayoutSkinParts(selectionSkin, DUI_SKIN_NINE, frame);
    dialog->DrawSkinParts(
        order, DUI_SKIN_NINE, selectionSkin, elapsed, elements[kRow].textureColor.states[DUI_STATE_NORMAL]);
    highlightLeft = frame.left;
    highlightRight = frame.right;
}

void CDUIListBox::DrawRow(int32_t row, Rect rect, Point cursor, float elapsed, int32_t order)
{
    // Goes by the row's number, not its place on screen, so the stripes move with the rows when
    // the list scrolls.
    if (drawBackgrounds && row % 2 == 0)
        dialog->DrawSprite(order, elements[kEvenRow], { x, rect.top, x + width, rect.bottom });
    if (LooksSelected(row))
    {
        if (highlightSelection)
            DrawSelection(rect, elapsed, order);
    }
    else if (row == mouseOverRow && highlightMouseOver && rect.Contains(cursor))
    {
        highlightLeft = selectionRect.left + margin;
        highlightRight = selectionRect.right + margin;
        // The hovered row dates from the last mouse message; the cursor test above keeps the
        // highlight from staying after the mouse has left.
        dialog->DrawSprite(order, elements[kMouseOver], { highlightLeft, rect.top, highlightRight, rect.bottom });
    }

    Rect cell = rect;
    for (int32_t column = 0; column < CDUIListBoxItem::kColumns; column++)
    {
        const int32_t columnSize = columnWidth[size_t(column)];
        // A hidden column takes up no room, not even its insets.
        if (columnSize < 1)
            continue;
        cell.left += cellInset;
        // With a left edge of 10, an inset of 2 and a width of 50, the cell spans 12 to 60 and the
        // next column starts at 64, just where DrawGrid puts its line.
        cell.right = cell.left - cellInset + columnSize;
        const auto& content = items[size_t(row)]->columns[size_t(column)];
        if (itemToolTips && cell.Contains(cursor))
            ShowCellToolTip(content);
        DrawCell(content, column, cell, order);
        cell.left = cell.right + 2 * cellInset;
    }
    if (showGrid)
        DrawGrid(rect);
}

void CDUIListBox::ShowCellToolTip(const CDUIListBoxItem::Column& cell)
{
    CDUIDialogResourceManager* const manager = dialog->GetResourceManager();
    if (!manager || manager->IsCoveredAt(manager->GetCursorPos(), *dialog)) // the tip belongs to what lies above
        return;
    // While another control has the focus, no new tip is shown. A cell without a long text clears
    // the tip only if this list owns it, so another control's tip stays.
    const CDUIControl* const focus = CDUIDialog::GetFocusControl();
    if (!cell.longText.empty() && (!focus || focus == this))
        manager->ShowToolTip(cell.longText.c_str(), this);
    else if (cell.longText.empty() && manager->GetToolTipOwner() == this)
        manager->ClearToolTip();
}

void CDUIListBox::DrawCell(const CDUIListBoxItem::Column& cell, int32_t column, Rect rect, int32_t order)
{
    if (cell.icon.texture != -1)
    {
        CDUIElement& icon = elements[kIcon];
        icon.texture = cell.icon.texture;
        icon.textureRect = cell.icon.part;
        // Centred in the height: a 16 high icon in a 20 high row sits 2 lower. The text then
        // begins at the icon's right edge.
        const int32_t top = rect.top + (rect.Height() - cell.icon.part.Height()) / 2;
        dialog->DrawSharedSprite(
            order, icon, { rect.left, top, rect.left + cell.icon.part.Width(), top + cell.icon.part.Height() });
        rect.left += cell.icon.part.Width();
    }
    if (cell.text.empty())
        return;
    // The bold element is made when first needed, and the reference to it is taken afterwards, so
    // it cannot be left pointing at an old place.
    if (cell.bold && elements[kBold].font == 0)
        MakeBoldElement();
    CDUIElement& element = elements[cell.bold ? kBold : kRow];
    // The column's format is lent to the shared element and taken back below. The colour needs no
    // such care, because each cell with text sets its own.
    const uint32_t format = std::exchange(element.textFormat, columnFormat[size_t(column)]);
    element.fontColor.SetCurrent(cell.color);
    if (cell.emoticons)
        DrawRichText(*dialog, element, elements[kIcon], cell.text, rect, 15, textEffect, order);
    else
        dialog->DrawText(cell.text, element, rect, &textEffect);
    element.textFormat = format;
}

void CDUIListBox::DrawGrid(Rect rect)
{
    int32_t left = rect.left;
    const auto line = [&](Point from, Point to)
    {
        const Point points[] = { from, to };
        dialog->DrawPolyLine(points, 2, gridColor);
    };
    // A line stands at the left of each column, and one more closes the last. A hidden column does
    // not move the edge, so its line falls on the next one.
    for (const int32_t columnSize : columnWidth)
    {
        line({ left, rect.top }, { left, rect.bottom });
        if (columnSize > 0)
            left += columnSize + 2 * cellInset;
    }
    line({ left, rect.top }, { left, rect.bottom });
    // Ends where the columns end, which need not be the row's right edge.
    line({ rect.left, rect.bottom }, { left, rect.bottom });
}

void CDUIListBox::DrawHeader(float elapsed, int32_t order)
{
    if (!header || !header->shown)
        return;
    if (drawBackgrounds)
        dialog->DrawSprite(order, elements[kHeader], { x, y, x + width, y + header->height });
    header->text.fontColor.Blend(DUI_STATE_NORMAL, elapsed);
    int32_t left = x - 1;
    for (size_t column = 0; column < columnWidth.size(); column++)
    {
        if (columnWidth[column] < 1)
            continue;
        // The first title is moved in by margin and border too; the later ones keep the distance
        // of the cells. With x 100, cell inset 2, margin 3, border 1 and width 50, the first spans
        // 105 to 155 and the second starts at 159.
        const int32_t inset = column == 0 ? cellInset + margin + border : 2 * cellInset;
        header->text.textFormat = header->formats[column];
        dialog->DrawText(header->titles[column], header->text,
            { left + inset, y, left + inset + columnWidth[column], y + header->height }, &textEffect);
        left += inset + columnWidth[column];
    }
}
