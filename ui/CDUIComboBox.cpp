/*
 * Keeps a list of items, shows the selected one on a face and lets the user pick another from a
 * list that drops open. Two indexes drive it: selected is the choice, focused the highlighted row,
 * and they part only while the mouse moves over the open list. Changes of items or sizes go
 * through UpdateRects, which lays out the list and sets up the inner scroll bar; drawing and hit
 * tests then read those rectangles and the bar's position. Render draws just the face, so
 * RenderOnTop has to be called as well for the open list to appear.
 */
#include "ui/CDUIComboBox.h"

#include "ui/CDUIDialog.h"

#include <algorithm>

using namespace platform;

// Without a dialog the two skins stay empty. With one, both are cut from texture slot 0 as 9 by 9
// pixel squares, with an empty target: UpdateRects places the list skin, DrawList the highlight.
CDUIComboBox::CDUIComboBox(CDUIDialog* dialog) : CDUIButton(dialog, DUI_TYPE_COMBOBOX), scrollBar(dialog)
{
    scrollBar.SetOwner(this);
    scrollBar.SetVisible(false);
    if (!dialog)
        return;
    dialog->BuildSkin(DUI_SKIN_NINE, listSkin, 0, { 35, 113, 44, 122 }, {});
    dialog->BuildSkin(DUI_SKIN_NINE, selectionSkin, 0, { 45, 113, 54, 122 }, {});
}

// --- Items ---

int32_t CDUIComboBox::AddItem(const CDUIComboBoxItem& item)
{
    // A copy is stored and cut, so a text of 130 characters keeps its first 127 and the caller's
    // item is untouched. Growing the vector can move the items, so pointers from GetItem do not
    // outlive this call.
    items.push_back(item);
    items.back().text.resize(std::min<size_t>(items.back().text.size(), 127));
    scrollBar.SetTrackRange(0, GetCount());
    UpdateRects();
    // The first item is selected at once, with an event marked as not coming from the user. Later
    // items leave the selection alone.
    if (GetCount() == 1)
    {
        SetSelectedIndex(0);
        Raise(EVENT_DUI_COMBOBOX_SELECTION_CHANGED, false);
    }
    return GetCount();
}

// A null text adds nothing and gives -1, which cannot be mistaken for a count.
int32_t CDUIComboBox::AddTextItem(const char16_t* newText, int64_t data)
{
    return newText ? AddItem({ .text = newText, .data = data }) : -1;
}

void CDUIComboBox::RemoveAllItems()
{
    items.clear();
    scrollBar.SetTrackRange(0, 1);
    // Works on the emptied list because -1 is still below a count of 0. It clears the face text
    // too, and no event is raised.
    SetSelectedIndex(-1);
    UpdateRects();
}

CDUIComboBoxItem* CDUIComboBox::GetItem(int32_t index)
{
    return index >= 0 && index < GetCount() ? &items[size_t(index)] : nullptr;
}

const char16_t* CDUIComboBox::GetItemText(int32_t index) const
{
    // The cast only lets the const method share GetItem's range check; nothing is changed through
    // it.
    const CDUIComboBoxItem* const item = const_cast<CDUIComboBox*>(this)->GetItem(index);
    return item ? item->text.c_str() : nullptr;
}

// Compares whole texts, case included, from start on; a negative start means 0 and a null text
// finds nothing. Items cut to 127 characters when added do not match their longer original.
int32_t CDUIComboBox::FindItem(const char16_t* wanted, int32_t start) const
{
    for (int32_t i = std::max(start, 0); wanted && i < GetCount(); i++)
        if (items[size_t(i)].text == wanted)
            return i;
    return -1;
}

int32_t CDUIComboBox::FindItemOf(int64_t data) const
{
    const auto found = std::ranges::find(items, data, &CDUIComboBoxItem::data);
    return found == items.end() ? -1 : int32_t(found - items.begin());
}

// --- Selection ---

void CDUIComboBox::SetSelectedIndex(int32_t index)
{
    // An index past the end changes nothing, while any negative one clears the selection. With 3
    // items, 3 is ignored and -5 becomes -1.
    if (index >= GetCount())
        return;
    selected = focused = std::max(index, -1);
    // The face shows a copy, so changing an item's text through GetItem is not seen until it is
    // selected again.
    text = selected < 0 ? u"" : items[size_t(selected)].text;
}

bool CDUIComboBox::SelectItem(int32_t index)
{
    if (!GetItem(index))
        return false;
    Choose(index);
    return true;
}

