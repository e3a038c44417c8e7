#include "core/NotBuilt.h"
#include "ui/CDUISlider.h"

void CDUISlider::SetRange(int32_t, int32_t) { NOT_BUILT("set range of slider"); }
void CDUISlider::SetValue(int32_t, bool) { NOT_BUILT("set value of slider"); }
void CDUISlider::UpdateRects() { NOT_BUILT("update rects of slider"); }
bool CDUISlider::ContainsPoint(int32_t, int32_t) const { return NOT_BUILT("contains point of slider"); }
bool CDUISlider::HandleKeyboard(const UiMessage&) { return NOT_BUILT("handle keyboard of slider"); }
bool CDUISlider::HandleMouse(const UiMessage&, Point) { return NOT_BUILT("handle mouse of slider"); }
bool CDUISlider::CanHaveFocus() const { return NOT_BUILT("can have focus of slider"); }
void CDUISlider::Render(float, int32_t) { NOT_BUILT("render of slider"); }
int32_t CDUISlider::ValueFromPos(int32_t) const { return NOT_BUILT("value from pos of slider"); }
