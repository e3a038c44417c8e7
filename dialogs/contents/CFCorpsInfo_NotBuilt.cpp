/*
 * Gives SelectCorps a body that ignores the corps and reports its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFCorpsInfo.h"

void CFCorpsInfo::SelectCorps(int32_t) { NOT_BUILT("CFCorpsInfo::SelectCorps"); }
