/*
 * Keeps a ticked state, flips it on a click or hotkey and draws it as a square with a mark over
 * it. A click ends in Toggle, while the hotkey calls SetChecked directly, so an override of Toggle
 * sees clicks only. UpdateRects divides the bounding box into the square and the text, which
 * Render then uses.
 */
#include "ui/CDUICheckBox.h"

#include "ui/CDUIDialog.h"

using namespace platform;

CDUICheckBox::CDUICheckBox(CDUIDialog* dialog, int32_t type) : CDUIButton(dialog, type) {}

// Stores the value before raising, so a handler that asks IsChecked gets the new one. The change
// event comes even when the value stays the same.
void CDUICheckBox::SetChecked(bool on, bool byUser)
{
    checked = on;
    Raise(EVENT_DUI_CHECKBOX_CHANGED, byUser);
    if (byUser)
        Raise(EVENT_DUI_CHECKBOX_LBUTTONUP);
}

void CDUICheckBox::SetTextColor(Color color)
{
    if (elements.empty())
        return;
    elements[0].fontColor.states[DUI_STATE_NORMAL] = elements[0].fontColor.states[DUI_STATE_FOCUS] = color;
    elements[0].fontColor.SetCurrent(color);
}

void CDUICheckBox::UpdateRects()
{
    CDUIControl::UpdateRects();
    boxRect = textRect = boundingBox;
    // The square is as wide as the control is high, and the text begins a quarter further: height
    // 16 puts it 20 pixels from the left.
    boxRect.right = boxRect.left + height;
    textRect.left += 5 * boxRect.Width() / 4;
}

bool CDUICheckBox::ContainsPoint(int32_t px, int32_t py) const
{
    return boundingBox.Contains({ px, py }) || boxRect.Contains({ px, py });
}

void CDUICheckBox::OnHotkey()
{
    if (dialog && dialog->TakesKeyboardInput())
        dialog->RequestFocus(this);
    SetChecked(!checked, true);
}

bool CDUICheckBox::HandleMouse(const UiMessage& message, Point point)
{
    if (!enabled || !visible)
        return false;
    const bool inside = ContainsPoint(point.x, point.y);
    if (message.id == WM_MOUSEMOVE)
        ShowPlainToolTip(point);
    else if (ui::IsLeftPress(message) && inside)
    {
        pressed = true;
        CaptureMouse(true);
        TakeFocus();
        return true;
    }
    else if (message.id == WM_LBUTTONUP && pressed)
    {
        // A release outside ends the press and leaves the tick alone. Unlike the push button, the
        // box does not give the focus back here.
        pressed = false;
        CaptureMouse(false);
        if (inside)
            Toggle();
        return true;
    }
    return false;
}

void CDUICheckBox::Toggle() { SetChecked(!checked, true); }

void CDUICheckBox::Render(float elapsed, int32_t order)
{
    if (!visible || elements.empty())
        return;
    const int32_t state = !enabled    ? DUI_STATE_DISABLED
                          : pressed   ? DUI_STATE_PRESSED
                          : mouseOver ? DUI_STATE_MOUSEOVER
                          : hasFocus  ? DUI_STATE_FOCUS
                                      : DUI_STATE_NORMAL;
    const float rate = pressed ? 0.0f : 0.8f;
    DrawFace(0, state, elapsed, rate, boxRect, order);
    DrawLabel(text, 0, textRect);
    if (elements.size() > 1 && elements[1].texture != -1)
    {
        // The mark is drawn when unticked too, blending towards the hidden state.
        elements[1].textureColor.Blend(checked ? state : int32_t(DUI_STATE_HIDDEN), elapsed, rate);
        dialog->DrawSprite(order, elements[1], boxRect);
    }
}
