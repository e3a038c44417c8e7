/*
 * Gives SelectCorps a body that ignores the corps and reports its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFCorpsCreate.h"

void CFCorpsCreate::SelectCorps(int32_t) { NOT_BUILT("CFCorpsCreate::SelectCorps"); }
