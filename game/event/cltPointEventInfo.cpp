/*
 * Keeps the used periods that the server sent, one list for each type, and tells which of them
 * cover a given time. Both ends of a period belong to it.
 */
#include "game/event/cltPointEventInfo.h"

#include "game/cltClient.h"
#include "net/GameRequest.h"

#include <algorithm>

void RequestPointEventInfo() { pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_POINTEVENTINFO, 1)); }

void cltPointEventInfo::SetAll(const cltMsg& msg)
{
    constexpr int32_t types = 3, periods = 50;
    const auto records = msg.Records<PointEventPeriod>(0, types * periods);
    // An empty message leaves the lists as they were.
    if (records.empty())
        return;
    for (int32_t type = 0; type < types; ++type)
    {
        lists[size_t(type)].clear();
        // The records lie flat, 50 places for each type, used or not: place 3 of type 2 is record
        // 2 * 50 + 3 = 103.
        for (int32_t i = 0; i < periods; ++i)
            if (const PointEventPeriod period = records[size_t(type * periods + i)]; period.used == 1)
                lists[size_t(type)].push_back(period);
    }
}

static bool Covers(const PointEventPeriod& period, int64_t time) { return period.start <= time && time <= period.end; }

bool cltPointEventInfo::Find(int32_t type, int32_t kind, int64_t time, PointEventPeriod& out) const
{
    // The first fit in the server's order wins, so a period for any kind hides a more exact one
    // behind it. A type out of range gets the empty list, and out stays untouched when nothing
    // fits.
    for (const PointEventPeriod& period : GetList(type))
        if ((period.kind == kind || period.kind == -1) && Covers(period, time))
            return out = period, true;
    return false;
}

std::vector<int32_t> cltPointEventInfo::FindRunning(int64_t time) const
{
    std::vector<int32_t> kinds;
    for (const auto& list : lists)
        for (const PointEventPeriod& period : list)
            if (Covers(period, time))
                kinds.push_back(period.kind);
    return kinds;
}

bool cltPointEventInfo::AnyContains(int64_t time) const
{
    return std::ranges::any_of(lists, [&](const auto& list)
        { return std::ranges::any_of(list, [&](const PointEventPeriod& period) { return Covers(period, time); }); });
}
