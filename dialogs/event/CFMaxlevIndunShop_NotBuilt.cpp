/*
 * Defines a SetPage that only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFMaxlevIndunShop.h"

void CFMaxlevIndunShop::SetPage(int32_t, const void*, int32_t) { NOT_BUILT("CFMaxlevIndunShop::SetPage"); }
