/*
 * Turns a range of rows, a page size and a position into the rectangles of a scroll bar, and mouse
 * input back into a position. The setters end in Cap, which brings the position into range and
 * then lays out the thumb. Presses start a drag, a page jump or an arrow scroll. A held arrow is
 * repeated from Render, so it needs the control to be drawn regularly.
 */
#include "ui/CDUIScrollBar.h"

#include "platform/Window.h"
#include "ui/CDUIDialog.h"
#include "ui/UiHost.h"

#include <algorithm>

using namespace platform;

CDUIScrollBar::CDUIScrollBar(CDUIDialog* dialog) : CDUIControl(dialog, DUI_TYPE_SCROLLBAR)
{
    skinKind = DUI_SKIN_VERT3;
    if (dialog)
        dialog->BuildSkin(skinKind, skinPieces, 0, { 18, 86, 31, 95 }, {});
}

void CDUIScrollBar::SetTrackRange(int32_t newStart, int32_t newEnd)
{
    start = newStart;
    end = newEnd;
    Cap();
}

void CDUIScrollBar::SetTrackPos(int32_t newPosition)
{
    position = newPosition;
    Cap();
}

void CDUIScrollBar::SetPageSize(int32_t count)
{
    pageSize = count;
    Cap();
}

void CDUIScrollBar::Scroll(int32_t delta) { SetTrackPos(position + delta); }

// Positive steps move towards the start: at three lines per step, one step lowers the position by
// 3.
void CDUIScrollBar::ScrollByWheel(int32_t steps) { Scroll(-steps * LinesPerWheelStep()); }

void CDUIScrollBar::ShowItem(int32_t index)
{
    if (pageSize < 1)
        return;
    // Rows beyond the list count as the last one, and an empty list gives 0.
    index = std::clamp(index, 0, std::max(end - 1, 0));
    // Moves no further than needed. With position 5 and page size 4, rows 5 to 8 are in view; row
    // 9 makes the position 6, row 3 makes it 3.
    if (index < position)
        position = index;
    else if (index >= position + pageSize)
        position = index - pageSize + 1;
    UpdateThumb();
}

void CDUIScrollBar::SetOwner(CDUIControl* control)
{
    // Null is ignored, so an owner once set cannot be removed this way.
    if (control)
        owner = control;
}

void CDUIScrollBar::Cap()
{
    // When the whole range fits on a page the position is the start. Otherwise the last page ends
    // at the end: for 0 to 20 with page size 8, position 15 becomes 12.
    if (position < start || end - start <= pageSize)
        position = start;
    else if (position + pageSize > end)
        position = end - pageSize;
    UpdateThumb();
}

void CDUIScrollBar::UpdateRects()
{
    CDUIControl::UpdateRects();
    const Rect& box = boundingBox;
    // The arrow buttons are as high as the bar is wide, and the track is what remains between
    // them.
    upButton = { box.left, box.top, box.right, box.top + width };
    downButton = { box.left, box.bottom - width, box.right, box.bottom };
    track = { box.left, upButton.bottom, box.right, downButton.top };
    thumb.left = box.left;
    thumb.right = box.right;
    // Comes last because the thumb is measured from the new track.
    UpdateThumb();
}

void CDUIScrollBar::UpdateThumb()
{
    const int32_t hidden = end - start - pageSize;
    showThumb = hidden > 0 && end > start; // a list lower than its header has less than no rows
    thumb.top = thumb.bottom = track.top;
    if (showThumb)
    {
        // A track of 200 with 5 of 20 rows in view gives a thumb of 50, and never less than 9. At
        // position 6 of 15 hidden rows it starts 150 * 6 / 15 = 60 below the track's top. The test
        // of showThumb keeps both divisors above zero.
        const int32_t length = std::max(pageSize * track.Height() / (end - start), 9);
        thumb.top += (track.Height() - length) * (position - start) / hidden;
        thumb.bottom = thumb.top + length;
    }
    CDUIDialog::LayoutSkinParts(skinPieces, skinKind, thumb);
}

bool CDUIScrollBar::MsgProc(const UiMessage& message)
{
    if (message.id == WM_CAPTURECHANGED) // the button was released over somebody else
    {
        dragging = false;
        arrow = Arrow::None;
    }
    return false;
}

