/*
 * Turns focus, keyboard, input method and mouse messages into changes of the text, the caret and
 * the selection. Characters arrive as WM_CHAR in MsgProc, which also takes Backspace and the
 * control characters, while HandleKeyboard takes the keys that move the caret or delete forward.
 * The selection is the span between caret and anchor: a selecting move leaves anchor alone, and
 * equal values mean that nothing is chosen. A read-only box takes no typing, and its clicks go to
 * ClickLink instead of moving the caret.
 */
#include "platform/Window.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIEditBox.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <utility>

using namespace platform;

namespace
{
    // Characters that arrive with the control key, and the keys that type one.
    enum ControlCharacter : uint32_t
    {
        kSelectAll = 1,
        kCopy = 3,
        kBackspace = 8,
        kEnter = 13,
        kPaste = 22,
        kCut = 24,
        kFirstPlain = 32,
        // It lies above kFirstPlain, so MsgProc has to name it to keep it from being typed;
        // HandleControlCharacter then swallows it without an edit.
        kDeleteWord = 127,
        kFirstComposed = 0x1100, // the alphabets that keys can type end before
    };
}

void CDUIEditBox::OnFocusIn()
{
    CDUIControl::OnFocusIn();
    // DrawCaret counts its blinking from here, so the caret is visible at once when the box gets
    // the focus.
    blinkStart = ui::Clock();
    // The control's own place is relative to the dialog, so the dialog's is added to all four
    // edges.
    if (!IsReadOnly() && dialog->GetResourceManager())
        dialog->GetResourceManager()->StartTextInput(
            { dialog->GetX() + x, dialog->GetY() + y, dialog->GetX() + x + width, dialog->GetY() + y + height });
}

void CDUIEditBox::OnFocusOut()
{
    refusesMethod = false;
    CDUIControl::OnFocusOut();
    if (!IsReadOnly() && dialog->GetResourceManager())
        dialog->GetResourceManager()->StopTextInput();
}

// --- Typing ---

bool CDUIEditBox::MsgProc(const UiMessage& message)
{
    // This stands before the checks so that a drag ends even if the box was disabled in the
    // meantime.
    if (message.id == WM_CAPTURECHANGED)
        dragging = false;
    if (!dialog || !IsInputEnabled())
        return false;
    if (message.id == WM_KEYUP && message.code == VK_RETURN)
        return true;
    // Set while a composition with text runs over an editable box, cleared when it ends or becomes
    // empty. The message is not claimed here and leaves through the return of false below.
    if (message.id == WM_IME_COMPOSITION || message.id == WM_IME_ENDCOMPOSITION)
        refusesMethod = message.id == WM_IME_COMPOSITION && !message.text.empty() && !IsReadOnly();
    if (message.id != WM_CHAR)
        return false;
    // U+AC00 lies above 0x1100 and is swallowed without being typed, unless the box is of the IME
    // type and is neither for passwords nor for digits; U+00E9 goes on to TypeCharacter.
    if (message.code >= kFirstComposed && (GetType() != DUI_TYPE_IMEEDITBOX || (mode & (kPassword | kDigits))))
        return true; // only an input method types them
    if (message.code >= kFirstPlain && message.code != kDeleteWord)
        return TypeCharacter(char16_t(message.code));
    HandleControlCharacter(message.code);
    return true;
}

// The order of the checks matters: Enter comes before the read-only test and Backspace before the
// clipboard test, so kNoClipboard takes away select all, copy, cut and paste but neither of those
// two.
void CDUIEditBox::HandleControlCharacter(uint32_t character)
{
    if (character == kEnter)
    {
        if ((mode & kMultiLine) && !(mode & (kReadOnly | kPassword | kNoLineBreak)) && GetLineCount() < maxLines)
        {
            DeleteSelection();
            InsertText(u"\r\n", false);
        }
        // Raised whether or not a line break went in, so a single-line, full or read-only box
        // still reports Enter.
        Raise(EVENT_DUI_EDITBOX_STRING);
        return;
    }
    if (IsReadOnly())
        return;
    if (character == kBackspace)
    {
        if (caret != anchor)
            DeleteSelection();
        else if (caret > 0)
        {
            const int32_t end = caret;
            PlaceCaret(caret - 1, false);
            // The start is read back from caret and not taken as end - 1, so the removal follows
            // wherever PlaceCaret stopped.
            RemoveRange(caret, end);
        }
        else
            return;
        return Changed();
    }
    if (mode & kNoClipboard)
        return;
    switch (character)
    {
        case kSelectAll:
            anchor = 0;
            PlaceCaret(GetLength(), true);
            break;
        case kCopy: CopyToClipboard(); break;
        case kCut:
            if (mode & kPassword)
                break;
            CopyToClipboard();
            DeleteSelection();
            Changed();
            break;
        case kPaste:
            PasteFromClipboard();
            Changed();
            break;
        default: break;
    }
}

