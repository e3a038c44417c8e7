/*
 * The three queries read neither kind, value nor index and return what NOT_BUILT yields for their
 * label.
 */
#include "game/world/cltBuffPeriodTable.h"

#include "core/NotBuilt.h"

bool cltBuffPeriodTable::IsInPeriod(int32_t, int32_t) const { return NOT_BUILT("is In Period"); }
const BuffPeriodRow* cltBuffPeriodTable::GetRow(int32_t) const { return NOT_BUILT("get Row"); }
int32_t cltBuffPeriodTable::GetCount() const { return NOT_BUILT("get Count"); }
