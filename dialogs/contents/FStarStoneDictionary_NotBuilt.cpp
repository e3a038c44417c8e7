/*
 * FocusStone leaves the number unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/FStarStoneDictionary.h"

void FStarStoneDictionary::FocusStone(int32_t) { NOT_BUILT("FStarStoneDictionary::FocusStone"); }
