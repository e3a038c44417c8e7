/*
 * Turns mouse and hotkey input into button events and draws the state that results. A left press
 * in HandleMouse sets pressed, captures the mouse and takes the focus; the release undoes all
 * three and raises the click if the mouse is still inside. Render picks the look from the same
 * flags. A RequestPause that is on makes GetEnabled false, which stops presses and focus and shows
 * the disabled look until it ends.
 */
#include "ui/CDUIButton.h"

#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/RequestPause.h"
#include "ui/UiHost.h"

using namespace platform;

CDUIButton::CDUIButton(CDUIDialog* dialog, int32_t type) : CDUIStatic(dialog, type) {}

// Sets mouseOver too, so that switching off drops the highlight at once. While selected is on,
// Render sets mouseOver again each frame, because OnMouseLeave clears it.
void CDUIButton::SetSelected(bool on) { selected = mouseOver = on; }

const std::shared_ptr<RequestPause>& CDUIButton::GetPause()
{
    if (!pause)
        pause = std::make_shared<RequestPause>();
    return pause;
}

bool CDUIButton::AwaitsAnswer() const { return pause && pause->AwaitsAnswer(); }

void CDUIButton::EndPause()
{
    if (pause)
        pause->End();
}

// The pause is combined with the flag, not written into it, so the end of a pause brings back
// whatever enabled was before.
bool CDUIButton::GetEnabled() const { return enabled && !(pause && pause->IsOn()); }

bool CDUIButton::IsBeingPressed() const { return GetEnabled() && visible && mouseOver && hasFocus && pressed; }

void CDUIButton::SetIcon(bool on, int16_t iconX, int16_t iconWidth, int16_t iconY, int16_t iconHeight)
{
    iconOn = on;
    // Stored as edges: x 4 and width 16 give left 4 and right 20. Render adds them to the shifted
    // face, so the icon moves with a press.
    icon = { iconX, iconY, iconX + iconWidth, iconY + iconHeight };
}

bool CDUIButton::ContainsPoint(int32_t px, int32_t py) const { return CDUIControl::ContainsPoint(px, py); }

bool CDUIButton::CanHaveFocus() const { return visible && GetEnabled(); }

void CDUIButton::OnMouseEnter()
{
    mouseOver = true;
    // Arms the plain tool tip again after a press in HandleMouse has switched it off.
    hasToolTip = !toolTip.empty();
    if (HasOptionFlag(OBJ_OPTION_MOUSEOVER_ON))
        Raise(EVENT_DUI_BUTTON_MOUSEOVER);
}

void CDUIButton::OnMouseLeave()
{
    mouseOver = false;
    if (HasOptionFlag(OBJ_OPTION_MOUSEOVER_ON))
        Raise(EVENT_DUI_BUTTON_MOUSEOUT);
}

void CDUIButton::OnHotkey()
{
    if (dialog && dialog->TakesKeyboardInput())
        dialog->RequestFocus(this);
    Raise(EVENT_DUI_BUTTON_CLICKED);
}

void CDUIButton::ShowPlainToolTip(Point point)
{
    mouse = point;
    if (hasToolTip && !toolTip.empty() && dialog->GetResourceManager() && ContainsPoint(point.x, point.y))
        dialog->GetResourceManager()->ShowToolTip(toolTip.c_str(), this);
}

bool CDUIButton::HandleMouse(const UiMessage& message, Point point)
{
    // A locked button passes this test even when disabled, so that mouse moves still reach its
    // tool tips; the second test of locked stops everything else.
    if (!locked && !(GetEnabled() && visible))
        return false;

    const bool inside = ContainsPoint(point.x, point.y);
    if (message.id == WM_MOUSEMOVE)
    {
        if (itemToolTip.title.empty())
            ShowPlainToolTip(point);
        else if (inside && dialog->GetResourceManager())
            dialog->GetResourceManager()->ShowItemToolTip(itemToolTip, this);
        return false;
    }
    if (locked)
        return false;

    if (ui::IsLeftPress(message))
    {
        if (!inside)
            return false;
        hasToolTip = false; // until the mouse comes back: its name would lie over what it opens
        if (dialog->GetResourceManager())
            dialog->GetResourceManager()->ForgetControl(this);
        // With the option, a double click raises its own event and no second click. Without it,
        // the message goes on as an ordinary press, so fast clicking counts each time.
        if (message.id == WM_LBUTTONDBLCLK && HasOptionFlag(OBJ_OPTION_DBLCLK_ON))
        {
            pressed = false;
            Raise(EVENT_DUI_BUTTON_LBUTTONDBLCLK);
            return true;
        }
        if (clickSound)
            ui::PlayEffectSound(38);
        // Acts on the press itself. As pressed stays false and nothing is captured, the release
        // that follows raises no second click.
        if (HasOptionFlag(OBJ_OPTION_BUTTONDOWN_ACTION))
        {
            pressed = false;
            Raise(EVENT_DUI_BUTTON_CLICKED);
            return true;
        }
        pressed = true;
        CaptureMouse(true);
        TakeFocus();
        return true;
    }
    if (message.id == WM_LBUTTONUP && pressed)
    {
        // The state is settled before the event, so a handler finds the button at rest. A release
        // outside ends the press without a click.
        pressed = false;
        CaptureMouse(false);
        GiveBackFocus();
        if (inside)
            Raise(EVENT_DUI_BUTTON_CLICKED);
        return true;
    }
    if (message.id == WM_RBUTTONDOWN && inside)
    {
        Raise(EVENT_DUI_BUTTON_RBUTTONDOWN);
        TakeFocus();
        return true;
    }
    return false;
}

void CDUIButton::Render(float elapsed, int32_t order)
{
    if (selected)
        mouseOver = true;
    if (!visible || elements.empty())
        return;

    // The state, the column of the picture that shows it, and the pixel by which the button moves.
    struct Look
    {
        int32_t state, column, shift;
    };
    // The first match wins, so a disabled or locked button never looks pressed. The column is not
    // the state's number: focus shares column 0 with normal.
    Look look = !GetEnabled() || locked ? Look{ DUI_STATE_DISABLED, 3, 0 }
                : pressed               ? Look{ DUI_STATE_PRESSED, 1, 1 }
                : mouseOver             ? Look{ DUI_STATE_MOUSEOVER, 2, -1 }
                : hasFocus              ? Look{ DUI_STATE_FOCUS, 0, 0 }
                                        : Look{ DUI_STATE_NORMAL, 0, 0 };
    if (noPressShift)
        look.shift = 0;
    if (staticLook)
        look.state = look.column = 0;

    const Rect place = { boundingBox.left + look.shift, boundingBox.top + look.shift, boundingBox.right + look.shift,
        boundingBox.bottom + look.shift };
    const float rate = look.state == DUI_STATE_PRESSED ? 0.0f : 0.8f;

    DrawFaceColumn(look.column, look.state, elapsed, rate, place, order);

    if (iconOn && elements.size() > 2 && elements[2].texture != -1)
    {
        elements[2].textureColor.Blend(look.state, elapsed, rate);
        dialog->DrawSprite(order, elements[2],
            { place.left + icon.left, place.top + icon.top, place.left + icon.right, place.top + icon.bottom });
    }
    elements[0].fontColor.SetCurrent(elements[0].fontColor.states[size_t(look.state)]);
    DrawLabel(text, 0, place);
}
