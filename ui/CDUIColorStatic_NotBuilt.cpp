/*
 * Every member here except the destructor hands NOT_BUILT a text naming the call and does nothing
 * else: no text is kept, measured or drawn. Where a member has a result, it is whatever NOT_BUILT
 * yields, so that has to convert to both int32_t and bool. Parameters stay unnamed because no body
 * reads them.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIColorStatic.h"

// Run and Layout are declared inside the class and completed here without fields; DrawRun and
// MeasureChar take them by reference and read nothing from them.
struct CDUIColorStatic::Run
{
};
struct CDUIColorStatic::Layout
{
};
// Defaulted below Run and Layout, where both are complete: a member owning one through
// std::unique_ptr could not be destroyed where the type is only declared.
CDUIColorStatic::~CDUIColorStatic() = default;
int32_t CDUIColorStatic::SetText(const char16_t*, int32_t) { return NOT_BUILT("set text of color static"); }
void CDUIColorStatic::ClearText() { NOT_BUILT("clear text of color static"); }
void CDUIColorStatic::Destroy() { NOT_BUILT("destroy of color static"); }
void CDUIColorStatic::SetTextColorAlpha(Color, float) { NOT_BUILT("set text color alpha of color static"); }
void CDUIColorStatic::SetToolTipText(const char16_t*) { NOT_BUILT("set tool tip text of color static"); }
void CDUIColorStatic::SetItemToolTip(const ItemToolTip&) { NOT_BUILT("set item tool tip of color static"); }
void CDUIColorStatic::SetAnimationSpeed(float) { NOT_BUILT("set animation speed of color static"); }
void CDUIColorStatic::SetLineSpacing(int32_t) { NOT_BUILT("set line spacing of color static"); }
void CDUIColorStatic::SetTextColor(Color) { NOT_BUILT("set text color of color static"); }
int32_t CDUIColorStatic::OnInit() { return NOT_BUILT("on init of color static"); }
void CDUIColorStatic::UpdateRects() { NOT_BUILT("update rects of color static"); }
void CDUIColorStatic::Render(float, int32_t) { NOT_BUILT("render of color static"); }
bool CDUIColorStatic::HandleKeyboard(const UiMessage&) { return NOT_BUILT("handle keyboard of color static"); }
bool CDUIColorStatic::HandleMouse(const UiMessage&, Point) { return NOT_BUILT("handle mouse of color static"); }
bool CDUIColorStatic::CanHaveFocus() const { return NOT_BUILT("can have focus of color static"); }
bool CDUIColorStatic::LayoutText(std::u16string, int32_t) { return NOT_BUILT("layout text of color static"); }
int32_t CDUIColorStatic::MeasureChar(char16_t, Layout&) { return NOT_BUILT("measure char of color static"); }
void CDUIColorStatic::DrawRun(Run&, int32_t, int32_t) { NOT_BUILT("draw run of color static"); }
