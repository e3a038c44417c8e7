#include "ui/CDUISlider.h"

#include "ui/CDUIDialog.h"

#include <algorithm>

using namespace platform;

CDUISlider::CDUISlider(CDUIDialog* dialog) : CDUIControl(dialog, DUI_TYPE_SLIDER) {}

void CDUISlider::SetRange(int32_t newMin, int32_t newMax)
{
    min = newMin;
    max = std::max(newMin, newMax);
    SetValue(value);
    UpdateRects();
}

void CDUISlider::SetValue(int32_t newValue, bool byUser)
{
    newValue = std::clamp(newValue, min, max);
    if (newValue == value)
        return;
    value = newValue;
    UpdateRects();
    Raise(EVENT_DUI_SLIDER_VALUE_CHANGED, byUser);
}

int32_t CDUISlider::ValueFromPos(int32_t px) const
{
    const float valuePerPixel = float(max - min) / float(std::max(boundingBox.Width(), 1));
    return int32_t(valuePerPixel * float(px - boundingBox.left) + float(min) + 0.5f);
}

void CDUISlider::UpdateRects()
{
    CDUIControl::UpdateRects();
    buttonX = max > min ? int32_t(double(value - min) * boundingBox.Width() / (max - min)) : 0;
    const int32_t left = boundingBox.left - height / 2 + buttonX;
    button = { left, boundingBox.top, left + height, boundingBox.bottom };
}

bool CDUISlider::ContainsPoint(int32_t px, int32_t py) const
{
    return boundingBox.Contains({ px, py }) || button.Contains({ px, py });
}

bool CDUISlider::CanHaveFocus() const { return visible && enabled; }

bool CDUISlider::HandleKeyboard(const UiMessage& message)
{
    if (!enabled || !visible || message.id != WM_KEYDOWN)
        return false;
    const int32_t page = std::max((max - min) / 10, 10);
    switch (message.code)
    {
        case VK_HOME: SetValue(min, true); return true;
        case VK_END: SetValue(max, true); return true;
        case VK_PRIOR: SetValue(value + page, true); return true;
        case VK_NEXT: SetValue(value - page, true); return true;
        case VK_LEFT:
        case VK_DOWN: SetValue(value - 1, true); return true;
        case VK_RIGHT:
        case VK_UP: SetValue(value + 1, true); return true;
        default: return false;
    }
}

bool CDUISlider::HandleMouse(const UiMessage& message, Point point)
{
    if (!enabled || !visible)
        return false;
    if (ui::IsLeftPress(message))
    {
        const bool onButton = button.Contains(point);
        if (!onButton && !boundingBox.Contains(point))
            return false;
        pressed = true;
        dragOffset = onButton ? buttonX - point.x : -x; // from the point to the button, or to the track
        TakeFocus();
        if (onButton)
            CaptureMouse(true);
        else if (point.x == buttonX + x)
            return false;
        else
            SetValue(value + (point.x > buttonX + x ? 1 : -1), true);
        return true;
    }
    if (message.id == WM_LBUTTONUP && pressed)
    {
        pressed = false;
        CaptureMouse(false);
        Raise(EVENT_DUI_SLIDER_VALUE_CHANGED);
        return true;
    }
    if (message.id == WM_MOUSEMOVE && pressed)
    {
        SetValue(ValueFromPos(x + point.x + dragOffset), true);
        return true;
    }
    if (message.id == WM_MOUSEWHEEL && boundingBox.Contains(point)) // with the focus it is asked wherever the mouse is
    {
        SetValue(value - ui::WheelSteps(message), true);
        return true;
    }
    return false;
}

void CDUISlider::Render(float elapsed, int32_t order)
{
    if (elements.size() < 2)
        return;
    const int32_t state = !visible    ? DUI_STATE_HIDDEN
                          : !enabled  ? DUI_STATE_DISABLED
                          : pressed   ? DUI_STATE_PRESSED
                          : mouseOver ? DUI_STATE_MOUSEOVER
                          : hasFocus  ? DUI_STATE_FOCUS
                                      : DUI_STATE_NORMAL;
    const float rate = pressed ? 0.0f : 0.8f;
    const Rect places[] = { boundingBox, button };
    for (size_t i = 0; i < 2; i++)
    {
        if (i == 0 && IsSkinned())
        {
            DrawFace(0, state, elapsed, rate, boundingBox, order);
            continue;
        }
        elements[i].textureColor.Blend(state, elapsed, rate);
        dialog->DrawSprite(order, elements[i], places[i]);
    }
}
