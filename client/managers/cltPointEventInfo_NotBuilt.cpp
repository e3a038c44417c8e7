/*
 * The three members and the free function only name themselves to NOT_BUILT. Find leaves the
 * caller's PointEventPeriod as it was.
 */
#include "client/managers/cltPointEventInfo.h"

#include "core/NotBuilt.h"

void cltPointEventInfo::SetAll(const cltMsg&) { NOT_BUILT("set all"); }

bool cltPointEventInfo::Find(int32_t, int32_t, int64_t, PointEventPeriod&) const { return NOT_BUILT("find"); }

bool cltPointEventInfo::AnyContains(int64_t) const { return NOT_BUILT("any contains"); }

void RequestPointEventInfo() { NOT_BUILT("request point event info"); }
