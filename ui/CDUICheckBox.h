// A square that is ticked or not, with a text to its right.
#pragma once

#include "ui/CDUIButton.h"

class CDUICheckBox : public CDUIButton
{
public:
    static constexpr int32_t kType = DUI_TYPE_CHECKBOX;
    explicit CDUICheckBox(CDUIDialog* dialog, int32_t type = DUI_TYPE_CHECKBOX);

    virtual void SetChecked(bool on, bool byUser = false);
    bool IsChecked() const { return checked; }

    void SetTextColor(Color color) override;
    void UpdateRects() override;
    bool ContainsPoint(int32_t x, int32_t y) const override;
    void Render(float elapsed, int32_t order) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    void OnHotkey() override;

protected:
    virtual void Toggle(); // the player clicked it

    bool checked = false;
    Rect boxRect;
    Rect textRect;
};
