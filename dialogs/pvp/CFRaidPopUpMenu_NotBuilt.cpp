/*
 * Defines OpenFor as a body that ignores its arguments and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFRaidPopUpMenu.h"

void CFRaidPopUpMenu::OpenFor(int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("CFRaidPopUpMenu::OpenFor"); }
