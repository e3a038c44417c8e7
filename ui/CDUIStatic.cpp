#include "ui/CDUIStatic.h"

#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/UiHost.h"

#include <algorithm>

CDUIStatic::CDUIStatic(CDUIDialog* dialog, int32_t type) : CDUIControl(dialog, type) {}

int32_t CDUIStatic::SetText(const char16_t* newText)
{
    if (!newText)
        return 1;
    if (text != newText)
        text = newText;
    return 0;
}

void CDUIStatic::SetTextAndFormat(const char16_t* newText, uint32_t format)
{
    SetText(newText);
    if (!elements.empty())
        elements[0].textFormat = format;
}

int32_t CDUIStatic::SetToolTipText(const char16_t* newText)
{
    hasToolTip = newText != nullptr;
    if (!newText)
    {
        toolTip.clear();
        return 0;
    }
    const std::u16string_view view = newText;
    if (view.size() >= 1024)
        return 1;
    toolTip = view;
    return 0;
}

void CDUIStatic::SetTextColor(Color color)
{
    if (elements.empty())
        return;
    for (const int32_t state : { DUI_STATE_NORMAL, DUI_STATE_FOCUS, DUI_STATE_MOUSEOVER, DUI_STATE_PRESSED })
        elements[0].fontColor.states[size_t(state)] = color;
    elements[0].fontColor.SetCurrent(color);
}

void CDUIStatic::SetTextColorRGB(int32_t red, int32_t green, int32_t blue, int32_t alpha)
{
    if (!elements.empty())
        elements[0].fontColor.SetCurrent(ui::PackColor(alpha < 0 ? 255 : alpha, red, green, blue));
}

void CDUIStatic::SetNormalTextColor(Color color) { CDUIControl::SetTextColor(color); }

void CDUIStatic::SetTextColorFloat(float red, float green, float blue, float alpha)
{
    const auto byte = [](float value) { return int32_t(value * 255) & 0xFF; };
    if (!elements.empty())
        elements[0].fontColor.SetCurrent(ui::PackColor(byte(alpha), byte(red), byte(green), byte(blue)));
}

void CDUIStatic::Destroy()
{
    text.clear();
    toolTip.clear();
    hasToolTip = false;
}

bool CDUIStatic::ContainsPoint(int32_t px, int32_t py) const
{
    return !toolTip.empty() && CDUIControl::ContainsPoint(px, py);
}

bool CDUIStatic::HandleMouse(const UiMessage& message, Point point)
{
    if (message.id == platform::WM_MOUSEMOVE && ContainsPoint(point.x, point.y) && dialog->GetResourceManager())
        dialog->GetResourceManager()->ShowToolTip(toolTip.c_str(), this);
    return false;
}

void CDUIStatic::Render(float elapsed, int32_t order)
{
    if (!visible || elements.empty())
        return;
    DrawFace(0, enabled ? DUI_STATE_NORMAL : DUI_STATE_DISABLED, elapsed, 0.7f, boundingBox, order);
    DrawLabel(text, 0, boundingBox);
}
