#include "core/NotBuilt.h"
#include "ui/CDUIElement.h"

void CDUIBlendColor::Init(Color, Color, Color) { NOT_BUILT("init of blend color"); }
void CDUIBlendColor::Blend(int32_t, float, float) { NOT_BUILT("blend of blend color"); }
void CDUIBlendColor::SetCurrent(Color) { NOT_BUILT("set current of blend color"); }
Color CDUIBlendColor::GetCurrent() const { return NOT_BUILT("get current of blend color"); }
void CDUIElement::SetTexture(int32_t, const Rect*, Color) { NOT_BUILT("set texture of element"); }
void CDUIElement::SetFont(int32_t, Color, uint32_t) { NOT_BUILT("set font of element"); }
void CDUIElement::Refresh() { NOT_BUILT("refresh of element"); }