bool CDUIScrollBar::HandleMouse(const UiMessage& message, Point point)
{
    if (!visible)
        return false;
    // Remembered for RepeatArrow, which runs without a message of its own.
    lastMouse = point;
    if (ui::IsLeftPress(message))
        return Press(point);
    if (message.id == WM_LBUTTONUP)
    {
        dragging = false;
        arrow = Arrow::None;
        CaptureMouse(false);
        UpdateThumb();
        return boundingBox.Contains(point);
    }
    if (message.id != WM_MOUSEMOVE || !dragging)
        return false;

    const int32_t length = thumb.Height(), travel = track.Height() - length, hidden = end - start - pageSize;
    // The inner max keeps the upper bound from falling below the lower one when the track is
    // shorter than the thumb; std::clamp requires that.
    const int32_t top = std::clamp(point.y - dragOffset, track.top, std::max(track.bottom - length, track.top));
    // Reverses the thumb formula, and adding half a row's travel rounds to the nearest row. With
    // travel 150 and 15 hidden rows, 5 is added: 64 pixels down gives row 6, 66 gives row 7.
    if (hidden > 0 && travel > 0)
        position = start + (top - track.top + travel / (2 * hidden)) * hidden / travel;
    // Lays the thumb out from the row again, so it moves in whole rows and not with each pixel.
    Cap();
    return true;
}

bool CDUIScrollBar::Press(Point point)
{
    // The focus goes to the owner, not to the bar itself, so a list keeps the keyboard while it is
    // scrolled.
    if (owner && dialog && !hasFocus && !HasOptionFlag(OBJ_OPTION_FOCUS_OFF) && boundingBox.Contains(point))
        dialog->RequestFocus(owner);
    if (upButton.Contains(point) || downButton.Contains(point))
    {
        const bool up = upButton.Contains(point);
        CaptureMouse(true);
        // The first line is scrolled at once; the time taken below starts the wait for the
        // repeats.
        Scroll(up ? -1 : 1);
        arrow = up ? Arrow::UpClicked : Arrow::DownClicked;
        arrowTime = ui::Clock();
        return true;
    }
    if (thumb.Contains(point))
    {
        CaptureMouse(true);
        dragging = true;
        // The distance from the thumb's top to the mouse is held during the drag, so the thumb
        // does not jump when it is grabbed.
        dragOffset = point.y - thumb.top;
        return true;
    }
    if (!track.Contains(point))
        return false;
    CaptureMouse(true);
    // One row of the old page stays in view: a page size of 8 moves by 7.
    Scroll(point.y < thumb.top ? 1 - pageSize : pageSize - 1);
    return true;
}

// A held arrow waits a third of a second, then scrolls twenty lines a second.
void CDUIScrollBar::RepeatArrow()
{
    const bool up = arrow == Arrow::UpClicked || arrow == Arrow::UpHeld;
    // Off the button the repeat pauses but the arrow stays set, so it goes on when the mouse
    // returns.
    if (arrow == Arrow::None || !(up ? upButton : downButton).Contains(lastMouse))
        return;
    const bool held = arrow == Arrow::UpHeld || arrow == Arrow::DownHeld;
    const uint32_t now = ui::Clock();
    // Unsigned subtraction gives the right interval even when the clock wraps past its largest
    // value.
    if (now - arrowTime < (held ? 50u : 330u))
        return;
    arrow = up ? Arrow::UpHeld : Arrow::DownHeld;
    arrowTime = now;
    // One line at most for each drawn frame, so a low frame rate slows the scrolling.
    Scroll(up ? -1 : 1);
}

void CDUIScrollBar::Render(float elapsed, int32_t order)
{
    // Elements 0 to 2 are the track and the two buttons, and element 3 gives the thumb its colour.
    if (elements.size() < 4)
        return;
    RepeatArrow();
    // The first match wins: a bar with nothing to scroll looks disabled even under the mouse, and
    // the mouse comes before the focus.
    const int32_t state = !visible                 ? DUI_STATE_HIDDEN
                          : !enabled || !showThumb ? DUI_STATE_DISABLED
                          : mouseOver              ? DUI_STATE_MOUSEOVER
                          : hasFocus               ? DUI_STATE_FOCUS
                                                   : DUI_STATE_NORMAL;
    const Rect parts[] = { track, upButton, downButton };
    for (size_t i = 0; i < 3; i++)
    {
        elements[i].textureColor.Blend(state, elapsed, 0.8f);
        dialog->DrawSprite(order, elements[i], parts[i]);
    }
    if (showThumb)
        dialog->DrawSkinParts(order, skinKind, skinPieces, elapsed, elements[3].textureColor.states[size_t(state)]);
}