// The column is counted in characters, not in pixels, and is cut to the length of the row it
// reaches. Beyond the top or bottom row the clamp yields the same row, so the caret stays.
void CDUIEditBox::MoveVertically(int32_t step, bool select)
{
    const int32_t row = LineOf(caret), next = std::clamp(row + step, 0, GetLineCount() - 1);
    const int32_t column = caret - lines[size_t(row)].first;
    const Line& line = lines[size_t(next)];
    // Behind a row that was wrapped begins the one below: its last place lies before its last character.
    const int32_t size = int32_t(LineText(line).size());
    // The count of a row includes its line break and LineText does not, so equal sizes mean a
    // wrapped row. With first 10, count 5 and column 8 the caret goes to 14, because 15 already
    // belongs to the next row.
    const bool isWrapped = size == line.count && next + 1 < GetLineCount();
    PlaceCaret(line.first + std::min(column, size - isWrapped), select);
}

bool CDUIEditBox::HandleKeyboard(const UiMessage& message)
{
    if (!dialog || !IsInputEnabled() || IsReadOnly())
        return false;
    if (message.id == WM_KEYUP)
        return message.code == VK_UP || message.code == VK_DOWN;
    if (message.id != WM_KEYDOWN)
        return false;

    const bool many = mode & kMultiLine;
    // The row is looked up before the key is known, so lines must hold at least one row whenever a
    // key arrives.
    const Line& line = lines[size_t(LineOf(caret))];
    switch (message.code)
    {
        case VK_ESCAPE: return false;
        case VK_TAB:
            if (!tabEvent)
                return false;
            Raise(EVENT_DUI_EDITBOX_TAB);
            return true;
        case VK_HOME: PlaceCaret(many ? line.first : 0, message.shift); return true;
        case VK_END:
            PlaceCaret(many ? line.first + int32_t(LineText(line).size()) : GetLength(), message.shift);
            return true;
        case VK_LEFT:
            // At the start of the text this asks for place -1, so the bounds are PlaceCaret's to
            // keep.
            PlaceCaret(message.control ? buffer.GetPriorItemPos(caret) : caret - 1, message.shift);
            return true;
        case VK_RIGHT:
            PlaceCaret(message.control ? buffer.GetNextItemPos(caret) : caret + 1, message.shift);
            return true;
        case VK_UP:
        case VK_DOWN:
            if (many)
                MoveVertically(message.code == VK_UP ? -1 : 1, message.shift);
            return true;
        case VK_INSERT:
            if (message.control)
                CopyToClipboard();
            else if (message.shift)
            {
                PasteFromClipboard();
                Changed();
            }
            else
                insertMode = !insertMode;
            return false;
        case VK_DELETE:
            if (caret != anchor)
                DeleteSelection();
            else if (caret < GetLength())
            {
                const int32_t from = caret;
                PlaceCaret(caret + 1, false);
                // With the caret at 3 it has just moved to 4, and the range from 3 to 4 is the one
                // character that stood behind it.
                RemoveRange(from, caret);
            }
            else
                return true;
            Changed();
            return true;
        default: return true; // while the player types, the game sees no key
    }
}

// --- Mouse ---

bool CDUIEditBox::HandleMouse(const UiMessage& message, Point point)
{
    if (!dialog || !IsInputEnabled())
        return false;
    const bool inside = boundingBox.Contains(point);
    if (message.id == WM_MOUSEWHEEL)
    {
        if (!scrollNeeded || !inside)
            return false;
        scrollBar.ScrollByWheel(ui::WheelSteps(message));
        return true;
    }
    // The bar is asked first, so a press that it claims neither moves the caret nor starts a drag.
    if (scrollNeeded && scrollBar.HandleMouse(message, point))
        return true;
    if (HasOptionFlag(OBJ_OPTION_MOUSEWHEEL_ON))
        return false;

    switch (message.id)
    {
        case WM_MOUSEMOVE:
            if (dragging && !IsReadOnly())
                PlaceCaret(IndexAt(point), true);
            return false;
        case WM_LBUTTONDOWN:
            if (!inside)
                return false;
            TakeFocus();
            CaptureMouse(true);
            // A read-only box has taken focus and capture by now, but leaves the press unclaimed
            // and waits for the release to look for a link.
            if (IsReadOnly())
                return false;
            dragging = true;
            PlaceCaret(IndexAt(point), message.shift);
            return true;
        case WM_LBUTTONDBLCLK:
            if (!inside)
                return false;
            TakeFocus();
            // The release that ends a double click would otherwise raise the single-click event as
            // well.
            swallowRelease = true;
            if (IsReadOnly())
                return ClickLink(point, EVENT_DUI_EDITBOX_RECTDBCLICK);
            // The search backwards starts one place further on, so that a word is found even from
            // its first character: in "ab cd" a click on c gives 3, and the search begins at 4.
            anchor = buffer.GetPriorItemPos(std::min(IndexAt(point) + 1, GetLength()));
            PlaceCaret(buffer.GetNextItemPos(anchor), true);
            return true;
        case WM_LBUTTONUP:
            // Capture is let go ahead of the early returns below, so none of them can keep it.
            CaptureMouse(false);
            if (std::exchange(swallowRelease, false))
                return true;
            if (IsReadOnly())
                return inside && ClickLink(point, EVENT_DUI_EDITBOX_RECTLCLICK);
            return std::exchange(dragging, false);
        case WM_RBUTTONUP:
            if (!inside)
                return false;
            TakeFocus();
            return IsReadOnly() && ClickLink(point, EVENT_DUI_EDITBOX_RECTRCLICK);
        default: return false;
    }
}
