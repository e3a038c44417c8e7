#include "core/NotBuilt.h"
#include "ui/CDUIStatic.h"

int32_t CDUIStatic::SetText(const char16_t*) { return NOT_BUILT("set text of static"); }
void CDUIStatic::SetTextAndFormat(const char16_t*, uint32_t) { NOT_BUILT("set text and format of static"); }
int32_t CDUIStatic::SetToolTipText(const char16_t*) { return NOT_BUILT("set tool tip text of static"); }
void CDUIStatic::SetNormalTextColor(Color) { NOT_BUILT("set normal text color of static"); }
void CDUIStatic::SetTextColorFloat(float, float, float, float) { NOT_BUILT("set text color float of static"); }
void CDUIStatic::Destroy() { NOT_BUILT("destroy of static"); }
void CDUIStatic::SetTextColor(Color) { NOT_BUILT("set text color of static"); }
bool CDUIStatic::ContainsPoint(int32_t, int32_t) const { return NOT_BUILT("contains point of static"); }
void CDUIStatic::Render(float, int32_t) { NOT_BUILT("render of static"); }
