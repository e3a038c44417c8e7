/*
 * Defines SetMessage as a body that ignores title and text and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFLg3BigMsgBox.h"

void CFLg3BigMsgBox::SetMessage(const char16_t*, const char16_t*) { NOT_BUILT("CFLg3BigMsgBox::SetMessage"); }
