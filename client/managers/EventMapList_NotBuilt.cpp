/*
 * ContainsMap only calls NOT_BUILT and ignores the map.
 */
#include "client/managers/EventMapList.h"

#include "core/NotBuilt.h"

bool EventMapList::ContainsMap(int32_t) const { return NOT_BUILT("contains map"); }
