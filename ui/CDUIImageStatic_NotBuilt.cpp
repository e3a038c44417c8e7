#include "core/NotBuilt.h"
#include "ui/CDUIImageStatic.h"

int32_t CDUIImageStatic::SetCaption(const char16_t*) { return NOT_BUILT("set caption of image static"); }
void CDUIImageStatic::SetToolTipText(const char16_t*) { NOT_BUILT("set tool tip text of image static"); }
void CDUIImageStatic::Render(float, int32_t) { NOT_BUILT("render of image static"); }
bool CDUIImageStatic::HandleKeyboard(const UiMessage&) { return NOT_BUILT("handle keyboard of image static"); }
bool CDUIImageStatic::HandleMouse(const UiMessage&, Point) { return NOT_BUILT("handle mouse of image static"); }
// The const method can call NOT_BUILT only because it needs nothing from the object that could
// change.
bool CDUIImageStatic::CanHaveFocus() const { return NOT_BUILT("can have focus of image static"); }
void CDUIImageStatic::OnMouseEnter() { NOT_BUILT("on mouse enter of image static"); }
void CDUIImageStatic::OnMouseLeave() { NOT_BUILT("on mouse leave of image static"); }
bool CDUIImageStatic::Press(bool&, int32_t, Point) { return NOT_BUILT("press of image static"); }
bool CDUIImageStatic::Release(bool&, int32_t, Point) { return NOT_BUILT("release of image static"); }
