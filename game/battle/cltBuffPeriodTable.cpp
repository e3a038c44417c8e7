/*
 * Searches the told rows one by one; both ends of a period belong to it, and an empty table gives
 * false.
 */
#include "game/battle/cltBuffPeriodTable.h"

#include <algorithm>

bool cltBuffPeriodTable::IsInPeriod(int32_t kind, int32_t value) const
{
    return std::ranges::any_of(
        rows, [&](const BuffPeriodRow& row) { return row.kind == kind && row.from <= value && value <= row.to; });
}
