/*
 * Keeps a dialog's controls and child dialogs, finds them by id, name or point, and passes on
 * events and focus. The order of the control list is the drawing order, so hits are searched from
 * its end, children before own controls. The focus is one static pointer for all dialogs: taking
 * it in one takes it from another. An event runs from OnEvent over the control's own handlers to
 * the callback until one returns true. Other pointers to controls and dialogs are not owned, so
 * ForgetControl and ForgetDialog must clear them when their target goes.
 */
#include "ui/CDUIDialog.h"

#include "ui/CDUIButton.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIRadioButton.h"
#include "ui/CDUITab.h"
#include "ui/DialogScene.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <utility>

namespace
{
    // Ignores case for A to Z only: Q (81) becomes q (113), while an accented letter must match
    // exactly. Names of different length are unequal, since std::equal gets both ends.
    bool SameName(std::u16string_view a, std::u16string_view b)
    {
        const auto lower = [](char16_t c) { return c >= u'A' && c <= u'Z' ? char16_t(c + 32) : c; };
        return std::equal(a.begin(), a.end(), b.begin(), b.end(),
            [&](char16_t left, char16_t right) { return lower(left) == lower(right); });
    }
}

CDUIDialog::CDUIDialog() = default;

CDUIDialog::~CDUIDialog()
{
    while (!children.empty())
        children.pop_back(); // those that go still look at the others
    // Done by hand because members die in reverse order of declaration: left to that, the lists of
    // textures and fonts would be gone before the controls.
    controls.clear();
    if (resourceManager)
        resourceManager->UnregisterDialog(this);
}

// --- Controls ---

CDUIControl* CDUIDialog::FindControl(int32_t id) const
{
    // Of several controls with the same id the first in drawing order wins, so BringControlForward
    // and SendControlBackward can change the answer.
    const auto found =
        std::find_if(controls.begin(), controls.end(), [&](const auto& control) { return control->GetId() == id; });
    return found == controls.end() ? nullptr : found->get();
}

CDUIControl* CDUIDialog::FindControlOfKind(int32_t id, int32_t type) const
{
    // A search for an edit box also accepts the IME kind, but not the other way round.
    const auto isOfKind = [type](const CDUIControl& control)
    { return control.GetType() == type || (type == DUI_TYPE_EDITBOX && control.GetType() == DUI_TYPE_IMEEDITBOX); };
    for (const auto& control : controls)
        if (control->GetId() == id && isOfKind(*control))
            return control.get();
    return nullptr;
}

CDUIControl* CDUIDialog::FindControlByName(const char16_t* name) const
{
    // A null name finds nothing, and an empty one finds the first control without a name. SetName
    // keeps 31 characters, so a longer text does not match a name set through it.
    for (const auto& control : controls)
        if (name && SameName(control->GetName(), name))
            return control.get();
    return nullptr;
}

void CDUIDialog::SetConcealed(bool on)
{
    // The visible flag is left alone, so the dialog returns to its former state when the
    // concealment ends. The focus it loses here is not given back.
    concealed = on;
    if (on)
        LetGo();
}

void CDUIDialog::LetGo()
{
    dragged = false; // it does not hear the button's release
    if (HoldsFocus())
        ClearFocus();
    // A drag that began in some other dialog goes on; only one from this dialog or a dialog below
    // it is ended.
    if (resourceManager && resourceManager->IsDragging() && HasDialog(resourceManager->GetDragSource().dialogId))
    {
        resourceManager->CaptureMouse(false);
        resourceManager->ClearDragSource();
    }
}

bool CDUIDialog::HasDialog(WindowId id) const
{
    return dialogId == id || std::ranges::any_of(children, [&](const auto& child) { return child->HasDialog(id); });
}

CDUIControl* CDUIDialog::FindEscapeButton() const
{
    constexpr int32_t closeButton = 1;
    // Tests every control instead of using FindControl, so that a hidden or disabled one with the
    // same id does not block a usable one behind it.
    for (const auto& control : controls)
        if (control->GetId() == closeButton && control->GetType() == DUI_TYPE_BUTTON && control->GetVisible() &&
            control->GetEnabled())
            return control.get();
    return nullptr;
}

CDUIControl* CDUIDialog::GetControl(int32_t index) const
{
    return index >= 0 && index < GetControlCount() ? controls[size_t(index)].get() : nullptr;
}

