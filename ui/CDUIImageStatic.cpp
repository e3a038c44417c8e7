/*
 * Turns mouse and keyboard messages over a picture into events for the dialog and draws the
 * picture with its caption. A button press captures the mouse and sets that button's flag; the
 * matching release finds the flag, ends the capture and gives the focus back. Points and wheel
 * steps are stored before the event is raised, so a handler can read them from the control.
 */
#include "ui/CDUIImageStatic.h"

#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"

using namespace platform;

CDUIImageStatic::CDUIImageStatic(CDUIDialog* dialog) : CDUIControl(dialog, DUI_TYPE_IMAGESTATIC) {}

int32_t CDUIImageStatic::SetCaption(const char16_t* text)
{
    // Null leaves the old caption in place; longer texts are cut to 259 characters.
    if (!text)
        return 1;
    caption = std::u16string_view(text).substr(0, 259);
    return 0;
}

void CDUIImageStatic::SetToolTipText(const char16_t* text)
{
    // Null switches the tip off but keeps its text; an empty text also shows none.
    hasToolTip = text != nullptr;
    if (text)
        toolTip = std::u16string_view(text).substr(0, 1023);
}

bool CDUIImageStatic::CanHaveFocus() const { return visible && enabled; }

void CDUIImageStatic::OnMouseEnter()
{
    mouseOver = true;
    if (HasOptionFlag(OBJ_OPTION_MOUSEOVER_ON))
        Raise(EVENT_DUI_IMAGESTATIC_MOUSEOVER);
}

void CDUIImageStatic::OnMouseLeave()
{
    mouseOver = false;
    if (HasOptionFlag(OBJ_OPTION_MOUSEOVER_ON))
        Raise(EVENT_DUI_IMAGESTATIC_MOUSEOUT);
}

bool CDUIImageStatic::HandleKeyboard(const UiMessage& message)
{
    if (enabled && visible && !HasOptionFlag(OBJ_OPTION_MSG_OFF) && message.id == WM_KEYDOWN &&
        message.code == VK_RETURN)
        Raise(EVENT_DUI_IMAGESTATIC_RETURN);
    // False even after the event, so the key stays available to others.
    return false;
}

bool CDUIImageStatic::Press(bool& pressed, int32_t event)
{
    CaptureMouse(true);
    pressed = true;
    Raise(event);
    TakeFocus();
    return true;
}

bool CDUIImageStatic::Release(bool& pressed, int32_t event, bool inside)
{
    // A release whose press began elsewhere is not this control's and passes on.
    if (!pressed)
        return false;
    pressed = false;
    CaptureMouse(false);
    GiveBackFocus();
    // Releasing outside raises no event, but the message still counts as handled.
    if (inside)
        Raise(event);
    return true;
}

bool CDUIImageStatic::HandleMouse(const UiMessage& message, Point point)
{
    if (!enabled || !visible || HasOptionFlag(OBJ_OPTION_MSG_OFF))
        return false;
    const bool inside = boundingBox.Contains(point);
    // Releases come before the test for inside: with the mouse captured, the button may come up
    // anywhere, and the flag and capture must end there too.
    if (message.id == WM_LBUTTONUP)
        return Release(leftPressed, EVENT_DUI_IMAGESTATIC_LBUTTONUP, inside);
    if (message.id == WM_RBUTTONUP)
        return Release(rightPressed, EVENT_DUI_IMAGESTATIC_RBUTTONUP, inside);
    if (!inside)
        return false;
    switch (message.id)
    {
        case WM_MOUSEMOVE:
            if (hasToolTip && !toolTip.empty() && dialog->GetResourceManager())
                dialog->GetResourceManager()->ShowToolTip(toolTip.c_str(), this);
            Raise(EVENT_DUI_IMAGESTATIC_MOUSEMOVE);
            return true;
        case WM_LBUTTONDOWN: leftPress = point; return Press(leftPressed, EVENT_DUI_IMAGESTATIC_LBUTTONDOWN);
        // Sets the flag again, so that the release after a double click is reported. The stored
        // point stays that of the press before.
        case WM_LBUTTONDBLCLK: return Press(leftPressed, EVENT_DUI_IMAGESTATIC_LBUTTONDBLCLK);
        case WM_RBUTTONDOWN: rightPress = point; return Press(rightPressed, EVENT_DUI_IMAGESTATIC_RBUTTONDOWN);
        case WM_MOUSEWHEEL:
            // An attached control gets the wheel first; this one reports it only if that declines.
            if (userPointer && userPointer->HandleMouse(message, point))
                return true;
            wheelSteps = ui::WheelSteps(message);
            Raise(EVENT_DUI_IMAGESTATIC_MOUSEWHEEL);
            return true;
        default: return false;
    }
}

void CDUIImageStatic::Render(float elapsed, int32_t order)
{
    if (!visible || !drawn || !GetElement(imageIndex))
        return;
    DrawFace(imageIndex, enabled ? DUI_STATE_NORMAL : DUI_STATE_DISABLED, elapsed, 0.7f, boundingBox, order);
    DrawLabel(caption, imageIndex, boundingBox);
}