bool CDUIComboBox::SelectItemByText(const char16_t* wanted)
{
    const int32_t index = FindItem(wanted);
    if (index < 0)
        return false;
    SetSelectedIndex(index);
    Raise(EVENT_DUI_COMBOBOX_SELECTION_CHANGED, false);
    return true;
}

// The event comes after the change, so a handler already reads the new index and text.
void CDUIComboBox::Choose(int32_t index)
{
    SetSelectedIndex(index);
    Raise(EVENT_DUI_COMBOBOX_SELECTION_CHANGED);
}

void CDUIComboBox::Close()
{
    opened = false;
    GiveBackFocus();
}

// --- Look ---

void CDUIComboBox::SetDisabledTextColor(Color color)
{
    if (elements.empty())
        return;
    elements[kFace].fontColor.states[DUI_STATE_DISABLED] = color;
    elements[kFace].fontColor.SetCurrent(color);
}

// The qualified call goes past the override below, which sets only the normal state of the face
// and list elements.
void CDUIComboBox::SetAllTextColors(Color color) { CDUIStatic::SetTextColor(color); }

void CDUIComboBox::SetTextColor(Color color)
{
    // Rows take their colour from their items in DrawList, so what shows of this is the face.
    for (const int32_t index : { kFace, kList })
        if (CDUIElement* const element = GetElement(index))
        {
            element->fontColor.states[DUI_STATE_NORMAL] = color;
            element->fontColor.SetCurrent(color);
        }
}

void CDUIComboBox::SetTextPrintOption(uint32_t format)
{
    for (auto& element : elements)
        element.textFormat = format;
}

void CDUIComboBox::SetItemHeight(int32_t pixels)
{
    // At least 1, because UpdateRects and RowAt divide by it.
    itemHeight = std::max(pixels, 1);
    UpdateRects();
}

void CDUIComboBox::SetDropHeight(int32_t pixels)
{
    dropHeight = pixels;
    UpdateRects();
}

void CDUIComboBox::SetArrow(const char16_t* path, Size part)
{
    // The arrow element must exist already, since the next line indexes it without a check.
    SetElementTexture(path, kArrow);
    elements[kArrow].textureRect = { 0, 0, part.width, part.height };
}

void CDUIComboBox::SetDropOffset(int32_t newX, int32_t newY)
{
    dropOffset = { newX, newY };
    UpdateRects();
}

// The scroll bar is a member, not a control the dialog was given separately, so it is initialised
// from here. Needs a dialog.
int32_t CDUIComboBox::OnInit() { return dialog->InitControl(&scrollBar) ? 0 : -1; }

void CDUIComboBox::UpdateRects()
{
    CDUIControl::UpdateRects();
    const Rect& face = boundingBox;
    arrowRect = { face.right - 17, face.top, face.right - 1, face.top + 18 };

    // With 10 items of 14 pixels and a drop height of 100, the rows need 140, so the bar shows.
    // The list is cut to whole rows: 100 - 100 % 14 = 98, plus 4 for the edges. The text area is
    // 98 high again, which makes a page of 7 rows. With 5 items it is simply 70 high and has no
    // bar.
    const int32_t rows = itemHeight * GetCount();
    scrollShown = rows >= dropHeight;
    dropRect.left = face.left + dropOffset.x - 4;
    dropRect.right = face.right + dropOffset.x - 2;
    // The list starts a little above the face's bottom edge: for a height of 20 and no offset, 18
    // + 4 = 22 pixels below its top.
    dropRect.top = face.top + int32_t(0.9 * height) + dropOffset.y + 4;
    dropRect.bottom = dropRect.top + (scrollShown ? dropHeight - dropHeight % itemHeight : rows) + 4;
    listTextRect = { dropRect.left + 4, dropRect.top + 2, dropRect.right - 4, dropRect.bottom - 2 };

    scrollBar.SetVisible(scrollShown);
    scrollBar.SetLocationAndSize(
        dropRect.right - scrollBarWidth - 2, dropRect.top, scrollBarWidth, dropRect.Height() - 2);
    scrollBar.SetPageSize(listTextRect.Height() / itemHeight);
    scrollBar.ShowItem(selected);
    CDUIDialog::LayoutSkinParts(listSkin, DUI_SKIN_NINE, dropRect);
}

Rect CDUIComboBox::RowRect(int32_t index) const
{
    // Rows are placed relative to the scroll position; RowAt is the reverse and must use the same
    // arithmetic.
    const int32_t top = listTextRect.top + (index - scrollBar.GetPosition()) * itemHeight;
    return { listTextRect.left, top, listTextRect.right, top + itemHeight };
}