CDUIControl* CDUIDialog::GetControlAtPoint(int32_t px, int32_t py, bool wheel) const
{
    // A child under the point that has no control there does not end the search; it goes on to the
    // next child and then to the own controls.
    for (auto child = children.rbegin(); child != children.rend(); ++child)
        if ((*child)->IsPointIn({ px, py }))
            if (CDUIControl* const found = (*child)->GetControlAtPoint(px, py, wheel))
                return found;
    // Controls are placed relative to the dialog: with the dialog at x 100, a screen point at 130
    // is tested as 30.
    const Point point = { px - x, py - y };
    for (auto control = controls.rbegin(); control != controls.rend(); ++control)
    {
        CDUIControl& candidate = **control;
        if (!candidate.GetEnabled() || !candidate.GetVisible() || !candidate.ContainsPoint(point.x, point.y))
            continue;
        if (!candidate.HasOptionFlag(OBJ_OPTION_MSG_OFF))
            return &candidate;
        // A control that ignores the mouse may still take the wheel, by its option or because it
        // holds more than it shows.
        if (wheel && (candidate.HasOptionFlag(OBJ_OPTION_MOUSEWHEEL_ON) || candidate.HoldsMore()))
            return &candidate;
        if (!candidate.HasOptionFlag(OBJ_OPTION_MSG_FORCE))
            continue;
        // Of a text that lets the mouse through, the scroll bar still takes it.
        auto* const editBox = dynamic_cast<CDUIEditBox*>(&candidate);
        if (!editBox || editBox->GetScrollBar().ContainsPoint(point.x, point.y))
            return &candidate;
    }
    // The page of a popup lets its host answer where it has nothing itself. The point is passed on
    // unchanged because it is in screen coordinates.
    return IsCurrentPageOfHost() ? parent->GetControlAtPoint(px, py, wheel) : nullptr;
}

CDUIControl* CDUIDialog::GetNextControl(CDUIControl* control) const
{
    for (size_t i = 0; i < controls.size(); i++)
        if (controls[i].get() == control)
            return controls[(i + 1) % controls.size()].get();
    return nullptr;
}

CDUIControl* CDUIDialog::GetPrevControl(CDUIControl* control) const
{
    // The count is added before the 1 is taken off, as size_t cannot go below zero: of 3 controls,
    // index 0 gives (0 + 3 - 1) % 3 = 2.
    for (size_t i = 0; i < controls.size(); i++)
        if (controls[i].get() == control)
            return controls[(i + controls.size() - 1) % controls.size()].get();
    return nullptr;
}

void CDUIDialog::EnableControl(int32_t id, bool on)
{
    if (CDUIControl* const control = FindControl(id))
        control->SetEnabled(on);
}

void CDUIDialog::SetVisibleAllControls(bool on)
{
    for (const auto& control : controls)
        control->SetVisible(on);
}

void CDUIDialog::FitAllControlsScreenRatio()
{
    for (const auto& control : controls)
        control->FitScreenRatio();
    const Size screen = ui::ScreenSize();
    x = y = 0;
    width = screen.width;
    height = screen.height;
    UpdateLayout();
}

void CDUIDialog::ClearRadioButtonGroup(int32_t group)
{
    for (const auto& control : controls)
        if (auto* const button = dynamic_cast<CDUIRadioButton*>(control.get());
            button && button->GetButtonGroup() == group)
            button->SetCheckedInternal(false, false, false);
}

void CDUIDialog::BringControlForward(CDUIControl* control, int32_t steps)
{
    const auto found =
        std::find_if(controls.begin(), controls.end(), [&](const auto& c) { return c.get() == control; });
    if (found == controls.end())
        return;
    ClearFocus();
    const auto last = controls.end() - 1;
    // Moves the control up and lets those it passes slide down by one. From A B C D, moving A by 2
    // rotates the first three places and gives B C A D. The distance is compared before stepping,
    // so the iterator does not run past the end.
    std::rotate(found, found + 1, (steps < 0 || last - found < steps ? last : found + steps) + 1);
}

void CDUIDialog::SendControlBackward(CDUIControl* control, int32_t steps)
{
    const auto found =
        std::find_if(controls.begin(), controls.end(), [&](const auto& c) { return c.get() == control; });
    if (found == controls.end())
        return;
    ClearFocus();
    // The mirror of BringControlForward: from A B C D, moving D back by 2 gives A D B C. Negative
    // or too many steps end at the front.
    std::rotate(steps < 0 || found - controls.begin() < steps ? controls.begin() : found - steps, found, found + 1);
}

void CDUIDialog::RemoveAllControls()
{
    for (auto& control : controls)
    {
        // Must come before the move, which leaves the slot null. The slots stay null until the
        // list is cleared, so nothing may walk the list within this loop.
        ForgetControl(control.get());
        if (resourceManager)
            resourceManager->DestroyLater(std::move(control)); // one of them may be at work
    }
    controls.clear();
}

