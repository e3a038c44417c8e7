/*
 * Defines GetRate with a body that only invokes NOT_BUILT.
 */
#include "game/item/EnchantRateTable.h"

#include "core/NotBuilt.h"

int32_t EnchantRateTable::GetRate(int32_t, int32_t, int32_t) const { return NOT_BUILT("get rate"); }
