/*
 * Stands in for ShowList with a body that only hands its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseMenuList.h"

void CFHouseMenuList::ShowList(int32_t) { NOT_BUILT("CFHouseMenuList::ShowList"); }