bool CDUIDialog::AwaitsAnswer() const
{
    const auto isButtonWaiting = [](const auto& control)
    { return control->GetType() == DUI_TYPE_BUTTON && static_cast<const CDUIButton&>(*control).AwaitsAnswer(); };
    return std::ranges::any_of(controls, isButtonWaiting) ||
           std::ranges::any_of(children, [](const auto& child) { return child->AwaitsAnswer(); });
}

void CDUIDialog::EndPauses()
{
    for (const auto& control : controls)
        if (control->GetType() == DUI_TYPE_BUTTON)
            static_cast<CDUIButton&>(*control).EndPause();
    for (const auto& child : children)
        child->EndPauses();
}

void CDUIDialog::RefreshControls()
{
    ClearFocus();
    // The pointer is emptied before the call, so a handler that asks finds no control under the
    // mouse.
    if (CDUIControl* const left = std::exchange(mouseOverControl, nullptr))
        left->OnMouseLeave();
    for (const auto& control : controls)
    {
        control->Refresh();
        control->Relayout();
    }
    if (keyboardInput)
        FocusDefaultControl();
    for (const auto& child : children)
        child->RefreshControls();
}

void CDUIDialog::ForgetControl(const CDUIControl* control)
{
    // No OnFocusOut is called, unlike in ClearFocus. The focus is shared, so it is cleared even
    // when the control belongs to another dialog.
    if (focusControl == control)
        focusControl = nullptr;
    if (mouseOverControl == control)
        mouseOverControl = nullptr;
    if (wheelTarget == control)
        wheelTarget = nullptr;
    if (resourceManager)
        resourceManager->ForgetControl(control);
}

// --- Events and focus ---

bool CDUIDialog::SendEvent(int32_t event, bool byUser, CDUIControl* control)
{
    if (!byUser && !acceptProgramEvents)
        return false;
    // Read before any handler runs, so OnEvent and the callback get the same id. An event without
    // a control carries 0.
    const int32_t id = control ? control->GetId() : 0;
    return OnEvent(event, id, control) ||
           (control && (control->CallCallbackEx(event) || control->CallCallback(event))) ||
           (callback && callback(event, id, control, callbackUser));
}

bool CDUIDialog::OnEvent(int32_t, int32_t, CDUIControl*) { return false; }

void CDUIDialog::SetCallback(EventCallback newCallback, void* user)
{
    callback = newCallback;
    callbackUser = user;
}

bool CDUIDialog::OwnsFocus() const { return focusControl && focusControl->GetDialog() == this; }

bool CDUIDialog::HoldsFocus() const
{
    const CDUIDialog* dialog = focusControl ? focusControl->GetDialog() : nullptr;
    // Climbs from the focused control's dialog to its ancestors. A dialog without a parent is its
    // own parent, so that case must become null or the loop would not end.
    while (dialog && dialog != this)
        dialog = dialog->parent == dialog ? nullptr : dialog->parent;
    return dialog;
}

void CDUIDialog::ClearFocus()
{
    // Emptied before OnFocusOut, so a handler that clears the focus again finds none and does not
    // recurse.
    CDUIControl* const old = std::exchange(focusControl, nullptr);
    if (!old)
        return;
    // Fetched before OnFocusOut, so that the control is not needed any more once its handler has
    // run.
    CDUIDialogResourceManager* const manager = old->GetDialog()->GetResourceManager();
    old->OnFocusOut();
    if (manager)
        manager->CaptureMouse(false);
}

void CDUIDialog::RequestFocus(CDUIControl* control)
{
    if (!control || control == focusControl || !control->CanHaveFocus())
        return;
    if (CDUIControl* const old = std::exchange(focusControl, nullptr))
        old->OnFocusOut();
    focusControl = control;
    control->OnFocusIn();
}

void CDUIDialog::FocusDefaultControl()
{
    const auto found =
        std::find_if(controls.begin(), controls.end(), [](const auto& control) { return control->IsDefault(); });
    if (found == controls.end())
        return;
    CDUIControl* const control = found->get();
    if (control == focusControl)
        return;
    ClearFocus();
    // A default control left of the dialog's edge does not get the focus, but the old owner has
    // lost it by now.
    if (control->GetX() < 0)
        return;
    focusControl = control;
    control->OnFocusIn();
}

bool CDUIDialog::IsFocusInEditBox()
{
    const auto* const editBox = dynamic_cast<const CDUIEditBox*>(focusControl);
    return editBox && !editBox->IsReadOnly() && editBox->GetEnabled() && editBox->GetVisible();
}

int32_t CDUIDialog::GetFocusControlKind() { return focusControl ? focusControl->GetType() : 0; }

