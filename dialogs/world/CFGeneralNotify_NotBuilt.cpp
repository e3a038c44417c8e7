/*
 * The one function here only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFGeneralNotify.h"

void CFGeneralNotify::SetMessage(int32_t, int32_t, const char16_t*) { NOT_BUILT("CFGeneralNotify::SetMessage"); }
