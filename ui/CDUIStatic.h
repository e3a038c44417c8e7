// A line of text over an optional picture; the base of buttons and combo boxes.
#pragma once

#include "ui/CDUIControl.h"

class CDUIStatic : public CDUIControl
{
public:
    static constexpr int32_t kType = DUI_TYPE_STATIC;
    explicit CDUIStatic(CDUIDialog* dialog, int32_t type = DUI_TYPE_STATIC);

    int32_t SetText(const char16_t* text); // 1 and unchanged for null, else 0
    int32_t SetText(std::u16string_view text) { return SetText(std::u16string(text).c_str()); }
    const char16_t* GetText() const { return text.c_str(); }
    void ClearText() { text.clear(); }
    void SetTextAndFormat(const char16_t* text, uint32_t format);
    int32_t SetToolTipText(const char16_t* text); // null: none; 1 and unchanged above 1023 characters
    int32_t SetToolTipText(std::u16string_view text) { return SetToolTipText(std::u16string(text).c_str()); }
    void SetNormalTextColor(Color color);
    void SetTextColorFloat(float red, float green, float blue, float alpha);
    void Destroy(); // text and tool tip go

    void SetCaptionText(const char16_t* newText) override { SetText(newText); }
    void SetTipText(const char16_t* newText) override { SetToolTipText(newText); }
    void SetTextColor(Color color) override;
    void SetTextColorRGB(int32_t red, int32_t green, int32_t blue, int32_t alpha = -1) override;
    bool ContainsPoint(int32_t x, int32_t y) const override; // a text without a tool tip lets the mouse through
    bool HandleMouse(const UiMessage& message, Point point) override;
    void Render(float elapsed, int32_t order) override;

protected:
    std::u16string text;
    std::u16string toolTip;
    bool hasToolTip = false;
};