void CDUIDialog::SetWheelTarget(CDUIControl* control)
{
    // Null keeps the former target; ForgetControl is what clears it.
    if (control)
        wheelTarget = control;
}

void CDUIDialog::OnFocusLost() { ClearFocus(); }

void CDUIDialog::Activate(bool on)
{
    if (!on)
        ClearFocus();
    else if (!IsFocusInEditBox()) // else his next letters would be the game's keys
        FocusDefaultControl();
}

// --- Place ---

void CDUIDialog::SetLocation(int32_t newX, int32_t newY)
{
    x = newX;
    y = newY;
    UpdateLayout();
}

void CDUIDialog::SetLocationAndSize(int32_t newX, int32_t newY, int32_t newWidth, int32_t newHeight)
{
    width = newWidth;
    height = newHeight;
    // The title's buttons keep to the right edge.
    int32_t left = width - 25;
    // With a width of 300, button 1 covers 275 to 296 and button 2 starts at 253. The place moves
    // on only after a button is found, so button 2 alone takes the outer one.
    for (const int32_t id : { 1, 2 })
        if (CDUIControl* const button = FindControlOfKind(id, DUI_TYPE_BUTTON))
        {
            button->SetLocationAndSize(left, 3, 21, 21);
            left -= 22;
        }
    // Comes last, because its UpdateLayout lays out the skin with the new width and height.
    SetLocation(newX, newY);
}

void CDUIDialog::UpdateLayout()
{
    LayoutSkinParts(skinPieces, skinKind, { 0, 0, width, height });
    for (const auto& child : children)
        child->UpdateLayout();
}

void CDUIDialog::SetAnchorPosition(int32_t anchor)
{
    const Point place = ui::AnchorPlace(anchor, { width, height }, { x, y });
    SetLocation(place.x, place.y);
}

// Children keep their place; MoveChildrenBy moves them.
void CDUIDialog::MoveBy(int32_t dx, int32_t dy) { SetLocation(x + dx, y + dy); }

void CDUIDialog::MoveChildrenBy(int32_t dx, int32_t dy, WindowId exceptId)
{
    for (const auto& child : children)
        if (child->dialogId != exceptId)
            child->MoveBy(dx, dy);
}

// --- Family ---

int32_t CDUIDialog::AddChildDialog(CDUIDialog* child)
{
    if (!child)
        return -1;
    // The child must come from new and have no other owner, as the list deletes it. The result is
    // the new count, so the child's index is one less.
    child->parent = this;
    children.emplace_back(child);
    return GetChildCount();
}

void CDUIDialog::RemoveChildDialog(WindowId id)
{
    constexpr WindowId all{ 1025 };
    // The index grows only past a child that stays: after an erase the next one has slid into the
    // same place.
    for (size_t i = 0; i < children.size();)
    {
        if (id != all && children[i]->dialogId != id)
        {
            i++;
            continue;
        }
        // The manager takes over the child, and the erase then drops an empty slot. Without a
        // manager the erase destroys the child at once.
        if (resourceManager)
            resourceManager->DestroyLater(std::move(children[i]));
        children.erase(children.begin() + std::ptrdiff_t(i));
        if (id != all)
            return;
    }
}

CDUIDialog* CDUIDialog::GetChildDialog(int32_t index) const
{
    return index >= 0 && index < GetChildCount() ? children[size_t(index)].get() : nullptr;
}

bool CDUIDialog::IsPointIn(Point point) const
{
    return IsVisible() && !HasOption(DLG_OPTION_MSG_OFF) && Rect{ x, y, x + width, y + height }.Contains(point);
}

bool CDUIDialog::ChildContainsPoint(Point point) const
{
    return std::any_of(children.begin(), children.end(), [&](const auto& child) { return child->IsPointIn(point); });
}

void CDUIDialog::AddPostRenderDialog(CDUIDialog* dialog)
{
    // Refuses null, itself and a dialog already listed, which would otherwise be in the list
    // twice.
    if (dialog && dialog != this &&
        std::find(postRenderDialogs.begin(), postRenderDialogs.end(), dialog) == postRenderDialogs.end())
        postRenderDialogs.push_back(dialog);
}

void CDUIDialog::ForgetDialog(const CDUIDialog* dialog)
{
    std::erase(postRenderDialogs, dialog);
    if (pageDialog == dialog)
        pageDialog = nullptr;
    // Having no parent means pointing to itself here, never null: IsCurrentPageOfHost follows the
    // pointer without a check.
    if (parent == dialog)
        parent = this;
    for (const auto& control : controls)
        if (control->GetType() == DUI_TYPE_TAB)
            static_cast<CDUITab&>(*control).ForgetPage(dialog);
    for (const auto& child : children)
        child->ForgetDialog(dialog);
}
