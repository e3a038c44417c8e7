/*
 * Each member reports its own name to NOT_BUILT and returns the result where one is due. Neither
 * the rewards nor the name is touched here, so the inline getters in the header see them as they
 * were constructed.
 */
#include "client/managers/cltRAttendEventInfo.h"

#include "core/NotBuilt.h"

void cltRAttendEventInfo::Request() { NOT_BUILT("request"); }

void cltRAttendEventInfo::SetEventInfo(
    const char16_t*, const char16_t*, const SysTime&, int32_t, int32_t, const char16_t*)
{
    NOT_BUILT("set event info");
}

void cltRAttendEventInfo::SetRewardInfo(int64_t, int32_t, int32_t, int32_t) { NOT_BUILT("set reward info"); }

void cltRAttendEventInfo::Clear() { NOT_BUILT("clear"); }

void cltRAttendEventInfo::Action(uint32_t) { NOT_BUILT("action"); }

bool cltRAttendEventInfo::IsInPeriod(int64_t) const { return NOT_BUILT("is in period"); }

bool cltRAttendEventInfo::IsLevelInRange(int32_t) const { return NOT_BUILT("is level in range"); }

const char16_t* cltRAttendEventInfo::GetPeriodText() const { return NOT_BUILT("get period text"); }
