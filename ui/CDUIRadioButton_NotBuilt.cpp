/*
 * Defines four radio button methods as labelled calls of NOT_BUILT; the tick, the group and the
 * focus are left alone here.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIRadioButton.h"

void CDUIRadioButton::SetChecked(bool, bool) { NOT_BUILT("set checked of radio button"); }
void CDUIRadioButton::SetCheckedInternal(bool, bool, bool) { NOT_BUILT("set checked internal of radio button"); }
bool CDUIRadioButton::HandleMouse(const UiMessage&, Point) { return NOT_BUILT("handle mouse of radio button"); }
void CDUIRadioButton::OnHotkey() { NOT_BUILT("on hotkey of radio button"); }
