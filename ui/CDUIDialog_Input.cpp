/*
 * Passes each window message down a chain that stops at the first handler to return true:
 * children, then the post-render dialogs, then the focused control, then the key or mouse path. On
 * the mouse path the focused control is asked before the one under the pointer, and what neither
 * takes can move the focus or drag the dialog. A drag lasts over several messages, with its state
 * kept in dragged and dragPoint while the resource manager holds the mouse capture.
 */
#include "ui/CDUIControl.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"

#include <utility>

using namespace platform;

bool CDUIDialog::MsgProc(const UiMessage& message, WindowId id)
{
    // While the resource manager is exclusive, only a dialog with staysActive set goes past this
    // point.
    if (!id || !IsVisible() || !resourceManager || (resourceManager->IsExclusive() && !staysActive))
        return false;
    // Hover is updated before anyone can consume the message; otherwise a child that handles the
    // move would leave an old control marked here.
    if (message.id == WM_MOUSEMOVE)
        UpdateMouseOver(message.point);

    // Handlers may add or remove children, so the list is read anew at each step.
    for (size_t i = children.size(); i-- > 0;)
        if (i < children.size() && children[i]->visible && children[i]->MsgProc(message, children[i]->dialogId))
            return true;
    for (size_t i = 0; i < postRenderDialogs.size(); i++)
    {
        CDUIDialog& dialog = *postRenderDialogs[i];
        // MsgProc refuses an invisible dialog, so the flag is raised for this one call and put
        // back before the result is looked at.
        const bool wasVisible = std::exchange(dialog.visible, true);
        const bool handled = dialog.MsgProc(message, dialog.dialogId);
        dialog.visible = wasVisible;
        if (handled)
            return true;
    }

    // A control with the focus-off option loses the focus here instead of getting the message,
    // which then goes on down the chain.
    if (OwnsFocus() && focusControl->GetEnabled())
    {
        if (focusControl->HasOptionFlag(OBJ_OPTION_FOCUS_OFF))
            ClearFocus();
        else if (focusControl->MsgProc(message))
            return true;
    }
    // Keys and mouse messages end at these two returns, so the switch below sees neither.
    if (ui::IsKey(message))
        return HandleKeys(message);
    if (ui::IsMouse(message))
        return mouseInput && HandleMouse(message);
    switch (message.id)
    {
        case WM_MOVE:
        // After a move or resize the old hover may no longer lie under the pointer, so it is
        // looked up at -1, -1 until the next mouse move.
        case WM_SIZE: UpdateMouseOver({ -1, -1 }); break;
        case WM_ACTIVATEAPP:
            // What is chosen among things stays chosen.
            if (OwnsFocus() && focusControl->GetEnabled() && focusControl->GetType() != DUI_TYPE_LISTVIEW)
                focusControl->SetFocus(message.active);
            break;
        // Without the capture the button release may not arrive here, so the drag ends now.
        case WM_CAPTURECHANGED: dragged = false; break;
        default: break;
    }
    return false;
}

bool CDUIDialog::HandleKeys(const UiMessage& message)
{
    return OwnsFocus() && focusControl->GetEnabled() && focusControl->HandleKeyboard(message);
}

void CDUIDialog::UpdateMouseOver(Point point)
{
    CDUIControl* const control = GetControlAtPoint(point.x, point.y, false);
    if (control == mouseOverControl)
        return;
    // The member is replaced before the leave handler runs, so a handler that looks at it or calls
    // back in sees the new state. If the handler changes it again, the test below keeps a stale
    // control from being entered.
    CDUIControl* const left = std::exchange(mouseOverControl, control);
    if (left)
        left->OnMouseLeave();
    if (control && control == mouseOverControl)
        control->OnMouseEnter();
}

