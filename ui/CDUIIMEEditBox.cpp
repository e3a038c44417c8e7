/*
 * Adds input method composition to the plain edit box. MsgProc keeps the unfinished text in
 * composition and lets the base type the finished letters; a control key, a left press or the loss
 * of focus types the unfinished text at once through CommitComposition. Two variables are shared
 * by all boxes: composing chooses the mark that Render draws, and taken holds letters already
 * typed that the method may still send.
 */
#include "ui/CDUIIMEEditBox.h"

#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"

#include <utility>

using namespace platform;

namespace
{
    constexpr int32_t kIndicatorWidth = 19, kIndicatorHeight = 20, kIndicatorElement = 9;
    constexpr Color kIndicatorColor = 0xFFE3E3E3;

    bool composing;       // one input method for the whole program
    std::u16string taken; // by a key that came before the method's own result, which repeats it
}

CDUIIMEEditBox::CDUIIMEEditBox(CDUIDialog* dialog) : CDUIEditBox(dialog, DUI_TYPE_IMEEDITBOX) {}

void CDUIIMEEditBox::CommitComposition()
{
    // What was composed so far is typed; the method starts anew.
    const std::u16string typed = std::exchange(composition, {}).text;
    // The composition is emptied before this loop, so no letter is typed while the old text still
    // stands in it.
    for (const char16_t character : typed)
        TypeCharacter(character);
    composing = false;
    if (typed.empty() || !dialog->GetResourceManager())
        return;
    // Stopping and starting again makes the method drop what it had composed. The rectangle is the
    // box in screen terms: the dialog's corner plus the box's own place.
    dialog->GetResourceManager()->StopTextInput();
    if (hasFocus) // typing goes on
        dialog->GetResourceManager()->StartTextInput(
            { dialog->GetX() + x, dialog->GetY() + y, dialog->GetX() + x + width, dialog->GetY() + y + height });
}

bool CDUIIMEEditBox::HandleImeSystemMessage(const UiMessage& message)
{
    // Only notes the start; MsgProc or CommitComposition clears the flag again.
    if (message.id != WM_IME_STARTCOMPOSITION)
        return false;
    composing = true;
    return true;
}

void CDUIIMEEditBox::SetIndicator(bool on)
{
    indicatorOn = on;
    UpdateRects();
}

void CDUIIMEEditBox::OnFocusIn()
{
    composition = {};
    CDUIEditBox::OnFocusIn();
    Raise(EVENT_DUI_IMEEDITBOX_FOCUS_IN);
}

void CDUIIMEEditBox::OnFocusOut()
{
    // Before the base handles the loss of focus, so that unfinished letters are in the text when
    // the event is raised.
    CommitComposition();
    CDUIEditBox::OnFocusOut();
    Raise(EVENT_DUI_IMEEDITBOX_FOCUS_OUT);
}

bool CDUIIMEEditBox::MsgProc(const UiMessage& message)
{
    constexpr uint32_t kFirstLetter = 0x20;
    // Read-only boxes and those for passwords or digits take no composition; the base gets their
    // messages unchanged.
    if (!IsInputEnabled() || IsReadOnly() || (GetMode() & (kPassword | kDigits)))
        return CDUIEditBox::MsgProc(message);
    switch (message.id)
    {
        case WM_IME_COMPOSITION:
            // Only the first update replaces the selection; later ones merely change the
            // composition.
            if (composition.text.empty())
                DeleteSelection();
            composition = { message.text, message.caret };
            taken.clear();
            return true;
        case WM_IME_ENDCOMPOSITION:
            composition = {};
            composing = false;
            return true;
        case WM_CHAR:
            if (message.code < kFirstLetter && !composition.text.empty())
            {
                // Copied first, since CommitComposition empties the composition. Example: with
                // "ab" composed, Enter types "ab" and then goes to the base; if the method now
                // sends 'a' and 'b', each matches the front of taken and is swallowed, not typed
                // twice.
                const std::u16string typed = composition.text;
                CommitComposition();
                taken = typed;
            }
            else if (!taken.empty() && taken.front() == message.code)
            {
                taken.erase(0, 1);
                return true;
            }
            else
                taken.clear(); // the method repeats nothing: later letters are typed ones
            composition = {};  // the result replaces it
            break;
        default: break;
    }
    return CDUIEditBox::MsgProc(message);
}

bool CDUIIMEEditBox::HandleMouse(const UiMessage& message, Point point)
{
    // Committed before the base sees the press, so the letters go in where the caret stood.
    if (ui::IsLeftPress(message) && IsInputEnabled() && !composition.text.empty())
        CommitComposition();
    return CDUIEditBox::HandleMouse(message, point);
}

void CDUIIMEEditBox::UpdateRects()
{
    // The text leaves room for the mark at the right end.
    const int32_t whole = width;
    // The base lays out a narrower box: a width of 200 becomes 181. Afterwards width and the right
    // edge are restored, so the strip of the mark still belongs to the box.
    if (indicatorOn)
        width -= kIndicatorWidth;
    CDUIEditBox::UpdateRects();
    width = whole;
    boundingBox.right = x + width;
}

void CDUIIMEEditBox::Render(float elapsed, int32_t order)
{
    CDUIEditBox::Render(elapsed, order);
    // The mark needs its own element, so a box with fewer than ten elements draws none.
    if (!visible || !indicatorOn || !hasFocus || elements.size() <= size_t(kIndicatorElement))
        return;
    const Rect place = { boundingBox.right - kIndicatorWidth, boundingBox.top, boundingBox.right,
        boundingBox.top + kIndicatorHeight };
    CDUIElement& element = elements[kIndicatorElement];
    element.textFormat = DT_CENTER | DT_VCENTER | DT_SINGLELINE;
    element.fontColor.SetCurrent(kIndicatorColor);
    dialog->DrawText(composing ? LanguageMark() : u"En", element, place);
}
