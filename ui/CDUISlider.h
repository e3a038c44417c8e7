// A value between two ends, set by dragging a button along a line.
#pragma once

#include "ui/CDUIControl.h"

class CDUISlider : public CDUIControl
{
public:
    static constexpr int32_t kType = DUI_TYPE_SLIDER;
    explicit CDUISlider(CDUIDialog* dialog);

    void SetRange(int32_t min, int32_t max);
    void SetValue(int32_t value, bool byUser = false);
    int32_t GetValue() const { return value; }

    void UpdateRects() override;
    bool ContainsPoint(int32_t x, int32_t y) const override;
    bool HandleKeyboard(const UiMessage& message) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    bool CanHaveFocus() const override;
    void Render(float elapsed, int32_t order) override;

private:
    int32_t ValueFromPos(int32_t x) const;

    int32_t value = 50, min = 0, max = 100;
    int32_t dragOffset = 0;
    int32_t buttonX = 0; // offset of the button
    Rect button;
    bool pressed = false;
};
