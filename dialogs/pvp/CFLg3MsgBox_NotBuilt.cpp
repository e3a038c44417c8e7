/*
 * Defines SetMessage as a body that ignores its text and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFLg3MsgBox.h"

void CFLg3MsgBox::SetMessage(const char16_t*) { NOT_BUILT("CFLg3MsgBox::SetMessage"); }
