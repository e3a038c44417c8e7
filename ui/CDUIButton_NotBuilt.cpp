/*
 * Gives button methods bodies that ignore their arguments, touch no member and pass a short
 * description to NOT_BUILT. Those with a result return what NOT_BUILT yields, as a bool. Several
 * have the same signature as a method in ui/CDUIButton.cpp, and one program can hold only one
 * definition of each, so the two files are alternatives and cannot be linked together.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIButton.h"

void CDUIButton::SetSelected(bool) { NOT_BUILT("set selected of button"); }
bool CDUIButton::IsBeingPressed() const { return NOT_BUILT("is being pressed of button"); }
void CDUIButton::SetIcon(bool, int16_t, int16_t, int16_t, int16_t) { NOT_BUILT("set icon of button"); }
void CDUIButton::SetItemToolTip(const char16_t*, const char16_t*, const char16_t*, int32_t, int32_t)
{
    NOT_BUILT("set item tool tip of button");
}
bool CDUIButton::ContainsPoint(int32_t, int32_t) const { return NOT_BUILT("contains point of button"); }
void CDUIButton::Render(float, int32_t) { NOT_BUILT("render of button"); }
bool CDUIButton::HandleMouse(const UiMessage&, Point) { return NOT_BUILT("handle mouse of button"); }
bool CDUIButton::CanHaveFocus() const { return NOT_BUILT("can have focus of button"); }
void CDUIButton::OnMouseEnter() { NOT_BUILT("on mouse enter of button"); }
void CDUIButton::OnMouseLeave() { NOT_BUILT("on mouse leave of button"); }
void CDUIButton::OnHotkey() { NOT_BUILT("on hotkey of button"); }
bool CDUIButton::TakeFocus() { return NOT_BUILT("take focus of button"); }
void CDUIButton::GiveBackFocus() { NOT_BUILT("give back focus of button"); }
void CDUIButton::ShowPlainToolTip(Point) { NOT_BUILT("show plain tool tip of button"); }