bool CDUIDialog::HandleMouse(const UiMessage& message)
{
    const Point point = message.point;
    // Screen point to the space of the control's own dialog: 150, 90 with the dialog at 100, 50
    // gives 50, 40.
    const auto inside = [&](const CDUIControl& control) {
        return Point{ point.x - control.GetDialog()->x, point.y - control.GetDialog()->y };
    };

    // What lets the mouse through does so with the focus, too: a hint over a window's buttons takes no click.
    const auto letsThrough = [](const CDUIControl& control)
    { return control.HasOptionFlag(OBJ_OPTION_MSG_OFF) && !control.HasOptionFlag(OBJ_OPTION_MSG_FORCE); };
    // The focused control is asked even when the pointer is elsewhere. Remembering it in asked
    // keeps the hit test below from giving it the same message twice.
    const CDUIControl* const asked =
        OwnsFocus() && focusControl->GetEnabled() && !letsThrough(*focusControl) ? focusControl : nullptr;
    if (asked && focusControl->HandleMouse(message, inside(*focusControl)))
        return true;
    CDUIControl* const hit = GetControlAtPoint(point.x, point.y, message.id == WM_MOUSEWHEEL);
    if (hit && hit != asked && hit->HandleMouse(message, inside(*hit)))
        return true;

    if (!hit)
    {
        if (message.id == WM_LBUTTONDOWN || message.id == WM_RBUTTONDOWN)
            PressOnNothing(point);
        else if (message.id == WM_MOUSEWHEEL && wheelTarget && IsPointIn(point) &&
                 wheelTarget->HandleMouse(message, inside(*wheelTarget)))
            return true;
    }
    // Reached also when a control was hit but declined the message, so a dialog can be dragged by
    // such a control.
    if (Drag(message))
        return true;
    if (message.id != WM_MOUSEMOVE && message.id != WM_MOUSEWHEEL)
        resourceManager->ClearToolTipUnless(point);
    return false;
}

// A press beside the dialog takes the focus from its control; one on the dialog gives it to the default control.
void CDUIDialog::PressOnNothing(Point point)
{
    const bool here = IsPointIn(point) || ChildContainsPoint(point);
    if (OwnsFocus())
    {
        if (!here)
            ClearFocus();
        return;
    }
    const CDUIDialog* const focused = resourceManager->GetFocusDialog();
    // Where dialogs overlap, a press that also lies on the focused dialog leaves the focus there.
    if (here && !(focused && (focused->IsPointIn(point) || focused->ChildContainsPoint(point))))
        FocusDefaultControl();
}

// Moves the dialog with the mouse; a child moves its parent, and all that belongs to either follows.
bool CDUIDialog::Drag(const UiMessage& message)
{
    const Point point = message.point;
    // The release is tested before the conditions below, so a drag ends even if the dialog has
    // lost the focus or may no longer be dragged.
    if (message.id == WM_LBUTTONUP && dragged)
    {
        dragged = false;
        resourceManager->CaptureMouse(false);
        return IsPointIn(point) || ChildContainsPoint(point);
    }
    const bool attached = IsAttachedChild();
    const CDUIDialog* const focused = resourceManager->GetFocusDialog();
    // An attached child can be dragged on the strength of its parent's flag, and the focus may be
    // with either of them.
    if (!(draggable || (attached && parent->draggable)) || kind == kPopup || resourceManager->IsDragging() ||
        (focused != this && focused != parent))
        return false;

    if (ui::IsLeftPress(message))
    {
        if (!IsPointIn(point) && !ChildContainsPoint(point))
            return false;
        dragged = true;
        dragPoint = point;
        resourceManager->CaptureMouse(true);
        return true;
    }
    if (message.id != WM_MOUSEMOVE || !dragged || point == dragPoint)
        return false;
    // Leaving the screen ends the drag, and the dialog stays where the last move put it.
    if (!resourceManager->GetScreenRect().Contains(point))
    {
        dragged = false;
        resourceManager->CaptureMouse(false);
        return true;
    }
    // Each move counts from the previous one: from 100 to 107 shifts by 7, then dragPoint becomes
    // 107, so nothing is added twice.
    const int32_t dx = point.x - dragPoint.x, dy = point.y - dragPoint.y;
    dragPoint = point;
    if (attached)
    {
        parent->MoveBy(dx, dy);
        parent->MoveChildrenBy(dx, dy, dialogId);
    }
    else
        MoveChildrenBy(dx, dy, {});
    MoveBy(dx, dy);
    if (IsCurrentPageOfHost())
        parent->MoveBy(dx, dy);
    for (CDUIDialog* const dialog : postRenderDialogs)
        dialog->MoveBy(dx, dy);
    return true;
}
