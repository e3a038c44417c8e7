// The push button. Its picture holds four looks side by side: normal, pressed, under the mouse, disabled.
#pragma once

#include "core/Idle.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemToolTip.h"

#include <memory>

class RequestPause;

class CDUIButton : public CDUIStatic
{
public:
    static constexpr int32_t kType = DUI_TYPE_BUTTON;
    explicit CDUIButton(CDUIDialog* dialog, int32_t type = DUI_TYPE_BUTTON);

    void SetSelected(bool on); // the lasting look of the tab that is open
    bool IsSelected() const { return selected; }
    bool IsBeingPressed() const;
    void SetLocked(bool on) { locked = on; }                                    // looks disabled, keeps its tool tip
    void SetIcon(bool on, int16_t x, int16_t width, int16_t y, int16_t height); // element 2 over the face
    void SetItemToolTip(const ItemToolTip& toolTip) { itemToolTip = toolTip; }
    void SetNoPressShift(bool on) { noPressShift = on; }
    void SetStaticLook(bool on) { staticLook = on; }
    void SetClickSound(bool on) { clickSound = on; }
    const std::shared_ptr<RequestPause>& GetPause(); // while it lasts, the button is disabled
    bool AwaitsAnswer() const;
    void EndPause();

    bool GetEnabled() const override;

    bool ContainsPoint(int32_t x, int32_t y) const override;
    void Render(float elapsed, int32_t order) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    bool CanHaveFocus() const override;
    void OnMouseEnter() override;
    void OnMouseLeave() override;
    void OnHotkey() override;

protected:
    void ShowPlainToolTip(Point point);

    bool pressed = false;
    Idle<Point> mouse;
    bool noPressShift = false;

private:
    bool selected = false;
    bool locked = false;
    bool staticLook = false;
    bool clickSound = true;
    bool iconOn = false;
    Rect icon;                           // relative to the button
    std::shared_ptr<RequestPause> pause; // made by the first click
    ItemToolTip itemToolTip;             // without a title: the plain one
};
