#include "game/item/RideTable.h"

#include "core/NotBuilt.h"

void RideTable::SetTableNumbers(const int32_t*, int32_t) { NOT_BUILT("set table numbers"); }
void RideTable::SetStrengthenRows(const StrengthenRow*, int32_t) { NOT_BUILT("set strengthen rows"); }
void RideTable::SetBreakRecords(const BreakRecord*, int32_t) { NOT_BUILT("set break records"); }
bool RideTable::FindStrengthen(int32_t, int32_t, const int32_t*, int32_t*, Pair*, int32_t)
{
    return NOT_BUILT("find strengthen");
}
int32_t RideTable::GetRideValues(int32_t, std::vector<int32_t>&) const { return NOT_BUILT("get ride values"); }
const RideTable::BreakRecord* RideTable::FindBreakRecord(int32_t) const { return NOT_BUILT("find break record"); }
int32_t RideTable::GetRowMark(int32_t) const { return NOT_BUILT("get row mark"); }
