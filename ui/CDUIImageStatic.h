// A picture: icons, portraits, item slots, backgrounds. It reports presses, releases, moves and the wheel.
#pragma once

#include "ui/CDUIControl.h"

// Handlers of its events read the details back through GetLeftPress, GetRightPress and
// GetWheelSteps, which keep the last values until the next press or wheel message.
class CDUIImageStatic : public CDUIControl
{
public:
    static constexpr int32_t kType = DUI_TYPE_IMAGESTATIC;
    explicit CDUIImageStatic(CDUIDialog* dialog);

    int32_t SetCaption(const char16_t* text); // 1 for null
    // Passes through the pointer form, so the text ends at its first null character.
    int32_t SetCaption(const std::u16string& text) { return SetCaption(text.c_str()); }
    void SetToolTipText(const char16_t* text);
    void SetToolTipText(std::u16string_view text) { SetToolTipText(std::u16string(text).c_str()); }
    // Not checked here: Render looks the element up and draws nothing if there is none.
    void SetImageIndex(int32_t element) { imageIndex = element; } // negative draws nothing
    // Unlike hiding the control, this stops only the drawing; mouse and keys still work.
    void SetDrawn(bool on) { drawn = on; }
    Point GetLeftPress() const { return leftPress; }
    Point GetRightPress() const { return rightPress; }
    int32_t GetWheelSteps() const { return wheelSteps; }

    void SetCaptionText(const char16_t* newText) override { SetCaption(newText); }
    void SetTipText(const char16_t* newText) override { SetToolTipText(newText); }
    void Render(float elapsed, int32_t order) override;
    bool HandleKeyboard(const UiMessage& message) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    bool CanHaveFocus() const override;
    void OnMouseEnter() override;
    void OnMouseLeave() override;

private:
    // The flag passed in is leftPressed or rightPressed, so both buttons share the code and can be
    // held independently.
    bool Press(bool& pressed, int32_t event);
    bool Release(bool& pressed, int32_t event, bool inside);

    std::u16string caption;
    std::u16string toolTip;
    bool hasToolTip = false;
    bool drawn = true;
    bool leftPressed = false, rightPressed = false;
    Point leftPress, rightPress;
    int32_t wheelSteps = 0;
};