int32_t CDUIComboBox::RowAt(Point point) const
{
    if (!listTextRect.Contains(point))
        return -1;
    // With position 3, rows of 14 and a point 30 pixels down, this gives 3 + 2 = 5. Space below
    // the last item counts as no row.
    const int32_t index = scrollBar.GetPosition() + (point.y - listTextRect.top) / itemHeight;
    return index < GetCount() ? index : -1;
}

// --- Input ---

bool CDUIComboBox::ContainsPoint(int32_t px, int32_t py) const
{
    return boundingBox.Contains({ px, py }) || (opened && dropRect.Contains({ px, py }));
}

void CDUIComboBox::OnFocusOut()
{
    CDUIControl::OnFocusOut();
    // Closes directly and not through Close, which would try to give back a focus that is already
    // going. No event is raised.
    opened = false;
}

void CDUIComboBox::OnHotkey()
{
    // A selection of 0 or more also means the list is not empty, so the remainder below never
    // divides by zero. With 3 items, index 2 goes on to 0.
    if (opened || selected < 0)
        return;
    if (dialog->TakesKeyboardInput())
        dialog->RequestFocus(this);
    Choose((selected + 1) % GetCount());
}

bool CDUIComboBox::HandleKeyboard(const UiMessage& message)
{
    if (!enabled || !visible || message.id != WM_KEYDOWN)
        return false;
    const auto move = [&](int32_t step)
    {
        // At either end the key is still taken, but nothing moves. While the list is open a step
        // changes the selection silently; the event follows when Enter, F4 or a press outside
        // closes it.
        const int32_t next = focused + step;
        if (next < 0 || next >= GetCount())
            return true;
        SetSelectedIndex(next);
        scrollBar.ShowItem(next);
        if (!opened)
            Raise(EVENT_DUI_COMBOBOX_SELECTION_CHANGED);
        return true;
    };
    switch (message.code)
    {
        case VK_RETURN:
            // A closed box leaves Enter to others. In an open one the mouse may have moved the
            // highlight off the selection, and then that row is chosen; otherwise the event alone
            // reports earlier arrow steps.
            if (!opened)
                return false;
            if (focused != selected)
                Choose(focused);
            else
                Raise(EVENT_DUI_COMBOBOX_SELECTION_CHANGED);
            Close();
            return true;
        // This is F4. Repeats of a held key are swallowed, or the list would flicker open and
        // shut.
        case VK_F1 + 3:
            if (message.repeated)
                return true;
            if (!opened)
                opened = true;
            else
            {
                Close();
                Raise(EVENT_DUI_COMBOBOX_SELECTION_CHANGED);
            }
            return true;
        case VK_LEFT:
        case VK_UP: return move(-1);
        case VK_RIGHT:
        case VK_DOWN: return move(1);
        default: return false;
    }
}

bool CDUIComboBox::HandleMouse(const UiMessage& message, Point point)
{
    if (!enabled || !visible)
        return false;
    // The bar goes first because it lies over the right end of the text area, where RowAt would
    // find a row.
    if (opened && scrollShown && scrollBar.HandleMouse(message, point))
        return true;

    const bool onFace = boundingBox.Contains(point);
    if (message.id == WM_MOUSEMOVE)
    {
        if (onFace)
            ShowPlainToolTip(point);
        // Moving off the rows keeps the last highlight. The move is claimed only over the open
        // box, so that controls under the list do not react to it.
        if (const int32_t row = opened ? RowAt(point) : -1; row >= 0)
            focused = row;
        return opened && ContainsPoint(point.x, point.y);
    }
    if (ui::IsLeftPress(message))
        return onFace ? PressFace() : PressOutside(point);
    if (message.id == WM_LBUTTONUP && pressed)
    {
        pressed = false;
        CaptureMouse(false);
        return onFace;
    }
    if (message.id == WM_MOUSEWHEEL && ContainsPoint(point.x, point.y)) // with the focus it hears of every turn
    {
        const int32_t steps = ui::WheelSteps(message);
        // An open list scrolls by all steps and keeps its selection. A closed one moves by a
        // single item per message, upwards for positive steps, and stays put at the ends because
        // GetItem gives null there.
        if (opened)
            scrollBar.ScrollByWheel(steps);
        else if (const int32_t next = focused + (steps > 0 ? -1 : 1); GetItem(next))
            Choose(next);
        return true;
    }
    return false;
}

