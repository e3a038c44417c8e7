/*
 * Defines members of the widget base class whose bodies, constructor and destructor aside, do one
 * thing: pass NOT_BUILT a text that names the operation. They read and change no field, so a
 * control keeps the state its field initialisers and the inline setters of the class give it.
 * Where a result is due, the NOT_BUILT expression itself is returned and must convert to that
 * type, be it a bool, a number, a pointer or a Rect.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIControl.h"
#include "ui/CDUI_Behavior.h"

// The dialog is kept as a plain pointer and not owned. CDUIDialog::ClearFocus follows it without a
// check, so a control that can hold the focus needs a real dialog here. All else starts from the
// field initialisers: visible, enabled, id 0, no size.
CDUIControl::CDUIControl(CDUIDialog* dialog, int32_t type) : dialog(dialog), type(type) {}
// Defaulted here and not in the class, because destroying the unique_ptr to CDUI_Behavior needs
// the complete type, which the header only forward declares.
CDUIControl::~CDUIControl() = default;
void CDUIControl::SetEnabled(bool) { NOT_BUILT("set enabled of control"); }
// The answer is NOT_BUILT's value turned into a bool; the enabled field, which starts as true, is
// not consulted. CDUIDialog::GetControlAtPoint and FindEscapeButton pass over a control for which
// this is false.
bool CDUIControl::GetEnabled() const { return NOT_BUILT("get enabled of control"); }
void CDUIControl::SetVisible(bool) { NOT_BUILT("set visible of control"); }
bool CDUIControl::GetVisible() const { return NOT_BUILT("get visible of control"); }
void CDUIControl::ShowControl(bool) { NOT_BUILT("show control of control"); }
void CDUIControl::SetFocus(bool) { NOT_BUILT("set focus of control"); }
void CDUIControl::SetOptionFlag(uint32_t, bool) { NOT_BUILT("set option flag of control"); }
void CDUIControl::SetLocation(int32_t, int32_t) { NOT_BUILT("set location of control"); }
void CDUIControl::SetLocationAndSize(int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("set location and size of control");
}
void CDUIControl::MoveBy(int32_t, int32_t) { NOT_BUILT("move by of control"); }
void CDUIControl::SetCornerPosition(eDUIAnchor) { NOT_BUILT("set corner position of control"); }
void CDUIControl::FitScreenRatio() { NOT_BUILT("fit screen ratio of control"); }
void CDUIControl::SetWidth(int32_t) { NOT_BUILT("set width of control"); }
void CDUIControl::SetHeight(int32_t) { NOT_BUILT("set height of control"); }
bool CDUIControl::HitTest(int32_t, int32_t) const { return NOT_BUILT("hit test of control"); }
bool CDUIControl::ContainsPoint(int32_t, int32_t) const { return NOT_BUILT("contains point of control"); }
void CDUIControl::SetTextColor(Color) { NOT_BUILT("set text color of control"); }
// The default of -1 for the last number stands in the class declaration and may not be repeated
// here.
void CDUIControl::SetTextColorRGB(int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("set text color r g b of control"); }
void CDUIControl::SetTextPrintOption(uint32_t) { NOT_BUILT("set text print option of control"); }
uint32_t CDUIControl::GetTextPrintOption() const { return NOT_BUILT("get text print option of control"); }
int32_t CDUIControl::GetFontWeight() const { return NOT_BUILT("get font weight of control"); }
void CDUIControl::SetTexture(const char16_t*) { NOT_BUILT("set texture of control"); }
void CDUIControl::SetElementTexture(const char16_t*, int32_t) { NOT_BUILT("set element texture of control"); }
void CDUIControl::SetTextureRect(Rect) { NOT_BUILT("set texture rect of control"); }
void CDUIControl::SetElementTextureRect(Rect, int32_t) { NOT_BUILT("set element texture rect of control"); }
void CDUIControl::SetTextureCoords(uint32_t, uint32_t) { NOT_BUILT("set texture coords of control"); }
void CDUIControl::SetElementRect(int32_t, uint32_t, uint32_t) { NOT_BUILT("set element rect of control"); }
// The one result here that is a class by value, so NOT_BUILT must yield something a Rect can be
// made from.
Rect CDUIControl::GetTextureRect() const { return NOT_BUILT("get texture rect of control"); }
void CDUIControl::SetAlpha(float, int32_t) { NOT_BUILT("set alpha of control"); }
void CDUIControl::SetFontAlpha(float) { NOT_BUILT("set font alpha of control"); }
CDUIElement* CDUIControl::GetElement(int32_t) { return NOT_BUILT("get element of control"); }
const CDUIElement* CDUIControl::GetElement(int32_t) const { return NOT_BUILT("get element of control"); }
void CDUIControl::SetElement(int32_t, const CDUIElement&) { NOT_BUILT("set element of control"); }
void CDUIControl::SetSkin(int32_t, int32_t, Rect) { NOT_BUILT("set skin of control"); }
const bool* CDUIControl::AddBehaviorKey(int32_t, uint32_t, double, int32_t)
{
    return NOT_BUILT("add behavior key of control");
}
// An array parameter is a plain pointer to the compiler, so this matches the declaration with
// const double*, and the 8 is not checked against what a caller passes.
void CDUIControl::AddBehaviorKeys(uint32_t, const double[8], int32_t) { NOT_BUILT("add behavior keys of control"); }
void CDUIControl::ResetBehavior() { NOT_BUILT("reset behavior of control"); }
void CDUIControl::SetBehaviorQueueLimit(int32_t) { NOT_BUILT("set behavior queue limit of control"); }
// The handler comes by value and is not moved into the callback field, so it is destroyed with the
// parameter and the field stays null. SetCallbackEx treats its handler alike.
bool CDUIControl::SetCallback(std::unique_ptr<ICBFunc>) { return NOT_BUILT("set callback of control"); }
bool CDUIControl::SetCallbackEx(std::unique_ptr<ICBFuncEx>) { return NOT_BUILT("set callback ex of control"); }
bool CDUIControl::CallCallback(int32_t) { return NOT_BUILT("call callback of control"); }
bool CDUIControl::CallCallbackEx(int32_t) { return NOT_BUILT("call callback ex of control"); }
// A negative result means that the control is not added, so the number NOT_BUILT converts to
// decides that for each class that does not override this.
int32_t CDUIControl::OnInit() { return NOT_BUILT("on init of control"); }
void CDUIControl::Refresh() { NOT_BUILT("refresh of control"); }
void CDUIControl::Relayout() { NOT_BUILT("relayout of control"); }
void CDUIControl::UpdateRects() { NOT_BUILT("update rects of control"); }
void CDUIControl::Render(float, int32_t) { NOT_BUILT("render of control"); }
bool CDUIControl::MsgProc(const UiMessage&) { return NOT_BUILT("msg proc of control"); }
bool CDUIControl::HandleKeyboard(const UiMessage&) { return NOT_BUILT("handle keyboard of control"); }
bool CDUIControl::HandleMouse(const UiMessage&, Point) { return NOT_BUILT("handle mouse of control"); }
bool CDUIControl::CanHaveFocus() const { return NOT_BUILT("can have focus of control"); }
void CDUIControl::OnFocusIn() { NOT_BUILT("on focus in of control"); }
void CDUIControl::OnFocusOut() { NOT_BUILT("on focus out of control"); }
void CDUIControl::OnMouseEnter() { NOT_BUILT("on mouse enter of control"); }
void CDUIControl::OnMouseLeave() { NOT_BUILT("on mouse leave of control"); }
void CDUIControl::OnHotkey() { NOT_BUILT("on hotkey of control"); }
