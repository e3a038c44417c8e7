/*
 * Defines the two searches of ExtraBagTable with bodies that only invoke NOT_BUILT.
 */
#include "game/item/ExtraBagTable.h"

#include "core/NotBuilt.h"

bool ExtraBagTable::FindUnique(int32_t, int32_t*, int32_t*) const { return NOT_BUILT("find unique"); }
bool ExtraBagTable::FindFirstUnique(int32_t, int32_t*, int32_t*) const { return NOT_BUILT("find first unique"); }