bool CDUIComboBox::PressFace()
{
    pressed = true;
    // With the mouse captured, the release arrives even when it happens off the face.
    CaptureMouse(true);
    if (!hasFocus)
    {
        TakeFocus();
        // The focus can be refused, for instance by OBJ_OPTION_FOCUS_OFF. The press is then used
        // up, but the list stays as it was.
        if (!hasFocus)
            return true;
    }
    if (opened)
        Close();
    else
    {
        opened = true;
        // Drops a highlight left over from an earlier opening.
        focused = selected;
        if (openEvent)
            Raise(EVENT_DUI_COMBOBOX_OPENED);
    }
    return true;
}

bool CDUIComboBox::PressOutside(Point point)
{
    if (opened && dropRect.Contains(point))
    {
        // A press on the list's edge is taken but leaves it open. On a row, the list closes before
        // the event, so a handler finds it shut.
        if (const int32_t row = RowAt(point); row >= 0)
        {
            Close();
            Choose(row);
        }
        return true;
    }
    pressed = false;
    // The event is raised even without a new choice, as arrow keys may have changed the selection
    // silently. Returning false lets the press go on to whatever lies there.
    if (opened)
    {
        focused = selected;
        Close();
        Raise(EVENT_DUI_COMBOBOX_SELECTION_CHANGED);
    }
    return false;
}

// --- Drawing ---

void CDUIComboBox::RenderOnTop(float elapsed)
{
    // All four elements must exist, since DrawList indexes up to kFocusedRow.
    if (visible && drawn && opened && elements.size() > size_t(kFocusedRow))
        DrawList(elapsed, 0);
}

void CDUIComboBox::DrawList(float elapsed, int32_t order)
{
    dialog->DrawSkinParts(order, DUI_SKIN_NINE, listSkin, elapsed, 0xFFFFFFFF);
    // Only whole visible rows are drawn: position 3 with a page of 7 and 10 items gives rows 3 to
    // 9.
    const int32_t last = std::min(GetCount(), scrollBar.GetPosition() + scrollBar.GetPageSize());
    for (int32_t i = std::max(scrollBar.GetPosition(), 0); i < last; i++)
    {
        const Rect row = RowRect(i);
        if (i == focused)
        {
            const int32_t bar = scrollShown ? scrollBarWidth : 0;
            CDUIDialog::LayoutSkinParts(
                selectionSkin, DUI_SKIN_NINE, { dropRect.left + 2, row.top - 1, dropRect.right - 2 - bar, row.bottom });
            dialog->DrawSkinParts(order, DUI_SKIN_NINE, selectionSkin, elapsed, 0xFFFFFFFF);
        }
        CDUIElement& element = elements[i == focused ? kFocusedRow : kList];
        // All rows share two elements, so the item's colour has to be set right before each text
        // is drawn.
        element.fontColor.SetCurrent(items[size_t(i)].color);
        dialog->DrawText(items[size_t(i)].text, element, row, &textEffect);
    }
    if (scrollShown)
        scrollBar.Render(elapsed, order);
}

void CDUIComboBox::Render(float elapsed, int32_t order)
{
    if (!visible || !drawn || elements.size() <= size_t(kFocusedRow))
        return;
    struct Look
    {
        int32_t state;
        Point shift;
    };
    // The first match wins: a disabled box ignores a press, and a press hides hovering. The shift
    // moves only the arrow.
    const Look look = !enabled    ? Look{ DUI_STATE_DISABLED, {} }
                      : pressed   ? Look{ DUI_STATE_PRESSED, { 1, 2 } }
                      : mouseOver ? Look{ DUI_STATE_MOUSEOVER, { -1, -2 } }
                      : hasFocus  ? Look{ DUI_STATE_FOCUS, {} }
                                  : Look{ DUI_STATE_NORMAL, {} };
    const float rate = pressed ? 0.0f : 0.8f;
    const Point shift = noPressShift ? Point() : look.shift;

    const int32_t faceState = opened ? int32_t(DUI_STATE_PRESSED) : look.state;
    // DrawFace returns before blending the font colour when the face is skinned or has no texture,
    // so it is done here for the label.
    elements[kFace].fontColor.Blend(faceState, elapsed, rate);
    DrawFace(kFace, faceState, elapsed, rate, boundingBox, order);
    elements[kArrow].textureColor.Blend(look.state, elapsed, rate);
    dialog->DrawSprite(order, elements[kArrow],
        { arrowRect.left + shift.x, arrowRect.top + shift.y, arrowRect.right + shift.x, arrowRect.bottom + shift.y });
    DrawLabel(text, kFace, { boundingBox.left + 4, boundingBox.top, arrowRect.left, boundingBox.bottom });
}
