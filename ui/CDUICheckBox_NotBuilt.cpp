/*
 * Gives check box methods bodies that only pass a description to NOT_BUILT. The same signatures
 * are defined in ui/CDUICheckBox.cpp, so a program can link one of the two files, not both.
 */
#include "core/NotBuilt.h"
#include "ui/CDUICheckBox.h"

void CDUICheckBox::SetChecked(bool, bool) { NOT_BUILT("set checked of check box"); }
void CDUICheckBox::SetTextColor(Color) { NOT_BUILT("set text color of check box"); }
void CDUICheckBox::UpdateRects() { NOT_BUILT("update rects of check box"); }
bool CDUICheckBox::ContainsPoint(int32_t, int32_t) const { return NOT_BUILT("contains point of check box"); }
void CDUICheckBox::Render(float, int32_t) { NOT_BUILT("render of check box"); }
bool CDUICheckBox::HandleMouse(const UiMessage&, Point) { return NOT_BUILT("handle mouse of check box"); }
void CDUICheckBox::OnHotkey() { NOT_BUILT("on hotkey of check box"); }
