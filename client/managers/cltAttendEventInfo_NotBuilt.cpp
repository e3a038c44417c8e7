/*
 * Forwards each remaining cltAttendEventInfo member to NOT_BUILT; the small accessors are inline
 * in the header.
 */
#include "client/managers/cltAttendEventInfo.h"

#include "core/NotBuilt.h"

void cltAttendEventInfo::RequestInfo() { NOT_BUILT("request info"); }

void cltAttendEventInfo::SetInfo(
    const char16_t*, const char16_t*, int32_t, uint8_t, uint8_t, uint8_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("set info");
}

bool cltAttendEventInfo::IsInPeriod(int64_t) const { return NOT_BUILT("is in period"); }

int32_t cltAttendEventInfo::GetDayNumber(int64_t) const { return NOT_BUILT("get day number"); }

// The result has to convert to a pointer here, and to bool and integers in the neighbouring
// methods.
const AttendReward* cltAttendEventInfo::FindReward(int32_t) const { return NOT_BUILT("find reward"); }

const char16_t* cltAttendEventInfo::GetPeriodText() const { return NOT_BUILT("get period text"); }
