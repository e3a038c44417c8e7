/*
 * Both methods only call NOT_BUILT; no list is loaded here.
 */
#include "client/managers/DefenceGroupItemList.h"

#include "core/NotBuilt.h"

bool DefenceGroupItemList::Load() { return NOT_BUILT("load"); }

std::span<const int32_t> DefenceGroupItemList::GetForKind(int32_t) const { return NOT_BUILT("get for kind"); }
